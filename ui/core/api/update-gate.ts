import { create } from 'zustand'

interface UpdateGateState {
  /** The server has refused this version. */
  readonly mustUpdate: boolean
  /** Counts the refusals, so that a check can tell whether another one came while it ran. */
  readonly rejectionRevision: number
}

export const useUpdateGateStore = create<UpdateGateState>()(() => ({
  mustUpdate: false,
  rejectionRevision: 0,
}))

export function requireUpdate(): void {
  useUpdateGateStore.setState(({ rejectionRevision }) => ({
    mustUpdate: true,
    rejectionRevision: rejectionRevision + 1,
  }))
}
