import { Skeleton } from '@/ui/kit/surfaces/Skeleton'
import { CARD, fanPose } from './stage-geometry'

const SAMPLE_COUNT = 4

/** Blank covers where the books will stand. */
export function BookStageSkeleton({ stageWidth }: { readonly stageWidth: number }) {
  return (
    <div role="status" aria-label="词书加载中" className="absolute top-1/2 left-1/2 size-0">
      {Array.from({ length: SAMPLE_COUNT }, (_, index) => {
        const { x, y, rotate } = fanPose({ index, count: SAMPLE_COUNT, stageWidth })
        return (
          <Skeleton
            // biome-ignore lint/suspicious/noArrayIndexKey: a placeholder has nothing but its place.
            key={index}
            className="absolute border border-edge-surface"
            style={{ ...CARD, transform: `translate(${x}px, ${y}px) rotate(${rotate}deg)` }}
          />
        )
      })}
    </div>
  )
}
