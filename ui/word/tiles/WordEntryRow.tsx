import type { ComponentPropsWithRef, ReactNode } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { TruncatedText } from '@/ui/kit/tooltips/TruncatedText'
import { concealableClass, concealProps } from '@/ui/word/columns/conceal'
import { meaningText } from '@/ui/word/markup/meaning-text'

export interface WordEntryRowProps extends Omit<ComponentPropsWithRef<'div'>, 'children'> {
  readonly spelling: string
  readonly meaning: string | null
  readonly showMeaning?: boolean
  /** Follows the spelling. */
  readonly inlineBadge?: ReactNode
  /** Stands before the two lines. */
  readonly leading?: ReactNode
  /** At the row's end, the first one last. It makes room for an overlay there. */
  readonly slots?: { readonly first?: ReactNode; readonly second?: ReactNode } | undefined
  /** Blurs all but the spelling until the row is looked at. */
  readonly conceal?: boolean
  /** Keeps it blurred even then. */
  readonly concealStatic?: boolean
  readonly renderSpelling?: ((spelling: string) => ReactNode) | undefined
  readonly renderMeaning?: ((meaning: string) => ReactNode) | undefined
}

export const wordEntryRowClass = 'word-entry-row flex min-w-0 items-center gap-3'

/** A word with its meaning under it, in as little room as two lines need. */
export function WordEntryRow({
  spelling,
  meaning,
  showMeaning = true,
  inlineBadge,
  leading,
  slots,
  conceal = false,
  concealStatic = false,
  renderSpelling,
  renderMeaning,
  className,
  ...rest
}: WordEntryRowProps) {
  const shownMeaning = meaningText(meaning)
  return (
    <div
      {...rest}
      {...concealProps(conceal, concealStatic)}
      className={mergeClassNames(wordEntryRowClass, className)}
    >
      {leading}
      <div className="min-w-0 flex-1">
        <div className="flex min-w-0 items-center gap-1.5">
          <TruncatedText
            text={spelling}
            lang="en"
            triggerAs="text"
            className="text-body font-medium text-foreground"
          >
            <span data-word-spelling="">{renderSpelling?.(spelling) ?? spelling}</span>
          </TruncatedText>
          {inlineBadge && (
            <span className={mergeClassNames(concealableClass, 'flex shrink-0')}>{inlineBadge}</span>
          )}
        </div>
        {showMeaning && (
          <p className={mergeClassNames(concealableClass, 'truncate text-caption text-muted-foreground')}>
            {shownMeaning && renderMeaning ? renderMeaning(shownMeaning) : shownMeaning}
          </p>
        )}
      </div>
      {(slots?.first || slots?.second) && (
        <div className={mergeClassNames(concealableClass, 'flex shrink-0 items-center gap-2')}>
          {slots.second}
          {slots.first && <div className="word-entry-row-first-slot">{slots.first}</div>}
        </div>
      )}
    </div>
  )
}
