/*
 * Ties the confirmation of a pool to a screen: it starts a read when the pool may be confirmed,
 * and turns the outcome into a status. `createQueueConfirmation` holds the state, one for each
 * mounted hook, and `confirm` can also be called by hand for a new read.
 */
import { hashKey, useQueryClient } from '@tanstack/react-query'
import { useCallback, useEffect, useLayoutEffect, useMemo, useRef } from 'react'
import { useStore } from 'zustand'
import { createQueueConfirmation, type PoolQuery } from './queue-confirmation'

export type FreshConfirmationStatus = 'not-applicable' | 'pending' | 'failed' | 'confirmed'

interface FreshConfirmationOptions {
  readonly applicable: boolean
  readonly readyToConfirm: boolean
}

/** Words are gone through only after a read that is known to be fresh. */
export function useFreshQueueConfirmation(
  query: PoolQuery & { readonly isError: boolean },
  { applicable, readyToConfirm }: FreshConfirmationOptions,
): { readonly status: FreshConfirmationStatus; readonly confirm: () => Promise<boolean> } {
  const client = useQueryClient()
  const confirmation = useMemo(() => createQueueConfirmation(client), [client])
  const { lastRead } = useStore(confirmation.states)
  const latestQuery = useRef(query)
  // Layout effects run before the effect below, so `confirm` finds the pool of this drawing there
  // while staying the same function itself.
  useLayoutEffect(() => {
    latestQuery.current = query
  })
  const confirm = useCallback(() => confirmation.confirm(latestQuery.current), [confirmation])

  // The key may be a new array on each drawing; its hash changes only with its content.
  const poolId = hashKey(query.queryKey)
  const canConfirm = applicable && readyToConfirm
  // biome-ignore lint/correctness/useExhaustiveDependencies: another pool has to be confirmed by itself
  useEffect(() => {
    if (canConfirm && !confirmation.isSeenTo(latestQuery.current.queryKey)) void confirm()
  }, [canConfirm, poolId, confirmation, confirm])
  useEffect(() => confirmation.abandon, [confirmation])

  // A result for pool 'a' says nothing about 'b', so changing pools goes back to pending.
  const wasRead = applicable && lastRead?.poolId === poolId
  if (!wasRead) return { status: applicable ? 'pending' : 'not-applicable', confirm }
  if (query.isError) return { status: 'failed', confirm }
  // A read that brought nothing new and no error, such as a cancelled one, stays pending.
  return { status: lastRead.isFresh ? 'confirmed' : 'pending', confirm }
}
