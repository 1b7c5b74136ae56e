// NOT BUILT
export function RecapWorkbenchSkeleton() {
  return null
}
