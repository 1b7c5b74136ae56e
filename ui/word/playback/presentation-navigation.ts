import { gensOf, hasGen, type VisibleSlot } from './presentation-gens'
import { presentationGenStore, reconcilePresentationGens } from './presentations'

/** What a provider showed when the learner acted. */
export interface PresentationExpectation {
  readonly provider: string
  readonly gens: readonly number[]
}

export interface NavigationRequest<Action> {
  readonly action: Action
  readonly expect?: PresentationExpectation | undefined
}

/** `rejected-stale`: the popovers on which the learner acted are no longer the ones that are shown. */
export type NavigationAnswer = 'applied' | 'rejected-stale' | 'rejected-nav'

interface NavigationModel<Nav, Action> {
  readonly providerId: string
  getNav(): Nav
  setNav(nav: Nav): void
  /** The showing in which the provider itself stands. */
  getParent(): number | null
  project(
    nav: Nav,
    action: Action,
  ): { readonly accepted: boolean; readonly next: Nav; readonly visible: readonly VisibleSlot[] }
}

/** These change or close what is shown, so they must know what that was. */
const actionsOnShown = new Set([
  'pop',
  'navigateTo',
  'closeSecondary',
  'closePrimary',
  'closeAll',
  'rejectClose',
])

function isAsExpected({ provider, gens }: PresentationExpectation, providerId: string): boolean {
  const shown = gensOf(presentationGenStore.getState().gens, providerId)
  return provider === providerId && gens.join() === shown.map(({ id }) => id).join()
}

/** The one way by which a stack of popovers changes, so that it and what may sound never disagree. */
export function createPresentationNavProjector<Nav, Action extends { readonly kind: string }>({
  providerId,
  getNav,
  setNav,
  getParent,
  project,
}: NavigationModel<Nav, Action>) {
  return ({ action, expect }: NavigationRequest<Action>): NavigationAnswer => {
    const parent = getParent()
    if (parent !== null && !hasGen(presentationGenStore.getState().gens, parent)) return 'rejected-stale'
    const isExpected = expect ? isAsExpected(expect, providerId) : !actionsOnShown.has(action.kind)
    if (!isExpected) return 'rejected-stale'

    const { accepted, next, visible } = project(getNav(), action)
    if (accepted && !reconcilePresentationGens(providerId, visible, parent)) return 'rejected-stale'
    setNav(next)
    return accepted ? 'applied' : 'rejected-nav'
  }
}
