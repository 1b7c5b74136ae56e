/*
 * Turns the pages of a root's examples into rows and joins the word table with its toolbar,
 * selection, marks, keyboard and sound. The outer component parses the pages and mounts the inner
 * one only when there are rows, keyed by the root. Inside, the marks feed the columns and the row
 * actions, while the selection feeds the toolbar, the table and the action bar. Clicks and keys
 * play sound through one shared player.
 */
import { type ReactNode, type Ref, useCallback, useImperativeHandle, useMemo, useRef } from 'react'
import { SelectionActionBarScope } from '@/ui/kit/selection/SelectionActionBarScope'
import { useSelectionMode } from '@/ui/kit/selection/use-selection-mode'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { PhoneticAudioPlayer, type PhoneticAudioPlayerHandle } from '@/ui/word/audio/PhoneticAudioPlayer'
import { markupLinkForm } from '@/ui/word/links/link-presentation'
import { useMarkupSource } from '@/ui/word/links/reading-contexts'
import { useOpenMarkupPopover } from '@/ui/word/links/use-open-markup-popover'
import { useMarkRevokeConfirmation } from '@/ui/word/marks/revoke-decision'
import { useAnalysisSeenMarks } from '@/ui/word/marks/use-analysis-seen-marks'
import { WordTable } from '@/ui/word/table/WordTable'
import { ExampleSelectionActionBar } from './ExampleSelectionActionBar'
import { ExamplesToolbar } from './ExamplesToolbar'
import { type ExampleTableRow, exampleTableRows } from './example-rows'
import { type OnRootWordClick, type RootSectionPage, wordClickFromExampleRow } from './root-family'
import { useExampleActions } from './use-example-actions'
import { useExampleColumns } from './use-example-columns'
import { useExampleExpansion } from './use-example-expansion'
import { useExampleRowKeys } from './use-example-row-keys'
import { useExampleRowShortcuts } from './use-example-row-shortcuts'
import { WordExampleAnalysis } from './WordExampleAnalysis'

export interface WordExamplesTableProps {
  /** Another array is read anew, so keep it while its pages are the same. */
  readonly pages: readonly RootSectionPage[]
  readonly rootId: string
  readonly currentBookId: string | null | undefined
  /** Without it, words open beside the table. Another function draws all rows anew. */
  readonly onWordClick?: OnRootWordClick | undefined
  /** `full`: as high as what is around it. */
  readonly height?: 'fixed' | 'full'
  /**
   * RootFullSection puts its next-page sentinel here and observes it against the element from
   * `viewportRef`, so the two belong together.
   */
  readonly footer?: ReactNode
  readonly className?: string
  readonly viewportRef?: Ref<HTMLDivElement>
  readonly activeWordId?: string | null
  /** Where the toolbar goes instead of above the table. */
  readonly toolbarHost?: HTMLElement | null
}

/** The words by which a root is taught, to read, play and mark, and to put into the notebook. */
export function WordExamplesTable({ pages, ...rest }: WordExamplesTableProps) {
  const rows = useMemo(() => exampleTableRows(pages), [pages])
  // Another root starts with nothing selected and nothing opened by hand.
  return rows.length > 0 ? <ExamplesTable key={rest.rootId} rows={rows} {...rest} /> : null
}

interface ExamplesTableProps extends Omit<WordExamplesTableProps, 'pages'> {
  readonly rows: readonly ExampleTableRow[]
}

/**
 * This and the helpers below are declared outside the component, so their identity stays the same
 * between renders.
 */
const sortable = ['word'] as const
const idOf = ({ id }: ExampleTableRow) => id
/**
 * A row without a word id is still shown and can be selected, but it can't be opened, played or
 * marked.
 */
const hasWord = ({ example }: ExampleTableRow) => example.wordId !== undefined
/**
 * Rows without a word drop out, since an empty array flattens to nothing: ids `w1`, undefined,
 * `w2` give `w1`, `w2`. Duplicates stay.
 */
const wordIdsOf = (rows: readonly ExampleTableRow[]) => rows.flatMap(({ example }) => example.wordId ?? [])

function ExamplesTable({
  rows,
  rootId,
  currentBookId,
  onWordClick,
  height = 'fixed',
  footer,
  className,
  viewportRef,
  activeWordId,
  toolbarHost,
}: ExamplesTableProps) {
  const isFull = height === 'full'
  const source = useMarkupSource('root', rootId, 'root_family_section')
  // Memoized by `rows`, so the hooks below get the same list until the rows themselves change.
  const wordIds = useMemo(() => wordIdsOf(rows), [rows])
  const beforeRevoke = useMarkRevokeConfirmation()
  // Must come before the columns and the actions, which both take `marks`.
  const marks = useAnalysisSeenMarks(wordIds, rootId, { source, beforeRevoke })
  const { preferences, tableColumns } = useExampleColumns(rows, wordIds, marks)
  const { actions, toggleFavorite } = useExampleActions(marks, currentBookId)
  const expansion = useExampleExpansion(rows)
  const renderAnalysis = useCallback(
    ({ example }: ExampleTableRow) => (
      <WordExampleAnalysis item={example} rootId={rootId} onWordClick={onWordClick} />
    ),
    [rootId, onWordClick],
  )

  const selection = useSelectionMode(rows, idOf)
  const { isSelecting, selectedIds } = selection
  // Two rows can have the same word, and a batch must name it once. With three rows selected, two
  // of them for `w1` and one without a word, the bar counts 3 selected but acts on `w1` alone.
  const selectedWords = [...new Set(wordIdsOf(selection.selectedItems))]

  const playerRef = useRef<PhoneticAudioPlayerHandle>(null)
  const openPopover = useOpenMarkupPopover()
  // The caller's `onWordClick` wins over the popover, which opens at the clicked element. Both get
  // the same `source`, so the word knows which root it was opened from.
  const openWord = ({ example }: ExampleTableRow, element: HTMLElement) => {
    const { wordId, spelling: identifier } = example
    if (!wordId) return
    if (onWordClick) onWordClick(wordClickFromExampleRow(example, wordId, source))
    else openPopover({ identifier, targetType: 'word', targetId: wordId }, element, undefined, { source })
  }

  // Finds what the keys do for a row from the row id on its element. A row without a word gives
  // undefined and so has no keys. During selection there is no `favorite`, in step with the action
  // buttons, which the table doesn't get then either.
  const wordKeysOf = useCallback(
    ({ dataset: { rowId } }: HTMLElement) => {
      const wordId = rows.find(({ id }) => id === rowId)?.example.wordId
      if (!rowId || !wordId) return undefined
      return {
        read: () => playerRef.current?.play(wordId),
        favorite: isSelecting ? undefined : () => toggleFavorite(rowId),
      }
    },
    [rows, toggleFavorite, isSelecting],
  )
  const panelRef = useExampleRowShortcuts({ rowSelector: '.word-table-row', targetOf: wordKeysOf })

  // The table writes its viewport here for the row keys and for the return of focus; the handle
  // below passes the same element on to the caller. It is made on mount, after the refs of the
  // children are attached, and cleared on unmount, when the table has no rows left for example.
  const ownViewportRef = useRef<HTMLDivElement>(null)
  useImperativeHandle<HTMLDivElement | null, HTMLDivElement | null>(
    viewportRef,
    () => ownViewportRef.current,
    [],
  )
  const stepThroughRows = useExampleRowKeys(ownViewportRef)

  // `selection` and `actions` exclude each other: the table gets the first only while selecting
  // and the second only otherwise. The batch bar is pending as soon as one selected word is. In
  // `getRowState`, the check for undefined matters: without it, a row with no word would equal an
  // `activeWordId` that wasn't given and show as active. `preventScroll` keeps the rows where they
  // are when focus returns from the bar.
  return (
    <div
      ref={panelRef}
      data-word-examples-panel=""
      className={mergeClassNames('flex flex-col gap-2', isFull && 'h-full min-h-0', className)}
    >
      <ExamplesToolbar columns={preferences} selection={selection} host={toolbarHost} />
      <SelectionActionBarScope
        className={mergeClassNames(
          isFull && 'min-h-0 flex-1',
          // The end of the table needs room for the bar only while there can be one.
          !isSelecting && '[--selection-bar-clearance:initial]',
        )}
        onKeyDown={stepThroughRows}
        onReturnFocus={() => ownViewportRef.current?.focus({ preventScroll: true })}
        bar={
          <ExampleSelectionActionBar
            selectedCount={selectedIds.size}
            selectionCapacity={rows.length}
            markCount={marks.batchTargets(selectedWords, true).length}
            unmarkCount={marks.batchTargets(selectedWords, false).length}
            pending={selectedWords.some(marks.isPending)}
            onMark={() => void marks.applyBatch(selectedWords, true)}
            onUnmark={() => void marks.applyBatch(selectedWords, false)}
            onClearSelection={selection.clearSelection}
          />
        }
      >
        <WordTable
          {...tableColumns}
          {...expansion}
          label="词汇举例"
          rows={rows}
          className="wt-row-dividers"
          sortableColumnIds={sortable}
          fillHeight={isFull}
          bodyHeightClassName={isFull ? undefined : 'min-h-48 max-h-128'}
          viewportRef={ownViewportRef}
          footer={footer}
          selection={
            isSelecting ? { selectedIds, onSelectedIdsChange: selection.replaceSelection } : undefined
          }
          selectAllLabel="全选词汇举例"
          actions={isSelecting ? undefined : actions}
          getRowState={({ example }) => ({
            active: example.wordId !== undefined && example.wordId === activeWordId,
          })}
          renderExpanded={renderAnalysis}
          canOpenWord={hasWord}
          onWordClick={openWord}
          onPhoneticClick={({ example }) => example.wordId && playerRef.current?.play(example.wordId)}
          wordLinkStyle={markupLinkForm({ navigate: onWordClick !== undefined, popover: true })}
        />
      </SelectionActionBarScope>
      <PhoneticAudioPlayer ref={playerRef} source={source} />
    </div>
  )
}
