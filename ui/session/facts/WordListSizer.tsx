import { memo } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { wordListSpanClass, wordListSpellingClass } from './word-list-grid'
import type { WordListTexts } from './word-list-texts'

const linesClass = 'min-w-0 overflow-hidden whitespace-pre'

/**
 * Nobody sees it, and it takes no height: with the longest texts of a list in it, the columns fit every word and not
 * only those that happen to be drawn.
 */
export const WordListSizer = memo(function WordListSizer({
  spellings,
  meanings,
  loneSpellings,
}: WordListTexts) {
  return (
    <li
      aria-hidden="true"
      data-list-word-sizer=""
      className={mergeClassNames(wordListSpanClass, 'invisible h-0 overflow-hidden')}
    >
      <div className={mergeClassNames(linesClass, wordListSpellingClass)}>{spellings}</div>
      <div className={linesClass}>{meanings}</div>
      <div className={mergeClassNames(linesClass, wordListSpellingClass, 'col-span-2 col-start-1')}>
        {loneSpellings}
      </div>
    </li>
  )
})
