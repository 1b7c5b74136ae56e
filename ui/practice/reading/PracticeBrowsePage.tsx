/*
 * Shows one practice session that is read, from opening to settlement, and lets the learner start
 * another. The outer component only counts restarts; the inner one gets its state from
 * `usePracticeBrowse` and picks one of three screens. An ended session shows its settlement, a
 * failed opening its own scene, and otherwise the words are drawn with the prompts that may lie
 * over them. `settlementOf` turns the state of the ended session into what the settlement shows.
 */
import { useState } from 'react'
import { CardsIcon } from '@/ui/kit/icons/icons'
import { NetworkLostDialog } from '@/ui/session/canvas/NetworkLostDialog'
import { ResumeDriftPrompt } from '@/ui/session/drift/ResumeDriftPrompt'
import { sessionRecordDriftTarget } from '@/ui/session/drift/resume-drift'
import { SESSION_ENTRY_KINDS } from '@/ui/session/kinds/session-kinds'
import { createSessionQueue } from '@/ui/session/kinds/session-queue'
import { SKIP_ADJUST_HINT } from '@/ui/session/plans/skip-texts'
import {
  practiceSettlementTitle,
  skippedListStatus,
  wordsPerMinute,
} from '@/ui/session/practice-run/practice-summary'
import { BrowseSessionView } from '@/ui/session/reading/BrowseSessionView'
import { OpeningFailedScene } from '@/ui/session/screen/OpeningFailedScene'
import { RETURN_TARGET_LABELS } from '@/ui/session/settlement/return-target'
import { SettlementView } from '@/ui/session/settlement/SettlementView'
import { buildSettlementState } from '@/ui/session/settlement/settlement-state'
import { useSettlementReturn } from '@/ui/session/settlement/use-settlement-return'
import { type PracticeBrowse, type PracticeBrowseOptions, usePracticeBrowse } from './use-practice-browse'

/** Practice in which words are read, not judged; one session after the other. */
export function PracticeBrowsePage({ openIntent, ...options }: PracticeBrowseOptions) {
  // The count is also the session's key, so a restart mounts a new session and drops the clock,
  // place and record of the old one. From the first restart on the intent is `restart`, whatever
  // the page was opened with; `continue` would ask for the old record again.
  const [restarts, setRestarts] = useState(0)
  return (
    <BrowsedPracticeSession
      {...options}
      key={restarts}
      openIntent={restarts > 0 ? 'restart' : openIntent}
      onRestart={() => setRestarts((count) => count + 1)}
    />
  )
}

interface SessionProps extends PracticeBrowseOptions {
  readonly onRestart: () => void
}

/**
 * Shown by the reading view in place of a word when the plan leaves none to read.
 */
const nothingLeft = {
  icon: CardsIcon,
  title: '这本词书符合当前方案的词已经过完了',
  description: SKIP_ADJUST_HINT,
}

function BrowsedPracticeSession({ onRestart, ...options }: SessionProps) {
  const browse = usePracticeBrowse(options)
  const { pages, drift, walker, record } = browse
  const { mode, side, bookId, onReturnToPreview } = options
  // One way back for both the settlement and the failed opening, so label and target agree.
  const back = useSettlementReturn({ entry: mode, host: onReturnToPreview })
  // Compared with null, since a session may end with 0 words read and must still be settled. This
  // comes before the check for a failed opening, so an ended session keeps its settlement.
  if (browse.flipped !== null) {
    const settlement = settlementOf(options, browse, browse.flipped)
    return <SettlementView settlement={settlement} actions={{ back, restart: onRestart }} />
  }
  if (browse.openingFailure) {
    const backAction = { label: RETURN_TARGET_LABELS[back.to], onClick: back.run }
    return <OpeningFailedScene failure={browse.openingFailure} back={backAction} />
  }
  // Shared by the dialog, which stands in while words are loading, and the reading view, which
  // deals with a lost connection after that.
  const offline = {
    isOffline: browse.isOffline,
    onReconnect: browse.handleReconnect,
    pausedLabel: SESSION_ENTRY_KINDS[mode].sessionLabel,
  }
  return (
    <>
      <ResumeDriftPrompt
        prompt={drift.prompt}
        host="record"
        remainingWords={drift.remainingWords}
        walkedNone={drift.walkedNone}
        onCancel={onReturnToPreview}
      />
      {/* What is loaded already can be read without the server. */}
      {browse.isLoading && (
        <NetworkLostDialog
          open={offline.isOffline}
          context="browse"
          {...offline}
          onExit={onReturnToPreview}
        />
      )}
      <BrowseSessionView
        bookId={bookId}
        side={side}
        words={pages.words}
        currentWord={walker.currentWord}
        currentIndex={walker.currentIndex}
        progress={browse.progress}
        sessionQueue={createSessionQueue(pages.words.length)}
        isLoading={browse.isLoading}
        error={pages.error}
        retry={pages.retry}
        entry={mode}
        empty={nothingLeft}
        exitLabel={RETURN_TARGET_LABELS.preview}
        isEnding={walker.isEnding}
        goPrev={walker.goPrev}
        goNext={walker.goNext}
        complete={walker.complete}
        exit={walker.exit}
        stop={() => void walker.stop()}
        markEntry="book_session"
        markHost={sessionRecordDriftTarget(record.opening)}
        offline={offline}
      />
    </>
  )
}

/**
 * Called only after `flipped` is set; the caller passes it on its own so that it is known to be a
 * number here.
 */
function settlementOf({ mode }: PracticeBrowseOptions, browse: PracticeBrowse, flipped: number) {
  const { clock, pages, record, rageDaily } = browse
  // Read once, so the time shown and the words per minute rest on the same number. Only `speed`
  // gets a pace; in other modes it is null.
  const sessionSeconds = clock.getTimeSpentSeconds()
  return buildSettlementState(record.outcome, () => ({
    title: practiceSettlementTitle(mode, 'round'),
    scope: 'session',
    outcome: { kind: 'browsed', flipped },
    efficiency: {
      sessionSeconds,
      todaySeconds: clock.getTodayTotalSeconds(),
      wordsPerMinute: mode === 'speed' ? wordsPerMinute(flipped, sessionSeconds) : null,
      crossedMidnight: clock.crossedBusinessDay(),
    },
    skipped: skippedListStatus(mode, pages.openingSkipped),
    softTargetNotice: null,
    rageDaily,
    completion: { kind: 'session' },
  }))
}
