/*
 * Builds the sweep recap page around one shared batch: the view hands picked words to batch.judge,
 * and RecapWithJudging shows that same batch on top of the list.
 */
import { useSearch } from '@tanstack/react-router'
import { OfOneLearner } from '@/ui/session/screen/OfOneLearner'
import { RecapWithJudging } from './RecapWithJudging'
import { SweepRecapView } from './SweepRecapView'
import { useRecapBatch } from './use-recap-batch'
import { useSweepRecapState } from './use-sweep-recap-state'

const from = '/_app/recap/sweep'

/** 扫荡复盘: looks back on the words of a whole book. */
export function SweepRecapPage() {
  // Both values form the key below, so a change of book or mode remounts SweepRecap and drops its
  // batch and state.
  const { book_id, mode } = useSearch({ from })
  return (
    <OfOneLearner>
      <SweepRecap key={`${book_id}:${mode}`} />
    </OfOneLearner>
  )
}

function SweepRecap() {
  const batch = useRecapBatch()
  // The batch has to come first, because its isJudging decides whether the recap state is
  // suspended.
  const state = useSweepRecapState({ suspended: batch.isJudging })
  const { words, mode } = state
  return (
    <RecapWithJudging
      batch={batch}
      words={words}
      entrySource="recap_sweep"
      side={mode}
      recordEntry={{ kind: 'sweep', stage: mode }}
    >
      <SweepRecapView
        state={state}
        onJudgeSelected={batch.judge}
        selectionResetSignal={batch.selectionResetSignal}
      />
    </RecapWithJudging>
  )
}
