import type { ReactNode } from 'react'
import type { Side } from '@/shared/contracts/learning/enumerations'
import type { RecapWord } from '@/shared/contracts/learning/recap'
import { RecapJudgmentSession } from './RecapJudgmentSession'
import { RecapLayers } from './RecapLayers'
import type { RecapEntrySource } from './recap-judgment-copy'
import type { RecapRecordEntry } from './recap-record'
import type { RecapBatch } from './use-recap-batch'
import { useRecapRecordSelection } from './use-recap-record-selection'

interface RecapWithJudgingProps {
  readonly batch: RecapBatch
  /** The words of the recap, once they are there. */
  readonly words: readonly RecapWord[] | undefined
  readonly entrySource: RecapEntrySource
  readonly side: Side
  readonly recordEntry: RecapRecordEntry | undefined
  /** The recap itself. */
  readonly children: ReactNode
}

/** A recap, and on top of it the judging of words that were picked there or come from an earlier session. */
export function RecapWithJudging({
  batch,
  words,
  entrySource,
  side,
  recordEntry,
  children,
}: RecapWithJudgingProps) {
  const { picked, isJudging, restore, close } = batch
  useRecapRecordSelection(batch.recordIntent, words, restore)
  return (
    <RecapLayers
      list={children}
      judgment={
        isJudging ? (
          <RecapJudgmentSession
            key={picked.recordIntent?.id}
            {...picked}
            entrySource={entrySource}
            side={side}
            recordEntry={recordEntry}
            onClose={close}
          />
        ) : null
      }
    />
  )
}
