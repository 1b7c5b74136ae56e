/*
 * Runs the picked words as one session and draws it in one of two ways: as a judgment screen or,
 * when isSpelled is set, as a spelling screen. The session hook is called in both cases; the first
 * view takes its whole result, the second its spellingPage. onClose goes to the hook as well as
 * the view, so the way out is the same from either.
 */
import { useMemo } from 'react'
import type { Side } from '@/shared/contracts/learning/enumerations'
import type { RecapWord } from '@/shared/contracts/learning/recap'
import type { SessionRecordStartBody } from '@/shared/contracts/learning/session-records'
import { useSessionPreviewConfig } from '@/ui/session/plans/use-session-preview-config'
import { PracticeSpellingSessionView } from '@/ui/session/spelling-screen/PracticeSpellingSessionView'
import { useVocabularyJudgmentSession } from '@/ui/vocabulary/sessions/use-vocabulary-judgment-session'
import { VocabularyJudgmentSessionView } from '@/ui/vocabulary/sessions/VocabularyJudgmentSessionView'
import { toRecapVocabularyItem } from './recap-batch'
import type { RecapEntrySource } from './recap-judgment-copy'

interface RecapJudgmentRunProps {
  readonly words: readonly RecapWord[]
  readonly entrySource: RecapEntrySource
  readonly side: Side
  /** Null for a session without a record. */
  readonly record: SessionRecordStartBody | null
  readonly isSpelled: boolean
  readonly onClose: () => void
}

/** Has the picked words judged, or typed. It ends where it began, in the recap. */
export function RecapJudgmentRun({
  words,
  entrySource,
  side,
  record,
  isSpelled,
  onClose,
}: RecapJudgmentRunProps) {
  // Called before the choice of screen, because hooks must run in the same order at each render.
  const session = useVocabularyJudgmentSession({
    words: useMemo(() => words.map(toRecapVocabularyItem), [words]),
    sessionEntrySource: entrySource,
    side,
    record,
    onExit: onClose,
  })
  // Only the spelling screen uses these, but the hook has to stand above the early return.
  const { form, errorMode } = useSessionPreviewConfig('vocabulary')
  if (!isSpelled) return <VocabularyJudgmentSessionView result={session} entry="recap" onExit={onClose} />
  // If the settings give no form, the words are typed as 'dictation'.
  return (
    <PracticeSpellingSessionView
      page={session.spellingPage}
      form={form ?? 'dictation'}
      errorMode={errorMode}
      sessionEntrySource={entrySource}
      onExit={onClose}
      entry="recap"
    />
  )
}
