import { useEffect, useLayoutEffect, useRef, useState } from 'react'
import { useStore } from 'zustand'
import { subscribeReplayReceipts } from '@/ui/core/outbox/replay-receipts'
import { activeAccountId } from '@/ui/core/storage/account-scope'
import { createAttemptReading, type ReadingSurroundings } from './attempt-reading'

/** The reading of an attempt on this screen, and the way to say what it stands on now. */
export function useAttemptReading() {
  const latest = useRef<ReadingSurroundings>(null)
  const [reading] = useState(() => createAttemptReading(() => latest.current))
  useEffect(
    () => subscribeReplayReceipts((receipt) => reading.takeReceipt(activeAccountId(), receipt)),
    [reading],
  )
  return { reading, ...useStore(reading.store), latest }
}

/** Called with every drawing. */
export function useReadingSurroundings(
  { latest }: Pick<ReturnType<typeof useAttemptReading>, 'latest'>,
  surroundings: ReadingSurroundings,
): void {
  useLayoutEffect(() => {
    latest.current = surroundings
    return () => {
      latest.current = null
    }
  })
}
