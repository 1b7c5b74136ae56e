/*
 * Fills the side panel for a root or affix entry: bookmark, note, entry details and, at the
 * bottom, the deeper content of the root. What depends on the kind of root appears only if the
 * entry has one.
 */
import { useVocabularyToggle } from '@/ui/word/actions/use-vocabulary-toggle'
import { RootTypeLabel } from '@/ui/word/labels/RootTypeLabel'
import { notebookSourceOf, type VocabularyItem } from '@/ui/word/notebook/vocabulary-item'
import { WordSidePanel } from '@/ui/word/side-panel/WordSidePanel'
import { AffixDeepContent } from './AffixDeepContent'
import { AffixEntryDetailBody } from './AffixEntryDetailBody'
import { closeDetail } from './close-detail'

interface AffixEntryDetailPanelProps {
  readonly entry: VocabularyItem
  readonly onClose: () => void
}

export function AffixEntryDetailPanel({ entry, onClose }: AffixEntryDetailPanelProps) {
  // Two ids are in play: id is the notebook entry, which only the bookmark takes, and content_id
  // is the root, which panel, note and root lookup go by.
  const { id, content_id: rootId, spelling, affix_type: rootType } = entry
  const source = notebookSourceOf(entry)
  const { sourceBookId, sourceDayNumber } = source
  // As a hook this runs even for an entry without a kind; the button is withheld below instead.
  // The source goes along so that adding the entry again keeps its book and day.
  const bookmark = useVocabularyToggle({
    ...source,
    targetType: rootType,
    contentId: rootId,
    vocabularyId: id,
    label: spelling,
  })
  return (
    <WordSidePanel
      entityId={rootId}
      insetRole="panel"
      title={spelling}
      titleTrailing={rootType && <RootTypeLabel rootType={rootType} />}
      ariaLabel={spelling}
      close={closeDetail(onClose)}
      bookmark={
        // Without its kind the entry could not be added again.
        rootType && {
          isFavorite: bookmark.isFavorite,
          isPending: bookmark.isPending,
          onToggle: bookmark.toggle,
        }
      }
      favoriteKey
      note={{ kind: 'root', entityId: rootId, entityLabel: spelling, sourceBookId, sourceDayNumber }}
      bottomTrailing={
        rootType && <AffixDeepContent root={{ type: rootType, id: rootId }} bookId={sourceBookId} />
      }
    >
      <AffixEntryDetailBody entry={entry} />
    </WordSidePanel>
  )
}
