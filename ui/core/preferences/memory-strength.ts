import { MEMORY_STRENGTHS, type MemoryStrength } from '@/shared/contracts/learning/review-settings'
import { isOneOf } from './lenient'

export const DEFAULT_MEMORY_STRENGTH: MemoryStrength = 'standard'

let held: MemoryStrength | null = null

/**
 * The choice that an older version kept on this computer. It belongs to the server now; until it has been handed
 * over it is held here, read anew with the settings of each account.
 */
export function localMemoryStrength(): MemoryStrength | null {
  return held
}

export function holdMemoryStrength(stored: unknown): void {
  held = isOneOf(MEMORY_STRENGTHS, stored) ? stored : null
}

export function dropLocalMemoryStrength(): void {
  held = null
}
