import { memo } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { meaningText } from '@/ui/word/markup/meaning-text'
import { isNonBlankText } from './non-blank-text'
import { wordListSpanClass, wordListSpellingClass } from './word-list-grid'

/** One long text would be laid out as a whole whenever anything around it changes. */
const BLOCK_LINES = 200

interface WordListSizerProps<Word> {
  readonly words: readonly Word[]
  readonly getSpelling: (word: Word) => string
  readonly getMeaning: (word: Word) => string | null | undefined
  readonly alignSpellings: readonly string[]
}

function columnTexts<Word>({ words, getSpelling, getMeaning, alignSpellings }: WordListSizerProps<Word>) {
  const spellings: string[] = []
  const meanings: string[] = []
  const lone: string[] = []
  for (const word of words) {
    const meaning = getMeaning(word)
    if (isNonBlankText(meaning)) {
      spellings.push(getSpelling(word))
      meanings.push(meaningText(meaning))
    } else lone.push(getSpelling(word))
  }
  return { spellings: [...spellings, ...alignSpellings], meanings, lone }
}

function Lines({ lines, className }: { readonly lines: readonly string[]; readonly className?: string }) {
  const blocks = Array.from({ length: Math.ceil(lines.length / BLOCK_LINES) }, (_, block) =>
    lines.slice(block * BLOCK_LINES, (block + 1) * BLOCK_LINES).join('\n'),
  )
  return (
    <div className={mergeClassNames('min-w-0 overflow-hidden whitespace-pre', className)}>
      {blocks.map((text, block) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a block has nothing but its place.
        <div key={block}>{text}</div>
      ))}
    </div>
  )
}

function Sizer<Word>(props: WordListSizerProps<Word>) {
  const { spellings, meanings, lone } = columnTexts(props)
  return (
    <li
      aria-hidden="true"
      data-list-word-sizer=""
      className={mergeClassNames(wordListSpanClass, 'invisible h-0 overflow-hidden')}
    >
      <Lines lines={spellings} className={wordListSpellingClass} />
      <Lines lines={meanings} />
      <Lines lines={lone} className={mergeClassNames(wordListSpellingClass, 'col-span-2 col-start-1')} />
    </li>
  )
}

/**
 * Nobody sees it, and it takes no height: it holds the texts of all words of a list, so that the columns fit every word
 * and not only those that happen to be drawn.
 */
export const WordListSizer = memo(Sizer) as typeof Sizer
