import { type ComponentPropsWithRef, memo, type ReactNode } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { TruncatedText } from '@/ui/kit/tooltips/TruncatedText'
import { markupLinkClass } from '@/ui/word/links/link-presentation'
import { MarkupLink } from '@/ui/word/links/MarkupLink'
import { isNonBlankText } from './non-blank-text'
import { WordListMeaning } from './WordListMeaning'
import { wordListRowClass, wordListSpellingClass } from './word-list-grid'

interface WordListRowProps extends Omit<ComponentPropsWithRef<'li'>, 'children'> {
  readonly spelling: string
  /** With it the spelling opens the word, and the row can be read aloud. */
  readonly wordId?: string | undefined
  readonly meaning: string | null | undefined
  /** Stands at the end of the row. */
  readonly trailing?: ReactNode
}

/** One word in a list with the columns of `wordListGridClass`. */
export const WordListRow = memo(function WordListRow({
  spelling,
  wordId,
  meaning,
  trailing,
  className,
  ...rest
}: WordListRowProps) {
  const hasTrailing = trailing !== undefined && trailing !== null && trailing !== false
  return (
    <li {...rest} className={mergeClassNames(wordListRowClass, className)}>
      <span className={mergeClassNames('flex min-w-0', !isNonBlankText(meaning) && 'col-span-2')}>
        {wordId === undefined ? (
          <TruncatedText text={spelling} lang="en" triggerAs="text" className={wordListSpellingClass} />
        ) : (
          <MarkupLink identifier={spelling} targetType="word" targetId={wordId}>
            <button
              type="button"
              lang="en"
              data-list-word-id={wordId}
              className={mergeClassNames(
                markupLinkClass('dashed'),
                wordListSpellingClass,
                // Its corners would cut off the ends of the line below a short word.
                '-m-1 min-w-0 cursor-pointer truncate p-1',
              )}
            >
              {spelling}
            </button>
          </MarkupLink>
        )}
      </span>
      <WordListMeaning meaning={meaning} className={hasTrailing ? undefined : 'col-span-2'} />
      {hasTrailing && (
        <span className="col-start-3 justify-self-end text-caption text-muted-foreground">{trailing}</span>
      )}
    </li>
  )
})
