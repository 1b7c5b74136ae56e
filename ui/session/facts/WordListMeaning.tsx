/*
 * Shows a word's meaning cut off at the end of one line, marked as Chinese.
 */
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { meaningText } from '@/ui/word/markup/meaning-text'
import { isNonBlankText } from './non-blank-text'

interface WordListMeaningProps {
  readonly meaning: string | null | undefined
  readonly className?: string | undefined
}

/** A meaning on one line; nothing where there is none. */
export function WordListMeaning({ meaning, className }: WordListMeaningProps) {
  // Null, undefined and blank texts stop here, so `meaningText` is only given a text with
  // something in it.
  if (!isNonBlankText(meaning)) return null
  return (
    <span lang="zh-CN" className={mergeClassNames('min-w-0 truncate text-muted-foreground', className)}>
      {meaningText(meaning)}
    </span>
  )
}
