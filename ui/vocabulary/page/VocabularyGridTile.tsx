/*
 * Turns one entry into a tile of two layers. The outer one takes the press and the tick and wraps
 * its button in the hint about the unknown count; the inner one draws the word, its facts and the
 * row actions. The visible columns decide which facts appear, and nothing is stored here, so the
 * tick follows the state that the grid passes in.
 */
import type { ListColumnId } from '@/ui/word/columns/list-columns'
import { headerlessCells } from '@/ui/word/columns/use-info-columns'
import { PhoneticLabel } from '@/ui/word/labels/PhoneticLabel'
import { RootTypeLabel } from '@/ui/word/labels/RootTypeLabel'
import type { VocabularyItem } from '@/ui/word/notebook/vocabulary-item'
import { SelectableWordTile } from '@/ui/word/tiles/SelectableWordTile'
import type { WordItemState } from '@/ui/word/tiles/WordCollectionEntry'
import { WordTile } from '@/ui/word/tiles/WordTile'
import { UnknownCountTooltip } from './UnknownCountTooltip'
import { VocabularyRowActions, type VocabularyRowActionsProps } from './VocabularyRowActions'
import { spellingOf, vocabularyListFacts, vocabularyTileDefinition } from './vocabulary-entry'

interface VocabularyGridTileProps extends VocabularyRowActionsProps {
  readonly state: WordItemState
  readonly concealed: boolean
  readonly visibleColumns: readonly ListColumnId[]
  /** While entries are ticked, a press on the tile means its tick. */
  readonly togglesOnPress: boolean
  /**
   * Gets the state that is wanted, not a mere flip: a tile that isn't selected asks for true.
   */
  readonly onToggleItem: (id: string, on: boolean) => void
  readonly onShowDetail: (entry: VocabularyItem) => void
}

export function VocabularyGridTile({
  entry,
  state,
  concealed,
  visibleColumns,
  togglesOnPress,
  onToggleItem,
  onShowDetail,
  onMarkKnown,
  onRemove,
}: VocabularyGridTileProps) {
  const { id, pronunciation, affix_type } = entry
  const spelling = spellingOf(entry)
  // The same columns that govern the phonetic and the definition below go in here; the band for
  // the status row is then made from the entry's id and its actions.
  const { gridBand } = headerlessCells(visibleColumns, () => vocabularyListFacts(entry))
  // The phonetic needs both its column and a pronunciation, and the badge an affix type; where one
  // is missing, that part is left out. The label of the press has the spelling in it, so that
  // tiles can be told apart by their names.
  return (
    <SelectableWordTile
      className="vocabulary-word-tile"
      spelling={spelling}
      state={state}
      concealed={concealed}
      press={{ label: `查看「${spelling}」详情`, act: () => onShowDetail(entry) }}
      toggle={() => onToggleItem(id, !state.selected)}
      togglesOnPress={togglesOnPress}
      withHint={(button) => <UnknownCountTooltip count={entry.unknown_count}>{button}</UnknownCountTooltip>}
    >
      <WordTile
        variant="grid"
        spelling={spelling}
        typeBadge={affix_type && <RootTypeLabel rootType={affix_type} />}
        phonetic={
          visibleColumns.includes('phonetic') && pronunciation && <PhoneticLabel value={pronunciation} />
        }
        definition={visibleColumns.includes('definition') ? vocabularyTileDefinition(entry) : null}
        statusRow={gridBand(
          id,
          <VocabularyRowActions entry={entry} onMarkKnown={onMarkKnown} onRemove={onRemove} />,
        )}
      />
    </SelectableWordTile>
  )
}
