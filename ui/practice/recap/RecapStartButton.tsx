/*
 * Draws the button that starts a judging session over picked words, with the dialog for book scope
 * notices beside it. The book of the record request goes into useBookScopeNotices, whose results
 * can override the availability and are consulted before a start. What the learner chooses passes
 * through recordOpenIntent before it reaches onStart. The settings can be opened from the button
 * or by a failed start, so their open state is held here.
 */
import { useState } from 'react'
import type { SessionRecordPeek } from '@/shared/contracts/learning/record-answers'
import type { SessionRecordStartBody } from '@/shared/contracts/learning/session-records'
import { BookScopeNoticeDialog } from '@/ui/books/scope/BookScopeNoticeDialog'
import { useBookScopeNotices } from '@/ui/books/scope/use-book-scope-notices'
import type { SessionAvailability } from '@/ui/session/plans/availability'
import { SessionPreviewCta } from '@/ui/session/preview-shell/SessionPreviewCta'
import { type RecordIntent, recordOpenIntent } from '@/ui/session/records/record-intent'
import { type RecapEntrySource, recapJudgmentCopy } from './recap-judgment-copy'

interface RecapStartButtonProps {
  /** How many words a start would pass. */
  readonly wordCount: number
  readonly entrySource: RecapEntrySource
  readonly recordRequest: SessionRecordStartBody | null
  readonly recordPreview: SessionRecordPeek | null
  readonly recordIntent: RecordIntent | undefined
  readonly onStart: (intent: RecordIntent['intent']) => void
}

/**
 * A count of 0 gives the empty state with its reason, a count of 3 gives ready with willPass 3. It
 * is the fallback for when the notices offer no scopeAvailability of their own.
 */
const recapAvailability = (wordCount: number): SessionAvailability =>
  wordCount > 0
    ? { state: 'ready', willPass: wordCount, skipped: 0 }
    : { state: 'empty', reason: '没有可复盘的词', adjustTarget: null }

/**
 * The check of the mode narrows the union of sources, without which book_id could not be read.
 */
const bookOf = (request: SessionRecordStartBody | null): string =>
  request?.source.mode === 'recap' ? request.source.book_id : ''

/** Begins a session over the picked words, or goes on with one that was left. */
export function RecapStartButton({
  wordCount,
  entrySource,
  recordRequest,
  recordPreview,
  recordIntent,
  onStart,
}: RecapStartButtonProps) {
  const [settingsOpen, setSettingsOpen] = useState(false)
  const notices = useBookScopeNotices(bookOf(recordRequest), { onStartFailed: () => setSettingsOpen(true) })
  const { modeLabel, explainer } = recapJudgmentCopy[entrySource]
  return (
    <>
      <SessionPreviewCta
        mode="vocabulary"
        planScope="recap"
        modeLabel={modeLabel}
        explainer={explainer}
        ctaLabel="开始判断"
        browseAvailable
        availability={notices.scopeAvailability ?? recapAvailability(wordCount)}
        recordPreview={recordPreview}
        recordIntent={recordIntent}
        beforeScopeStart={notices.beforeStart}
        onStart={(choice) => onStart(recordOpenIntent(choice))}
        settingsOpen={settingsOpen}
        onSettingsOpenChange={setSettingsOpen}
      />
      <BookScopeNoticeDialog notice={notices.pendingNotice} onAcknowledge={notices.acknowledge} />
    </>
  )
}
