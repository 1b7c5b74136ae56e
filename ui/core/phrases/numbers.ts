/** Making a formatter costs far more than using it, and there are only a few kinds. */
const formatters = new Map<string, Intl.NumberFormat>()

function formatterFor(options: Intl.NumberFormatOptions): Intl.NumberFormat {
  const key = JSON.stringify(options)
  const known = formatters.get(key)
  if (known) return known
  const formatter = new Intl.NumberFormat('zh-CN', options)
  formatters.set(key, formatter)
  return formatter
}

export function formatZhNumber(value: number, options: Intl.NumberFormatOptions = {}): string {
  return formatterFor(options).format(value)
}

export interface PercentOptions {
  readonly fractionDigits?: number
  /** Shows the plus of a gain, too; zero never has a sign. */
  readonly signed?: boolean
}

export function formatZhPercent(
  fraction: number,
  { fractionDigits = 0, signed = false }: PercentOptions = {},
): string {
  return formatZhNumber(fraction, {
    style: 'percent',
    minimumFractionDigits: fractionDigits,
    maximumFractionDigits: fractionDigits,
    signDisplay: signed ? 'exceptZero' : 'negative',
  })
}

export function formatCount(value: number): string {
  return formatZhNumber(value)
}

/** The widest text that a whole number up to this one can have, to keep room for it. */
export function widestCount(highest: number): string {
  return formatCount(Math.max(1, Math.trunc(highest))).replace(/\d/g, '0')
}

export function formatRatio(a: number, b: number, style: 'spaced' | 'compact' = 'spaced'): string {
  return [formatCount(a), formatCount(b)].join(style === 'compact' ? '/' : ' / ')
}

/** A whole number from 0 to 100. */
export function progressPercent(done: number, total: number): number {
  if (total <= 0) return 0
  return Math.round((Math.min(Math.max(done, 0), total) * 100) / total)
}
