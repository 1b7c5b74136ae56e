/*
 * Turns the summary of a judged pass into a settlement and shows it. Unlike the end of a reading
 * pass, it splits the words into recognized, fuzzy and unknown, and takes its times ready-made
 * from the summary instead of asking a clock.
 */
import { SettlementView } from '@/ui/session/settlement/SettlementView'
import type { SettlementActions } from '@/ui/session/settlement/settlement-actions'
import { buildSettlementState } from '@/ui/session/settlement/settlement-state'
import type { VocabularyJudgmentSession } from './vocabulary-judgment-session'

interface JudgedBatchEndProps {
  /**
   * Both this type and the next are derived from the judgment session, so a change there shows up
   * here as a type error.
   */
  readonly outcome: VocabularyJudgmentSession['state']['wrapupOutcome']
  readonly summary: ReturnType<VocabularyJudgmentSession['actions']['getStudySummary']>
  /**
   * The caller decides what can be done from here; they are passed on untouched.
   */
  readonly actions: SettlementActions
}

/** What came of a pass in which the words were judged. */
export function JudgedBatchEnd({ outcome, summary, actions }: JudgedBatchEndProps) {
  const settlement = buildSettlementState(outcome, () => ({
    title: '生词本复习完成',
    scope: 'session',
    outcome: {
      kind: 'judged',
      recognized: summary.recognizedWords,
      fuzzy: summary.fuzzyWords,
      unknown: summary.notRecognizedWords,
    },
    efficiency: {
      sessionSeconds: summary.timeSpentSeconds,
      todaySeconds: summary.todayTotalSeconds,
      wordsPerMinute: null,
      crossedMidnight: summary.crossedMidnight,
    },
    skipped: { status: 'not-applicable' },
    softTargetNotice: null,
    rageDaily: null,
    completion: { kind: 'session' },
  }))
  return <SettlementView settlement={settlement} actions={actions} />
}
