import { isRecord } from '../values/record'

/** How long the learner who quits or signs out is kept waiting for the page's open work. */
export const SETTLEMENT_TIMEOUT_MS = 3000

/** How the page's open work ended before a close or quit: `settled` + `failed` = `handlers`. */
export interface SettlementSummary {
  readonly handlers: number
  readonly settled: number
  readonly failed: number
}

function isCount(value: unknown): value is number {
  return typeof value === 'number' && Number.isInteger(value) && value >= 0
}

export function validateSettlementSummary(value: unknown): SettlementSummary | null {
  if (!isRecord(value)) return null
  const { handlers, settled, failed } = value
  if (!isCount(handlers) || !isCount(settled) || !isCount(failed)) return null
  if (settled + failed !== handlers) return null
  return { handlers, settled, failed }
}

/** An answer is a failure only when it is an object whose `settled` is exactly false. */
export function summarizeSettlement(answers: readonly unknown[]): SettlementSummary {
  const failed = answers.filter((answer) => isRecord(answer) && answer.settled === false).length
  return { handlers: answers.length, settled: answers.length - failed, failed }
}
