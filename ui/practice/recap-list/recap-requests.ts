import type { Side } from '@/shared/contracts/learning/enumerations'
import type { AssaultRecapPage, SweepRecapPage } from '@/shared/contracts/learning/recap'

export type AssaultRecapResult = AssaultRecapPage
export type SweepRecapResult = SweepRecapPage

// NOT BUILT
export async function fetchAssaultRecapWords(_dayId: string, _mode: Side): Promise<AssaultRecapResult> {
  throw new Error('NOT BUILT')
}

// NOT BUILT
export async function fetchSweepRecapWords(_bookId: string, _mode: Side): Promise<SweepRecapResult> {
  throw new Error('NOT BUILT')
}
