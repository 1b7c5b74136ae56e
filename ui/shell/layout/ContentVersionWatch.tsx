import { registerSignOutCleanup } from '@/ui/core/auth/local-logout'
import { resetContentSupply } from '@/ui/word/supply/supplies'
import { useContentVersionWatch } from '@/ui/word/supply/use-content-version-watch'

registerSignOutCleanup(resetContentSupply)

/** Keeps word content up to date on whatever page the learner is. */
export function ContentVersionWatch() {
  useContentVersionWatch()
  return null
}
