import type { ListFilterExecution, ListHitCount, ListQueryFields } from './list-filters'

interface ServerFilters {
  readonly hitCountOf?: ListHitCount
  /** The field that carries the search text. */
  readonly searchParam?: string
}

/** Turns choices into the fields of a request; the server filters. */
export function serverFilterExecution(_filters: ServerFilters): ListFilterExecution<never, ListQueryFields> {
  throw new Error('NOT BUILT')
}
