/*
 * Gathers the word lists into one record keyed by book and one flat list. books.ts reads the
 * record to lay out study Days, so the order within a list decides on which Day a word falls
 * unless the book shuffles it. library.ts reads the flat list to build the words themselves.
 */
import { day1 } from './b30/day-1'
import { day2 } from './b30/day-2'
import { day3 } from './b30/day-3'
import { day5 } from './b30/day-5'
import { day6 } from './b30/day-6'
import { b38Words } from './b38'
import { words as a } from './b720/a'
import { words as b } from './b720/b'
import { words as c } from './b720/c'
import { words as d } from './b720/d'
import { words as e } from './b720/e'
import { words as fToH } from './b720/f-h'
import { words as i } from './b720/i'
import { words as jToM } from './b720/j-m'
import { words as nToO } from './b720/n-o'
import { words as p } from './b720/p'
import { words as qToR } from './b720/q-r'
import { words as s } from './b720/s'
import { words as tToZ } from './b720/t-z'
import { cardsWords } from './cards'
import { kaoyanWords } from './kaoyan'
import { oralWords } from './oral'
import { wordsOutsideBooks } from './outside-books'
import type { WordEntry } from './types'

/** The words by the book they were written for; other books may hold them too. */
export const written = {
  b30: [...day1, ...day2, ...day3, ...day5, ...day6],
  b38: b38Words,
  b720: [a, b, c, d, e, fToH, i, jToM, nToO, p, qToR, s, tToZ].flat(),
  cards: cardsWords,
  kaoyan: kaoyanWords,
  oral: oralWords,
} satisfies Record<string, readonly WordEntry[]>

/**
 * Spellings must be unique across these lists, because ids are made from the spelling. A word that
 * a second book shares is therefore named in books.ts and not entered again here. The words
 * outside the books still need an entry, so that links and relations can lead to them.
 */
export const writtenWords: readonly WordEntry[] = [...Object.values(written).flat(), ...wordsOutsideBooks]
