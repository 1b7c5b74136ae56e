/** NOT BUILT */
export function RootMemorySkeleton() {
  return null
}
