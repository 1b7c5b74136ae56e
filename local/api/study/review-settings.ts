/*
 * Reads and changes a learner's daily limits and memory strength, and estimates the daily load of
 * each strength. Both changes can be asked to fill in only what is still unset, and both answer
 * with the values then in force.
 */
import type { MemoryStrength } from '@/shared/contracts/learning/review-settings'
import { dailyLimits } from '../books/review-load'
import { type Account, bookState } from '../data/account'
import type { Book } from '../data/catalogue'
import { wordInBook } from '../data/facts'
import type { Learner } from '../data/learner'

interface LimitChange {
  readonly daily_review_limit?: number | undefined
  readonly new_words_daily_limit?: number | undefined
  readonly initialize_if_unset: boolean
}

export function changeLimits(account: Account, book: Book, change: LimitChange) {
  const state = bookState(account, book.id)
  for (const name of ['daily_review_limit', 'new_words_daily_limit'] as const) {
    const limit = change[name]
    // Each limit is decided by itself. With a review limit of 50 set and no new-word limit,
    // initializing with 80 and 10 leaves 50 and sets 10.
    if (limit === undefined || (change.initialize_if_unset && state[name] !== undefined)) continue
    state[name] = limit
  }
  return dailyLimits(account, book)
}

export function memoryStrength({ memory_strength }: Account) {
  // null means no choice was made: the answer then says standard, with chosen false.
  return { memory_strength: memory_strength ?? 'standard', chosen: memory_strength !== null }
}

export function chooseStrength(account: Account, strength: MemoryStrength, onlyIfUnset: boolean) {
  if (!onlyIfUnset || account.memory_strength === null) account.memory_strength = strength
  return memoryStrength(account)
}

const STRENGTH_LOAD = { relaxed: 0.7, standard: 1, firm: 1.4 } as const

/** Words a day to expect; a firmer memory always costs more. */
export function workloadEstimate({ account }: Learner, book: Book, newWordsDailyLimit: number) {
  const scheduled = book.word_ids.filter((wordId) => wordInBook(account, book.id, wordId).schedule).length
  const load = scheduled / 12 + newWordsDailyLimit / 4
  const relaxed = Math.round(load * STRENGTH_LOAD.relaxed)
  // Rounding can make small loads equal, so each step is at least one above the last. A load of 0
  // gives 0, 1, 2; with 120 scheduled words and 40 new ones a day, the load is 20 and gives 14,
  // 20, 28.
  const standard = Math.max(relaxed + 1, Math.round(load * STRENGTH_LOAD.standard))
  const firm = Math.max(standard + 1, Math.round(load * STRENGTH_LOAD.firm))
  return { estimates: { relaxed, standard, firm } }
}
