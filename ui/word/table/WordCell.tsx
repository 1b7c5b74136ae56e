/*
 * Draws the spelling of a word, as a button if it can be opened and as plain text if not, with an
 * optional suffix behind it. The layout's wrapsWord and wordFits choose between wrapping, a single
 * full line and a cut text with a tip.
 */
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { LateTip } from '@/ui/kit/tooltips/LateTip'
import { concealableClass } from '@/ui/word/columns/conceal'
import { markupLinkClass } from '@/ui/word/links/link-presentation'
import type { WordTableRowProps } from './table-row'
import type { WordTableRowRecord } from './word-table'

type WordCellProps<Row extends WordTableRowRecord> = Pick<
  WordTableRowProps<Row>,
  'row' | 'wrapsWord' | 'wordFits' | 'opensWord' | 'wordLinkStyle' | 'renderWordSuffix' | 'handlersRef'
>

export function WordCell<Row extends WordTableRowRecord>({
  row,
  wrapsWord,
  wordFits,
  opensWord,
  wordLinkStyle = 'dashed',
  renderWordSuffix,
  handlersRef,
}: WordCellProps<Row>) {
  // Stands outside the truncated element, so a long word is shortened without taking the suffix
  // with it. Of the two, only the suffix carries concealableClass.
  const suffix = renderWordSuffix?.(row)
  // Its round corners would cut off the ends of the underline.
  const cutOff = '-mb-1 truncate pb-1'
  // wrapsWord goes before wordFits. Only when both are false is the text cut, which is the same
  // condition that puts LateTip around it below.
  const look = mergeClassNames(
    markupLinkClass(opensWord ? wordLinkStyle : 'plain'),
    'min-w-0 text-start text-body font-medium',
    wrapsWord ? 'whitespace-normal wrap-anywhere' : wordFits ? 'whitespace-nowrap' : cutOff,
  )
  // Both forms carry data-word-spelling and lang, so code or styles that look for the spelling
  // find it whether or not the word opens.
  const word = opensWord ? (
    <button
      type="button"
      lang="en"
      data-word-spelling=""
      className={mergeClassNames(look, wordLinkStyle === 'dashed' && 'hover:bg-fill-soft')}
      onClick={(event) => {
        // Keeps the click from also reaching handlers on the row around the button.
        event.stopPropagation()
        handlersRef.current.onWordClick?.(row, event.currentTarget)
      }}
    >
      {row.word}
    </button>
  ) : (
    <span lang="en" data-word-spelling="" className={look}>
      {row.word}
    </span>
  )
  return (
    // biome-ignore lint/a11y/useSemanticElements: its row is no real one either.
    <div role="cell" data-column-id="word" className="word-table-dimmable flex min-w-0 items-center gap-1.5">
      {wordFits || wrapsWord ? word : <LateTip text={row.word}>{word}</LateTip>}
      {suffix && <span className={concealableClass}>{suffix}</span>}
    </div>
  )
}
