import { Badge } from '@/ui/kit/buttons/Badge'
import { Card } from '@/ui/kit/buttons/Card'
import { Skeleton } from '@/ui/kit/surfaces/Skeleton'
import { SkeletonCover } from '@/ui/kit/surfaces/SkeletonCover'
import { SkeletonInline } from '@/ui/kit/surfaces/SkeletonInline'
import { SkeletonText } from '@/ui/kit/surfaces/SkeletonText'

/** As large as a notification. */
export function NotificationSkeleton() {
  // Hidden from screen readers, as the list announces the loading itself. Circle size, gaps and
  // padding repeat those of `NotificationRow` and have to change with them.
  return (
    <Card size="sm" aria-hidden="true" className="flex-row items-start gap-3 p-(--card-spacing)">
      <Skeleton className="size-10 shrink-0 rounded-full" />
      <div className="flex min-w-0 flex-1 flex-col gap-1">
        <div className="flex items-center gap-2">
          <SkeletonText className="w-40 text-l3" />
          <SkeletonCover>
            <Badge size="sm">系统</Badge>
          </SkeletonCover>
        </div>
        <SkeletonText lines={2} lastLineClassName="w-2/3" className="text-body" />
        <div className="text-caption">
          <SkeletonInline sample="今天 00:00" />
        </div>
      </div>
    </Card>
  )
}
