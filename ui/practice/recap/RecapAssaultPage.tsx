/*
 * Joins the recap of one Day to the batch in which its words are judged. The batch is made first,
 * because the recap state is suspended while judging goes on. The view hands the picked words back
 * through batch.judge.
 */
import { useParams, useSearch } from '@tanstack/react-router'
import { OfOneLearner } from '@/ui/session/screen/OfOneLearner'
import { RecapAssaultView } from './RecapAssaultView'
import { RecapWithJudging } from './RecapWithJudging'
import { useRecapAssaultState } from './use-recap-assault-state'
import { useRecapBatch } from './use-recap-batch'

const from = '/_app/recap/assault/$dayId'

/** 突击复盘: looks back on the words of one Day. */
export function RecapAssaultPage() {
  const { dayId } = useParams({ from })
  const { mode } = useSearch({ from })
  // A new Day or mode changes the key, so AssaultRecap mounts afresh and carries no batch or state
  // over from the one before.
  return (
    <OfOneLearner>
      <AssaultRecap key={`${dayId}:${mode}`} />
    </OfOneLearner>
  )
}

function AssaultRecap() {
  const batch = useRecapBatch()
  const state = useRecapAssaultState({ suspended: batch.isJudging })
  const { data, mode } = state
  // Until there is data, no words and no record entry are passed.
  return (
    <RecapWithJudging
      batch={batch}
      words={data?.words}
      entrySource="recap_assault"
      side={mode}
      recordEntry={data && { kind: 'assault', day_id: data.day_id, day_number: data.day_number, stage: mode }}
    >
      <RecapAssaultView
        state={state}
        onJudgeSelected={batch.judge}
        selectionResetSignal={batch.selectionResetSignal}
      />
    </RecapWithJudging>
  )
}
