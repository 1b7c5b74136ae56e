/** Where to go from a page that shows words of the book before; null where the learner can stay. */
export function postSwitchRoute(pathname: string): '/vocabulary' | '/book-plan' | null {
  if (pathname.startsWith('/vocabulary/batch-study')) return '/vocabulary'
  return /^\/(?:learn|recap)\//.test(pathname) ? '/book-plan' : null
}
