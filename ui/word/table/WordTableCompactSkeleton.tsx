import { Skeleton } from '@/ui/kit/surfaces/Skeleton'

/** Stands for a few words where no table is drawn yet. */
export function WordTableCompactSkeleton({ count = 2 }: { readonly count?: number }) {
  return (
    <div aria-hidden="true" data-slot="word-table-skeleton-rows" className="flex flex-col gap-2 py-3">
      {Array.from({ length: count }, (_, index) => `row ${index}`).map((row) => (
        <Skeleton key={row} className="h-4 w-full" />
      ))}
    </div>
  )
}
