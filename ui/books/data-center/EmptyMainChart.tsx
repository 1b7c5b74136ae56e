import { Empty, type EmptyProps } from '@/ui/kit/feedback/Empty'
import { MainChartPlace } from './MainChartPlace'

/** Narrow, so that its glyph is small enough for the height of a chart. */
export function EmptyMainChart(props: EmptyProps) {
  return (
    <MainChartPlace>
      <div className="mx-auto flex h-full w-96 items-center">
        <Empty {...props} />
      </div>
    </MainChartPlace>
  )
}
