/** One line of the report: a difference or ratio, and the most that it may be. */
export interface Line {
  readonly subject: string
  readonly measured: number
  readonly limit: number
  readonly unit: string
  /** What was measured, for whoever doubts the line. */
  readonly details: readonly string[]
}

export function median(values: readonly number[]): number {
  const sorted = [...values].sort((a, b) => a - b)
  const middle = Math.floor(sorted.length / 2)
  const upper = sorted[middle] ?? Number.NaN
  return sorted.length % 2 === 1 ? upper : (upper + (sorted[middle - 1] ?? upper)) / 2
}

/** The value that so many percent of them don't exceed. */
export function percentile(values: readonly number[], percent: number): number {
  const sorted = [...values].sort((a, b) => a - b)
  return sorted[Math.ceil((percent / 100) * sorted.length) - 1] ?? Number.NaN
}

export function lineText({ subject, measured, limit, unit, details }: Line): string {
  const verdict = measured <= limit ? 'holds' : 'EXCEEDED'
  const heading = `${subject}: ${measured.toFixed(2)} ${unit} (limit ${limit}): ${verdict}`
  return [heading, ...details.map((detail) => `    ${detail}`)].join('\n')
}
