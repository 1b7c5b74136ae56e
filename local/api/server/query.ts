import { z } from '@/shared/contracts/content/schema'

/** Query fields arrive as texts. */
export const flag = z.enum(['true', 'false']).transform((text) => text === 'true')

export function wholeNumber(min: number, max = Number.MAX_SAFE_INTEGER) {
  return z.string().regex(/^\d+$/).transform(Number).pipe(z.int().min(min).max(max))
}

const skip = flag.default(false)

export const skipFlags = {
  exclude_known: skip,
  exclude_judged: skip,
  exclude_fuzzy: skip,
  exclude_unknown: skip,
  exclude_analysis_marked: skip,
  exclude_mnemonic_marked: skip,
}
