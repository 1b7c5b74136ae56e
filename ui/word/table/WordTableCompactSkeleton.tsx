export function WordTableCompactSkeleton(_props: { readonly count?: number }) {
  return null // NOT BUILT
}
