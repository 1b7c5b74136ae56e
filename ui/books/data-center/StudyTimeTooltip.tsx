/*
 * Fills the tooltip of a study time chart with the day and one row for the bar.
 */
import { businessDayText } from '@/ui/core/dates/date-texts'
import { formatMinutesDuration } from '@/ui/core/phrases/durations'
import { ChartTooltipContent, type ChartTooltipContentProps } from '@/ui/kit/charts/ChartTooltipContent'
import { ChartTooltipRow } from '@/ui/kit/charts/ChartTooltipRow'

interface StudyTimeTooltipProps extends Pick<ChartTooltipContentProps, 'active' | 'payload' | 'label'> {
  /**
   * Stands in the row instead of the name that the chart passes, which the formatter ignores.
   */
  readonly name: string
}

/** What a bar of study time stands for. The charts count in minutes. */
export function StudyTimeTooltip({ name, ...fromChart }: StudyTimeTooltipProps) {
  // The duration is formatted from seconds, hence the factor: 25 minutes go in as 1500. The status
  // role lets screen readers hear the new text when another bar is reached.
  return (
    <div role="status">
      <ChartTooltipContent
        {...fromChart}
        labelFormatter={(date) => businessDayText(String(date))}
        formatter={(minutes, _name, item) => (
          <ChartTooltipRow
            key={item.graphicalItemId}
            icon={undefined}
            indicator="dot"
            color={item.payload?.fill}
            nestedLabel={null}
            name={name}
            value={formatMinutesDuration(Number(minutes) * 60)}
          />
        )}
      />
    </div>
  )
}
