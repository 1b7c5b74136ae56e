import { registerSignOutCleanup } from '@/ui/core/auth/local-logout'

/** Which root the learner saw last: the way back to the page names none. A new start begins with the first one. */
export const rootMemory: { lastShownId: string | undefined } = { lastShownId: undefined }

registerSignOutCleanup(() => {
  rootMemory.lastShownId = undefined
})
