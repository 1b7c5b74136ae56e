import './day-wall.css'
import { useRef } from 'react'
import { Skeleton } from '@/ui/kit/surfaces/Skeleton'
import { useFillRowCount } from '@/ui/kit/surfaces/use-fill-row-count'

const FIELDS_BEFORE_MEASURING = 8

/** As many placeholders as the page has room for. */
export function DayWallSkeleton() {
  const wallRef = useRef<HTMLDivElement>(null)
  const fields = useFillRowCount(wallRef, FIELDS_BEFORE_MEASURING)
  return (
    <div ref={wallRef} aria-hidden="true" className="day-wall">
      {Array.from({ length: fields }, (_, field) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a placeholder has nothing but its place.
        <div key={field} className="day-wall-field flex flex-col gap-2 px-3.5 py-3">
          <Skeleton className="h-7 w-8" />
          <Skeleton className="h-3 w-12 rounded-sm" />
        </div>
      ))}
    </div>
  )
}
