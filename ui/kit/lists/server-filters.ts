import type { ListFilterExecution, ListFilterValue, ListHitCount, ListQueryFields } from './list-filters'

interface ServerFilters {
  readonly hitCountOf?: ListHitCount | undefined
  /** The field that carries the search text. */
  readonly searchParam?: string | undefined
}

/** Turns choices into the fields of a request; the server filters. */
export function serverFilterExecution({
  hitCountOf,
  searchParam,
}: ServerFilters): ListFilterExecution<never, ListQueryFields> {
  return {
    deriveOptionValues: () => undefined,
    run(selections, searchText) {
      const fields: Record<string, ListFilterValue> = {}
      for (const { dimension, values } of selections) Object.assign(fields, dimension.toQuery?.(values))
      if (searchParam && searchText !== '') fields[searchParam] = searchText
      return fields
    },
    hitCountOf,
    deps: [searchParam],
  }
}
