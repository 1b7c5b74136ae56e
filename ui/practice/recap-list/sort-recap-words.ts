/*
 * Sorts recap words by looking up the comparison for the chosen order and running it over a copy.
 * Equal frequencies or Days fall back to ascending spelling, also in the descending orders. The
 * random order is kept out by the types.
 */
import type { RecapWord } from '@/shared/contracts/learning/recap'
import type { RecapSort } from './recap-word-list-view'

type Compare = (one: RecapWord, other: RecapWord) => number

/**
 * The getter returns a bound function, so compare can be taken off the collator.
 */
const { compare } = new Intl.Collator()
const bySpelling: Compare = (one, other) => compare(one.spelling, other.spelling)

/** A word without a Day comes after every Day. */
const dayOf = ({ source_day_number }: RecapWord) => source_day_number ?? Number.MAX_SAFE_INTEGER

const orders: Readonly<Record<Exclude<RecapSort, 'random'>, Compare>> = {
  alphabet_asc: bySpelling,
  alphabet_desc: (one, other) => bySpelling(other, one),
  frequency_desc: (one, other) => other.frequency_count - one.frequency_count || bySpelling(one, other),
  frequency_asc: (one, other) => one.frequency_count - other.frequency_count || bySpelling(one, other),
  // Day 3 against no Day gives a large negative number, so the word of Day 3 comes first.
  source_day_asc: (one, other) => dayOf(one) - dayOf(other) || bySpelling(one, other),
  source_day_desc: (one, other) => dayOf(other) - dayOf(one) || bySpelling(one, other),
}

export function sortRecapWords(
  words: readonly RecapWord[],
  sort: Exclude<RecapSort, 'random'>,
): readonly RecapWord[] {
  return words.toSorted(orders[sort])
}
