import { useMutation } from '@tanstack/react-query'
import type { SessionRecord } from '@/shared/contracts/learning/record-answers'
import type { PracticeMode, SessionEntry } from '@/ui/session/kinds/session-kinds'
import { applySkipChoice } from '@/ui/session/plans/skip-choice'
import { useSessionPlan } from '@/ui/session/plans/use-session-plan'
import { changeHideDone, useHideDonePreference } from '@/ui/session/queues/hide-done'
import type { RecordIntent } from './record-intent'

type RecordSettings = Pick<SessionRecord, 'settings'>

/** Chooses the plan that a record was opened with, as it was adjusted then. */
export function useAlignPlanWithRecord(mode: SessionEntry): (record: RecordSettings) => void {
  const { plans, skipChoiceOf, selectPlan, patchPlan } = useSessionPlan(mode)
  return ({ settings }) => {
    const plan = plans.find(({ id }) => id === settings.scheme)
    if (!plan) return
    const config = {
      passMethod: settings.pass_method,
      wordOrder: plan.config.wordOrder && settings.order,
      skipKnown: settings.exclude_known,
      skipJudged: settings.exclude_judged,
      skipFuzzy: settings.exclude_fuzzy,
      skipUnknown: settings.exclude_unknown,
      skipMarked: settings.exclude_analysis_marked && settings.exclude_mnemonic_marked,
      skipAnalysisMarked: settings.exclude_analysis_marked,
      skipMnemonicMarked: settings.exclude_mnemonic_marked,
    }
    selectPlan(plan.id)
    patchPlan(plan.id, applySkipChoice(config, skipChoiceOf(plan)))
  }
}

interface RecordAlignment {
  readonly align: (record: RecordSettings, intent: RecordIntent['intent']) => void
  /** The settings are about to change: what would be read with them now is of no use. */
  readonly aligning: boolean
}

/** Brings the settings of a practice page in line with a record, so that the server finds the same one again. */
export function useRecordAlignment(mode: PracticeMode): RecordAlignment {
  const alignPlan = useAlignPlanWithRecord(mode)
  const { hideDone } = useHideDonePreference(mode)
  const { mutate, isPending } = useMutation({
    mutationFn: (value: boolean, { client }) => changeHideDone(client, value),
  })
  return {
    align(record, intent) {
      alignPlan(record)
      const { hide_done } = record.settings
      // Smart review has no such preference to bring in line.
      if (intent === 'continue' && mode !== 'fsrs' && hide_done !== hideDone) mutate(hide_done)
    },
    aligning: isPending,
  }
}
