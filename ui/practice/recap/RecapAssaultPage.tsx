import { useParams, useSearch } from '@tanstack/react-router'
import { OfOneLearner } from '@/ui/session/screen/OfOneLearner'
import { RecapAssaultView } from './RecapAssaultView'
import { RecapJudgmentSession } from './RecapJudgmentSession'
import { RecapLayers } from './RecapLayers'
import { useRecapAssaultState } from './use-recap-assault-state'
import { useRecapBatch, useRestoredBatch } from './use-recap-batch'

const from = '/_app/recap/assault/$dayId'

/** 突击复盘: looks back on the words of one Day. */
export function RecapAssaultPage() {
  const { dayId } = useParams({ from })
  const { mode } = useSearch({ from })
  return (
    <OfOneLearner>
      <AssaultRecap key={`${dayId}:${mode}`} />
    </OfOneLearner>
  )
}

function AssaultRecap() {
  const judging = useRecapBatch()
  const state = useRecapAssaultState({ suspended: judging.isJudging })
  const { data, mode } = state
  useRestoredBatch(judging, data?.words)
  return (
    <RecapLayers
      list={
        <RecapAssaultView
          state={state}
          onJudgeSelected={judging.judge}
          selectionResetSignal={judging.selectionResetSignal}
        />
      }
      judgment={
        judging.isJudging ? (
          <RecapJudgmentSession
            key={judging.batch.recordIntent?.id}
            {...judging.batch}
            entrySource="recap_assault"
            side={mode}
            recordEntry={
              data && { kind: 'assault', day_id: data.day_id, day_number: data.day_number, stage: mode }
            }
            onClose={judging.close}
          />
        ) : null
      }
    />
  )
}
