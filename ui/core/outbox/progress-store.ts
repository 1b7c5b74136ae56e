import { create } from 'zustand'
import type { OutboxItem } from './outbox-item'

/** The end of a study session, held back until the judgments of that session are through. */
export interface WrapupEntry {
  /** One entry is held for each study session. */
  readonly key: string
  readonly userId: string
  waitsFor(item: OutboxItem): boolean
  /** Fails by throwing. False when there was nothing left to send. */
  send(): Promise<unknown>
  /** Gives it up for good. */
  abandon(error: unknown): void
}

interface OfflineProgress {
  /** What waits to be sent, or was refused for good. */
  readonly offlineQueue: readonly OutboxItem[]
  /** Some of it is kept in memory only. */
  readonly offlineQueueUnpersisted: boolean
  readonly offlineQueueStorageFault: boolean
  readonly wrapupQueue: readonly WrapupEntry[]
}

/** What the connectivity monitor last said, written by the screens that keep it running. */
interface ConnectivityMirror {
  readonly isOnline: boolean
  /** Grows each time the server has become reachable and stable again. */
  readonly reachableEpoch: number
  /** Grows with every probe that reached the server; a count, not a time. */
  readonly lastReachableAt: number
}

interface OfflineProgressActions {
  enqueueWrapup(entry: WrapupEntry): void
  removeWrapup(entry: WrapupEntry): void
  setOnlineStatus(isOnline: boolean): void
  setReachableEpoch(reachableEpoch: number): void
  setLastReachableAt(lastReachableAt: number): void
}

/** The part that belongs to the signed-in account. */
export const emptyOfflineProgress: OfflineProgress = {
  offlineQueue: [],
  offlineQueueUnpersisted: false,
  offlineQueueStorageFault: false,
  wrapupQueue: [],
}

/** What of the learner's work has not reached the server yet. */
export const useOfflineProgressStore = create<
  OfflineProgress & ConnectivityMirror & OfflineProgressActions
>()((set) => ({
  ...emptyOfflineProgress,
  isOnline: true,
  reachableEpoch: 0,
  lastReachableAt: 0,
  enqueueWrapup: (entry) =>
    set(({ wrapupQueue }) => ({
      wrapupQueue: [...wrapupQueue.filter((held) => held.key !== entry.key), entry],
    })),
  removeWrapup: (entry) =>
    set(({ wrapupQueue }) => ({ wrapupQueue: wrapupQueue.filter((held) => held !== entry) })),
  setOnlineStatus: (isOnline) => set({ isOnline }),
  setReachableEpoch: (reachableEpoch) => set({ reachableEpoch }),
  setLastReachableAt: (lastReachableAt) => set({ lastReachableAt }),
}))
