import type { ComponentPropsWithRef, ReactNode } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { TruncatedText } from '@/ui/kit/tooltips/TruncatedText'
import { meaningText } from '@/ui/word/markup/meaning-text'

interface WordEntryRowProps extends ComponentPropsWithRef<'div'> {
  readonly spelling: string
  readonly meaning: string | null
  /** Stands before the two lines. */
  readonly leading?: ReactNode
  readonly renderSpelling?: (spelling: string) => ReactNode
  readonly renderMeaning?: (meaning: string) => ReactNode
}

export const wordEntryRowClass = 'word-entry-row flex min-w-0 items-center gap-3'

/** A word with its meaning under it, in as little room as two lines need. */
export function WordEntryRow({
  spelling,
  meaning,
  leading,
  renderSpelling,
  renderMeaning,
  className,
  ...rest
}: WordEntryRowProps) {
  const shownMeaning = meaningText(meaning)
  return (
    <div {...rest} className={mergeClassNames(wordEntryRowClass, className)}>
      {leading}
      <div className="min-w-0 flex-1">
        <TruncatedText
          text={spelling}
          lang="en"
          triggerAs="text"
          className="text-body font-medium text-foreground"
        >
          {renderSpelling?.(spelling)}
        </TruncatedText>
        <p className="truncate text-caption text-muted-foreground">
          {shownMeaning && renderMeaning ? renderMeaning(shownMeaning) : shownMeaning}
        </p>
      </div>
    </div>
  )
}
