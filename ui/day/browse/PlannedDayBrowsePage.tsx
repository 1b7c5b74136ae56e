/*
 * Leads a learner through the words of a Day and decides which screen stands there: the end, a
 * retry of an ending, or the reading view. All of it is drawn from the one result of
 * `usePlannedDayBrowse`, which the end scene receives whole. The checks run in that order, so a
 * finished Day comes before a retry.
 */
import { NetworkLostDialog } from '@/ui/session/canvas/NetworkLostDialog'
import { ResumeDriftPrompt } from '@/ui/session/drift/ResumeDriftPrompt'
import { createSessionQueue } from '@/ui/session/kinds/session-queue'
import { dayAllSkippedCopy, dayNoWordsCopy } from '@/ui/session/plans/scene-copy'
import { BrowseSessionView } from '@/ui/session/reading/BrowseSessionView'
import { NotEndedScene } from '@/ui/session/screen/NotEndedScene'
import { OfOneLearner } from '@/ui/session/screen/OfOneLearner'
import { sideActionLabel } from '@/ui/session/screen/session-words'
import { RETURN_TARGET_LABELS } from '@/ui/session/settlement/return-target'
import { BrowsedDayEnd } from './BrowsedDayEnd'
import { type PlannedDayBrowseOptions, usePlannedDayBrowse } from './use-planned-day-browse'

/** Reads the words of a Day without judging them. */
export function PlannedDayBrowsePage(props: PlannedDayBrowseOptions) {
  // The hook runs in the inner component, so its state lives below `OfOneLearner` and is lost
  // whenever that component remounts its children.
  return (
    <OfOneLearner>
      <BrowsedDay {...props} />
    </OfOneLearner>
  )
}

function BrowsedDay(props: PlannedDayBrowseOptions) {
  const browse = usePlannedDayBrowse(props)
  const { mode, words, currentWord, walker, resumeDrift, returnToPreview } = browse
  // Either is enough: an outcome of the settlement, or a revisit that has only a summary to show.
  // `BrowsedDayEnd` tells the two apart by the missing outcome.
  const hasEnded = browse.settlement.outcome !== null || browse.revisit.showsSummary
  // While loading, even an ended Day does not show its end; control falls through to the checks
  // below.
  if (hasEnded && !browse.isLoading) return <BrowsedDayEnd browse={browse} />
  if (browse.retryEnd) return <NotEndedScene retry={browse.retryEnd} onBack={returnToPreview} />
  // Shared by the dialog and the reading view, so both show the same connection state and
  // reconnect in the same way.
  const offline = {
    isOffline: browse.isOffline,
    onReconnect: browse.handleReconnect,
    pausedLabel: sideActionLabel(mode),
  }
  // The dialog is mounted here only during loading; the reading view gets `offline` at all times.
  // The round label is for reviews and is undefined while there is no current word. The empty text
  // depends on whether all words were excluded, in which case it is given the Day's total, or
  // there were none.
  return (
    <>
      <ResumeDriftPrompt
        prompt={resumeDrift.prompt}
        host="attempt"
        remainingWords={resumeDrift.remainingWords}
        onCancel={returnToPreview}
      />
      {browse.isLoading && (
        <NetworkLostDialog open={offline.isOffline} context="browse" {...offline} onExit={returnToPreview} />
      )}
      <BrowseSessionView
        bookId={browse.bookId}
        side={mode}
        words={words}
        currentWord={currentWord}
        currentIndex={browse.currentIndex}
        progress={browse.progress}
        sessionQueue={createSessionQueue(words.length)}
        isLoading={browse.isLoading}
        error={browse.error}
        retry={browse.retry}
        roundLabel={mode === 'review' ? currentWord?.round : undefined}
        entry={`planned-${mode}`}
        empty={browse.allWordsExcluded ? dayAllSkippedCopy(browse.dayTotalWords) : dayNoWordsCopy(mode)}
        exitLabel={RETURN_TARGET_LABELS.preview}
        isEnding={walker.isEnding}
        goPrev={walker.goPrev}
        goNext={walker.goNext}
        complete={walker.complete}
        exit={walker.exit}
        markEntry="book_session"
        markHost={browse.markSessionHost}
        offline={offline}
      />
    </>
  )
}
