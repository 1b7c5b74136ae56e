/*
 * Shows one book's candidate words for a mode and side, and leads from them into the start dialog.
 * useCandidatePage holds the page, its judgments and the word to start with; the list, the footer
 * and the arrow keys all work from that one result. isStarting alone opens and closes the dialog:
 * the footer button or a record intent sets it, the dialog's own open change resets it.
 */
import { useMemo, useState } from 'react'
import type { Side } from '@/shared/contracts/learning/enumerations'
import { bindingFromCatalog } from '@/ui/core/keys/key-binding'
import { useKeyBindings } from '@/ui/core/keys/use-key-bindings'
import { PreviewWordViewSwitch } from '@/ui/kit/lists/PreviewWordViewSwitch'
import { PageTitle } from '@/ui/kit/page/PageTitle'
import { PracticeModeEntryDialog } from '@/ui/practice/entry-dialog/PracticeModeEntryDialog'
import type { PagedPractice } from '@/ui/practice/entry-dialog/paged-practice'
import { practiceModeCopy } from '@/ui/practice/entry-dialog/practice-mode-copy'
import { unconfirmedJudgmentsFact } from '@/ui/session/list-judging/unconfirmed-fact'
import { PreviewMarkContext } from '@/ui/session/preview-shell/PreviewMarkContext'
import { usePreviewDisplayMode } from '@/ui/session/preview-shell/preview-view-state'
import { SessionPreviewShell } from '@/ui/session/preview-shell/SessionPreviewShell'
import { SessionPreviewToolbar } from '@/ui/session/preview-shell/SessionPreviewToolbar'
import { useOncePerKey } from '@/ui/session/preview-shell/use-once-per-key'
import { type RecordIntent, recordIntentKey } from '@/ui/session/records/record-intent'
import { ChainContextBookProvider, ExampleScopeBookProvider } from '@/ui/word/links/reading-contexts'
import { CandidateFooter } from './CandidateFooter'
import { CandidateList } from './CandidateList'
import { useCandidatePage } from './use-candidate-page'
import { usePracticeStartPrefetch } from './use-practice-start-prefetch'

export interface PracticePreviewProps {
  readonly bookId: string
  readonly mode: PagedPractice
  readonly side: Side
  /**
   * Gets the start word of the page on screen, or undefined when that page has shown no word.
   */
  readonly onStart: (intent: RecordIntent['intent'], startWordId?: string) => void
  readonly recordIntent?: RecordIntent | undefined
}

/** The words that rage or speed practice can draw on, and the way into it from any of their pages. */
export function PracticePreview(props: PracticePreviewProps) {
  const { bookId, mode, side } = props
  // The key joins book, mode and side, so a change in one of them mounts CandidatesPreview afresh,
  // back on page 0 with no page remembered as seen.
  return (
    <PreviewMarkContext bookId={bookId}>
      <ChainContextBookProvider bookId={bookId}>
        <ExampleScopeBookProvider bookId={bookId}>
          <CandidatesPreview key={[bookId, mode, side].join()} {...props} />
        </ExampleScopeBookProvider>
      </ChainContextBookProvider>
    </PreviewMarkContext>
  )
}

function CandidatesPreview({ bookId, mode, side, onStart, recordIntent }: PracticePreviewProps) {
  const practice = { bookId, mode, side }
  const candidates = useCandidatePage(practice)
  const { pages, page, pageCount, turnPage, judgment, list, startWordId } = candidates
  const [isStarting, setIsStarting] = useState(false)
  // A record intent opens the dialog by itself. The key ties this to the intent, so a rerender
  // with the same one does not open a dialog that was closed, while a newly chosen one does.
  useOncePerKey(recordIntentKey(recordIntent), true, () => setIsStarting(true))
  const { view, changeView } = usePreviewDisplayMode('practice-preview')
  // Reading ahead is off while the dialog is open.
  usePracticeStartPrefetch({ ...practice, startWordId, enabled: !isStarting })
  // With a single page the keys stay unbound. The bindings are rebuilt when turnPage changes,
  // which happens when the last page moves; a stale one would clamp to the old count.
  useKeyBindings({
    enabled: pageCount > 1,
    bindings: useMemo(
      () => [bindingFromCatalog('list.page', (key) => turnPage(key === 'ArrowLeft' ? -1 : 1))],
      [turnPage],
    ),
  })

  // Looks in judgment.rows instead of pages.words, because a word judged here may have left the
  // fetched page and still stand among the rows.
  const unconfirmed = unconfirmedJudgmentsFact(
    judgment,
    (id) => judgment.rows.find((word) => word.id === id)?.definition_cn ?? null,
  )
  // The footer needs a loading page or at least one row, so an empty list offers no start. The
  // dialog is told that it is closed by a null mode.
  return (
    <>
      <SessionPreviewShell
        width="medium"
        headerWidth="medium"
        footerWidth="medium"
        header={<PageTitle>{practiceModeCopy(mode, side).title}</PageTitle>}
        sessionFacts={unconfirmed ? [unconfirmed] : undefined}
        tools={
          <>
            <PreviewWordViewSwitch view={view} onViewChange={changeView} />
            <SessionPreviewToolbar controls={list.controls} />
          </>
        }
        contentBusy={pages.isLoading}
        content={<CandidateList bookId={bookId} view={view} {...candidates} />}
        footer={
          (pages.isLoading || judgment.rows.length > 0) && (
            <CandidateFooter
              isLoading={pages.isLoading}
              page={page}
              pageCount={pageCount}
              canStart={startWordId !== undefined}
              onTurn={turnPage}
              onStart={() => setIsStarting(true)}
            />
          )
        }
      />
      <PracticeModeEntryDialog
        {...practice}
        mode={isStarting ? mode : null}
        startWordId={startWordId}
        recordIntent={recordIntent}
        onOpenChange={setIsStarting}
        onStart={(_mode, intent) => onStart(intent, startWordId)}
      />
    </>
  )
}
