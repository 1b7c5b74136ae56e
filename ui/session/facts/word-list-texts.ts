import { meaningText } from '@/ui/word/markup/meaning-text'
import { longestTexts } from './longest-texts'
import { isNonBlankText } from './non-blank-text'

/** To lay out the texts of many thousand words would take seconds. */
const MOST_LINES = 200

export interface WordListTextSource<Word> {
  readonly words: readonly Word[]
  readonly getSpelling: (word: Word) => string
  readonly getMeaning: (word: Word) => string | null | undefined
  /** Spellings of other lists on the page that are to have the same first column. */
  readonly alignSpellings: readonly string[]
}

/** The longest texts of each column, one a line. */
export interface WordListTexts {
  readonly spellings: string
  readonly meanings: string
  /** Of words without a meaning, which leave it no room. */
  readonly loneSpellings: string
}

export function wordListTexts<Word>(source: WordListTextSource<Word>): WordListTexts {
  const { words, getSpelling, getMeaning, alignSpellings } = source
  const spellings = [...alignSpellings]
  const meanings: string[] = []
  const loneSpellings: string[] = []
  for (const word of words) {
    const meaning = getMeaning(word)
    if (isNonBlankText(meaning)) {
      spellings.push(getSpelling(word))
      meanings.push(meaning)
    } else loneSpellings.push(getSpelling(word))
  }
  return {
    spellings: longestTexts(spellings, MOST_LINES).join('\n'),
    meanings: longestTexts(meanings, MOST_LINES).map(meaningText).join('\n'),
    loneSpellings: longestTexts(loneSpellings, MOST_LINES).join('\n'),
  }
}
