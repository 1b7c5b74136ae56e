import { type ComponentType, createContext, type ReactNode } from 'react'
import type { DesignTheme } from '@/shared/contracts/tokens/table'
import { isRecord } from '@/shared/contracts/values/record'

interface ChartSeriesLook {
  readonly label?: ReactNode
  /** Stands in the tooltip in place of the colour. */
  readonly icon?: ComponentType
}

/** A colour is a token of the design table, as `var(--chart-1)`: one for both themes, or one for each. */
export type ChartSeries = ChartSeriesLook &
  (
    | { readonly color?: string; readonly theme?: never }
    | { readonly color?: never; readonly theme: Partial<Record<DesignTheme, string>> }
  )

/** Names and colours of the series, by the key under which the chart knows them. */
export type ChartConfig = Readonly<Record<string, ChartSeries>>

export const ChartConfigContext = createContext<ChartConfig>({})

export function chartSeriesOf(config: ChartConfig, key: string): ChartSeries | undefined {
  return Object.hasOwn(config, key) ? config[key] : undefined
}

function textUnder(value: unknown, key: string): string | undefined {
  const text = isRecord(value) ? value[key] : undefined
  return typeof text === 'string' ? text : undefined
}

/** The series of a hovered item: the item, or its row of data, may name another one under the key. */
export function chartPayloadConfig(config: ChartConfig, item: unknown, key: string): ChartSeries | undefined {
  if (!isRecord(item)) return undefined
  const name = textUnder(item, key) ?? textUnder(item.payload, key) ?? key
  return chartSeriesOf(config, name) ?? chartSeriesOf(config, key)
}
