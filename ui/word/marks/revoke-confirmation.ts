import { createStore } from 'zustand'
import type { MarkRevokeImpact } from '@/shared/contracts/learning/marks'
import { registerSignOutCleanup } from '@/ui/core/auth/local-logout'

/** What the learner is asked before Days fall back with a mark. */
export interface RevokeQuestion {
  readonly impact: MarkRevokeImpact
  /** True takes the mark away all the same. Only the first answer counts. */
  readonly settle: (answer: boolean) => void
}

export interface RevokeConfirmation {
  readonly pending: RevokeQuestion | null
  /** Asks the learner. A question that is still open is answered with no. */
  readonly ask: (impact: MarkRevokeImpact) => Promise<boolean>
}

export const createRevokeConfirmation = () =>
  createStore<RevokeConfirmation>((set, get) => ({
    pending: null,
    ask(impact) {
      get().pending?.settle(false)
      return new Promise((resolve) => {
        const question: RevokeQuestion = {
          impact,
          settle(answer) {
            if (get().pending === question) set({ pending: null })
            resolve(answer)
          },
        }
        set({ pending: question })
      })
    },
  }))

/** The dialog of the page shows what is pending here. */
export const markRevokeConfirmationStore = createRevokeConfirmation()

// The next learner must not answer for this one.
registerSignOutCleanup(() => markRevokeConfirmationStore.getState().pending?.settle(false))
