import type { RouteTarget } from './route-target'

/** The page of rage or speed practice with one book. */
export function practiceRoute(mode: 'rage' | 'speed', bookId: string, search: object): RouteTarget {
  return {
    to: mode === 'rage' ? '/learn/rage/$bookId' : '/learn/speed/$bookId',
    params: { bookId },
    search,
  }
}
