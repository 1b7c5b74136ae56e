/** Pales what still belongs to the filters and the order before, if what takes its place is slow to come. */
export const outdatedClass = (isOutdated: boolean) =>
  `transition-opacity duration-(--motion-duration-base) ${isOutdated ? 'opacity-50 delay-(--motion-duration-base)' : ''}`
