export type DataCenterDimension = 'words' | 'time'

interface DataCenterSearch {
  readonly dimension: DataCenterDimension
}

export function validateDataCenterSearch(search: Readonly<Record<string, unknown>>): DataCenterSearch {
  return { dimension: search.dimension === 'time' ? 'time' : 'words' }
}

/** Both sides of one page: going from one to the other is no step to go back. */
export function createDataCenterDimensionNavigation(dimension: DataCenterDimension) {
  return { search: { dimension }, replace: true } as const
}
