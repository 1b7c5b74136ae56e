import { activeAccountId } from '@/ui/core/storage/account-scope'
import { trackClientEvent } from './client-events'

/** Tells of what this learner does, and no more once somebody else has signed in. */
export function trackerOfLearner(): typeof trackClientEvent {
  const learner = activeAccountId()
  return (...event) => {
    if (activeAccountId() === learner) trackClientEvent(...event)
  }
}
