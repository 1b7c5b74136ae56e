/*
 * Takes the picked words through two phases in one container: a preview until an intent is chosen,
 * then a run. The pass method from the recap settings picks the run: 'browse' has the words read,
 * 'spelling' has them typed, and any other value has them judged. One record request serves both
 * phases, and onClose leads out of each.
 */
import { useLayoutEffect, useRef, useState } from 'react'
import type { Side } from '@/shared/contracts/learning/enumerations'
import type { RecapWord } from '@/shared/contracts/learning/recap'
import { useSessionExclusionSettings } from '@/ui/session/plans/use-session-exclusion-settings'
import type { RecordIntent } from '@/ui/session/records/record-intent'
import { useRecordSettings } from '@/ui/session/records/use-record-settings'
import { buildRecapStartRequest } from '@/ui/vocabulary/sessions/start-requests'
import { RecapBrowseRun } from './RecapBrowseRun'
import { RecapJudgmentPreview } from './RecapJudgmentPreview'
import { RecapJudgmentRun } from './RecapJudgmentRun'
import type { RecapEntrySource } from './recap-judgment-copy'
import { type RecapRecordEntry, recordEntryOf } from './recap-record'

interface RecapJudgmentSessionProps {
  readonly words: readonly RecapWord[]
  readonly entrySource: RecapEntrySource
  readonly side: Side
  /** Back to the recap. */
  readonly onClose: () => void
  readonly recordEntry?: RecapRecordEntry | undefined
  /** The record for which the recap was opened. */
  readonly recordIntent?: RecordIntent | undefined
}

/** Judges words that were picked in a recap: first their preview, then the session itself. */
export function RecapJudgmentSession({
  words,
  entrySource,
  side,
  onClose,
  recordEntry,
  recordIntent,
}: RecapJudgmentSessionProps) {
  /** Null until the learner begins. */
  const [intent, setIntent] = useState<RecordIntent['intent'] | null>(null)
  const { passMethod } = useSessionExclusionSettings('recap')
  // While the intent is still null, the preview gets a request made for 'continue'. Once the
  // learner starts, it is built again with the chosen intent, before the run first gets it.
  const record = buildRecapStartRequest({
    words,
    entry: recordEntryOf(recordEntry, entrySource),
    side,
    intent: intent ?? 'continue',
    settings: useRecordSettings('recap'),
  })
  const containerRef = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    // From here the start button takes it, and later whatever is next.
    const container = containerRef.current
    // Focus that is already inside is left alone. Otherwise the container takes it, so that it
    // doesn't stay on something outside, and preventScroll keeps the page from moving.
    if (!container?.contains(document.activeElement)) container?.focus({ preventScroll: true })
  }, [])
  // Both kinds of run take these props. The intent isn't among them, as it has already gone into
  // record.
  const run = { words, entrySource, side, record, onClose }
  // tabIndex -1 lets code focus the div without adding it to the Tab order; without it the call to
  // focus would have no effect.
  return (
    <div ref={containerRef} tabIndex={-1} className="size-full outline-none">
      {intent === null ? (
        <RecapJudgmentPreview
          words={words}
          entrySource={entrySource}
          onStart={setIntent}
          onCancel={onClose}
          recordRequest={record}
          recordIntent={recordIntent}
        />
      ) : passMethod === 'browse' ? (
        <RecapBrowseRun {...run} />
      ) : (
        <RecapJudgmentRun {...run} isSpelled={passMethod === 'spelling'} />
      )}
    </div>
  )
}
