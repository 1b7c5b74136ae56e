import { useSearch } from '@tanstack/react-router'
import { OfOneLearner } from '@/ui/session/screen/OfOneLearner'
import { RecapJudgmentSession } from './RecapJudgmentSession'
import { RecapLayers } from './RecapLayers'
import { SweepRecapView } from './SweepRecapView'
import { useRecapBatch, useRestoredBatch } from './use-recap-batch'
import { useSweepRecapState } from './use-sweep-recap-state'

const from = '/_app/recap/sweep'

/** 扫荡复盘: looks back on the words of a whole book. */
export function SweepRecapPage() {
  const { book_id, mode } = useSearch({ from })
  return (
    <OfOneLearner>
      <SweepRecap key={`${book_id}:${mode}`} />
    </OfOneLearner>
  )
}

function SweepRecap() {
  const judging = useRecapBatch()
  const state = useSweepRecapState({ suspended: judging.isJudging })
  const { words, mode } = state
  useRestoredBatch(judging, words)
  return (
    <RecapLayers
      list={
        <SweepRecapView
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
            entrySource="recap_sweep"
            side={mode}
            recordEntry={{ kind: 'sweep', stage: mode }}
            onClose={judging.close}
          />
        ) : null
      }
    />
  )
}
