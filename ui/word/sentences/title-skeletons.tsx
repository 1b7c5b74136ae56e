// NOT BUILT
export const SentenceZoneTabsSkeleton = () => null
export const RootCandidateTabsSkeleton = () => null
