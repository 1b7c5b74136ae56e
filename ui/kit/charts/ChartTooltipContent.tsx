/*
 * Draws the box that a chart shows for the hovered place: a heading and the rows of its items. The
 * chart passes in `active`, `payload` and `label`; names and icons come from the config in
 * context. The props are handed on whole to the label and to the items, which pick out what they
 * need. With a single item and an indicator other than a dot, the heading moves inside the row.
 */
import { type ReactNode, useContext } from 'react'
import type { TooltipPayload, TooltipPayloadEntry } from 'recharts'
import { overlaySurfaceClass } from '@/ui/kit/popups/overlay-surfaces'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { ChartTooltipRow, type SeriesIndicator } from './ChartTooltipRow'
import { type ChartConfig, ChartConfigContext, chartPayloadConfig, chartSeriesOf } from './chart-config'

type ItemValue = NonNullable<TooltipPayloadEntry['value']>
type ItemName = NonNullable<TooltipPayloadEntry['name']>

export interface ChartTooltipContentProps {
  /** These three come from the chart. */
  readonly active?: boolean
  readonly payload?: TooltipPayload
  readonly label?: string | number
  readonly indicator?: SeriesIndicator
  readonly hideLabel?: boolean
  readonly hideIndicator?: boolean
  readonly labelFormatter?: (label: ReactNode, items: TooltipPayload) => ReactNode
  readonly labelClassName?: string
  /** Draws a whole row. `row` is what the chart was given for the hovered place. */
  readonly formatter?: (
    value: ItemValue,
    name: ItemName,
    item: TooltipPayloadEntry,
    index: number,
    row: unknown,
  ) => ReactNode
  /** One colour for every series. */
  readonly color?: string
  /** Where an item, or its row, names the series whose name and icon it takes. */
  readonly nameKey?: string
  readonly labelKey?: string
  readonly className?: string
}

/** What a chart says of the place under the pointer: `<Tooltip content={<ChartTooltipContent />} />`. */
export function ChartTooltipContent(props: ChartTooltipContentProps) {
  const { active, payload: items = [], indicator = 'dot', className } = props
  // Read before the early return, since hooks must run on every render.
  const config = useContext(ChartConfigContext)
  if (!active || items.length === 0) return null

  const label = <TooltipLabel {...props} config={config} />
  // One item with `line` nests, so label and row form one block; two items, or a dot, keep the
  // heading on top.
  const isNested = items.length === 1 && indicator !== 'dot'
  return (
    <div
      className={mergeClassNames(
        overlaySurfaceClass,
        'grid min-w-32 items-start gap-1.5 rounded-lg px-control-inset-lg py-1.5 text-control-sm',
        className,
      )}
    >
      {!isNested && label}
      {items.map((item, index) =>
        item.type === 'none' ? null : (
          <TooltipItem
            // biome-ignore lint/suspicious/noArrayIndexKey: two series may have the same name.
            key={index}
            {...props}
            config={config}
            item={item}
            index={index}
            nestedLabel={isNested && label}
          />
        ),
      )}
    </div>
  )
}

/**
 * Takes the first candidate that is a string or number and passes over others, such as an accessor
 * function; with none left the key is `value`. Testing the type keeps 0 as a key.
 */
const seriesKey = (...candidates: readonly unknown[]): string =>
  String(candidates.find((key) => typeof key === 'string' || typeof key === 'number') ?? 'value')

interface TooltipLabelProps extends ChartTooltipContentProps {
  readonly config: ChartConfig
}

function TooltipLabel({
  config,
  payload: items = [],
  label,
  labelKey,
  hideLabel = false,
  labelFormatter,
  labelClassName,
}: TooltipLabelProps) {
  const [first] = items
  if (hideLabel || !first) return null
  // A text label is looked up as a config key and otherwise stands as it is: `3/5` without an
  // entry stays `3/5`. A numeric label, or a given `labelKey`, goes by the first item instead.
  const series =
    labelKey === undefined && typeof label === 'string'
      ? { label: chartSeriesOf(config, label)?.label ?? label }
      : chartPayloadConfig(config, first, seriesKey(labelKey, first.dataKey, first.name))
  const text = labelFormatter ? labelFormatter(series?.label, items) : series?.label
  // With a formatter the heading is drawn whatever it returns; without one, empty text leaves no
  // empty line.
  if (!text && !labelFormatter) return null
  return <div className={mergeClassNames('font-medium', labelClassName)}>{text}</div>
}

interface TooltipItemProps extends ChartTooltipContentProps {
  readonly config: ChartConfig
  readonly item: TooltipPayloadEntry
  readonly index: number
  readonly nestedLabel: ReactNode
}

/**
 * A `color` from the caller wins, then the `fill` of the hovered row, then the colour of the item.
 */
function TooltipItem({
  config,
  item,
  index,
  nestedLabel,
  nameKey,
  formatter,
  color = item.payload?.fill ?? item.color,
  indicator = 'dot',
  hideIndicator = false,
}: TooltipItemProps) {
  const { name, value } = item
  // Compared with undefined, so a value of 0 still reaches the formatter.
  if (formatter && value !== undefined && name !== undefined) {
    return formatter(value, name, item, index, item.payload)
  }
  // The name goes before `dataKey` here, the other way round from the heading.
  const series = chartPayloadConfig(config, item, seriesKey(nameKey, name, item.dataKey))
  return (
    <ChartTooltipRow
      icon={series?.icon}
      indicator={hideIndicator ? undefined : indicator}
      color={color}
      nestedLabel={nestedLabel}
      name={series?.label ?? name}
      value={value}
    />
  )
}
