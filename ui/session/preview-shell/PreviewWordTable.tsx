/*
 * Draws preview words as table rows, the counterpart of the tile grid with the same props. `rowOf`
 * turns each word into the record the table reads, and `rowBodySource` wraps rows that lack their
 * text in `WordBody`, whose state `slotsOf` translates into cell contents. Fetched phonetics are
 * also reported to the column width hook, whose results go to the table.
 */
import { useCallback, useContext, useMemo } from 'react'
import { Button } from '@/ui/kit/buttons/Button'
import { useTableWidthFit } from '@/ui/kit/page/use-table-width-fit'
import { Skeleton } from '@/ui/kit/surfaces/Skeleton'
import { useOpenMarkupPopover } from '@/ui/word/links/use-open-markup-popover'
import { WordTable } from '@/ui/word/table/WordTable'
import type { RowBodySlots, RowBodySource, WordTableRowRecord } from '@/ui/word/table/word-table'
import { PreviewInsetContext } from './preview-inset'
import { lacksBody, type PreviewWord, type PreviewWordBody } from './preview-word'
import type { PreviewWordViewProps } from './preview-word-view'
import { usePreviewColumnWidths } from './use-preview-column-widths'
import { WordBody } from './WordBody'

/**
 * The table works with its own field names; `source` keeps the preview word at hand so that
 * `rowBodySource` can still ask whether its body is missing.
 */
interface PreviewRow extends WordTableRowRecord {
  readonly source: PreviewWord
}

const rowOf = (source: PreviewWord): PreviewRow => ({
  id: source.id,
  word: source.spelling,
  phonetic: source.pronunciation,
  definition: source.definition_cn,
  source,
})
const rowClassName = () => 'day-preview-word-row'

/**
 * Turns the fetch state into what the phonetic and definition cells show. A ready body supplies
 * plain values, while the other two states supply elements to stand in the cells.
 */
function slotsOf(body: PreviewWordBody): RowBodySlots {
  switch (body.state) {
    case 'ready':
      return { phonetic: body.phonetic, definition: body.definition }
    case 'loading':
      return {
        phoneticSlot: <Skeleton className="h-4" data-testid="preview-word-body-skeleton" />,
        definitionSlot: <Skeleton className="h-4 max-w-60" data-testid="preview-word-body-skeleton" />,
      }
    // The failure message and its retry button sit in the definition cell alone, and the phonetic
    // cell is explicitly emptied.
    case 'error':
      return {
        phoneticSlot: null,
        definitionSlot: (
          <span
            data-testid="preview-word-body-failure"
            className="flex items-center gap-1.5 text-caption text-muted-foreground"
          >
            释义加载失败
            <Button variant="link" size="content" className="text-caption" onClick={body.retry}>
              重试
            </Button>
          </span>
        ),
      }
  }
}

/** The words of a preview as rows. */
export function PreviewWordTable({
  words,
  info,
  concealed,
  located,
  bodyFetch,
  interaction,
  canSelect,
}: PreviewWordViewProps) {
  // Kept until `words` changes, so a change of highlight or selection does not rebuild all the row
  // records.
  const rows = useMemo(() => words.map(rowOf), [words])
  // `noteFetched` is taken out for `WordBody`; everything else the hook returns is spread onto the
  // table as it is.
  const { noteFetched, ...widths } = usePreviewColumnWidths(words)
  const openPopover = useOpenMarkupPopover()
  const bookId = bodyFetch?.bookId
  // `draw({})` overrides nothing, so a row that has its body, or has no book to fetch from, shows
  // the fields set by `rowOf`.
  const rowBodySource = useCallback<RowBodySource<PreviewRow>>(
    ({ source }, draw) =>
      bookId !== undefined && lacksBody(source) ? (
        <WordBody word={source} bookId={bookId} onPhonetic={noteFetched}>
          {(body) => draw(slotsOf(body))}
        </WordBody>
      ) : (
        draw({})
      ),
    [bookId, noteFetched],
  )
  // Follow requests name a word, but the table scrolls by index. With no request the index is
  // null; a requested word that is not in `words` gives -1 from `findIndex`.
  const followed = interaction?.followRequest
  // The width fit and context hooks are called inside the spread below, so this return must stay
  // unconditional. The block that depends on `interaction` adds selection, phonetic clicks and
  // following together; without it the table gets none of them.
  return (
    <WordTable
      label="预览单词"
      rows={rows}
      headerSortable={false}
      fillHeight
      {...widths}
      showPhonetic={info.showPhonetic}
      showDefinition={info.showDefinition}
      infoColumns={info.infoColumns}
      conceal={concealed}
      rowBodySource={rowBodySource}
      getRowClassName={rowClassName}
      getRowState={({ id }) => ({
        active: id === interaction?.activeWordId,
        highlighted: id === located.highlighted,
        dimmed: info.isDimmed(id),
      })}
      onWordClick={({ id, word }, element) =>
        openPopover({ identifier: word, targetType: 'word', targetId: id }, element)
      }
      scrollToItemIndex={located.scrollToIndex}
      onScrollToItemSettled={located.onScrolled}
      {...useTableWidthFit({ fill: false, insetRef: useContext(PreviewInsetContext) })}
      {...(interaction && {
        selection: { ...interaction.selection, canSelect },
        selectAllLabel: interaction.selectAllLabel,
        selectAllShortcut: interaction.selectAllShortcut,
        onPhoneticClick: ({ id }: PreviewRow) => interaction.onPhoneticClick(id),
        followItemIndex: followed ? words.findIndex(({ id }) => id === followed.wordId) : null,
        followRequestKey: followed?.key,
        onFollowItemSettled: interaction.onFollowSettled,
      })}
    />
  )
}
