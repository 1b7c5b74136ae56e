import type { Learner } from '../data/learner'
import type { Deferral } from '../data/state'

type Category = Deferral['category']

/** What is held back from this learner for now, of one category and one word or root. */
export function deferralsOf(learner: Learner, category: Category, contentId: string) {
  return learner.settings.deferrals
    .filter(
      (deferral) =>
        deferral.category === category &&
        Date.parse(deferral.resume_at) > learner.clock.machineNow() &&
        (deferral.email === undefined || deferral.email === learner.account.profile.email) &&
        [deferral.word_id ?? deferral.root_id ?? contentId].includes(contentId),
    )
    .map(({ scope, window, resume_at, policy_version }) => ({
      category,
      scope,
      window,
      resume_at,
      policy_version,
    }))
}
