import { mergeClassNames } from '@/ui/kit/theme/class-names'

interface TitleSlipProps {
  readonly title: string
  /** The book is not out yet: its slip is still to be printed. */
  readonly isBlank: boolean
}

/** Sets Chinese apart from digits and Latin letters in a line, but not in a column. */
const CJK_GAP = /(?<=\P{ASCII}) | (?=\P{ASCII})/gu

/** Longer titles are set smaller. */
const LONG_TITLE = 7

/** The paper slip with the title that Chinese books wear, written from top to bottom. */
export function TitleSlip({ title, isBlank }: TitleSlipProps) {
  // Short numbers stand upright in the column, as one character does.
  const parts = title.replace(CJK_GAP, '').split(/(?<!\d)(\d{1,3})(?!\d)/)
  const cells = parts.reduce((sum, part, index) => sum + (index % 2 === 1 ? 1 : part.length), 0)
  return (
    <span
      className={mergeClassNames(
        'absolute top-4 left-5 max-h-40 rounded-xs border border-edge-surface px-1 py-2',
        !isBlank && 'bg-popover',
        cells > LONG_TITLE ? 'text-l2' : 'text-l1',
      )}
      style={{ writingMode: 'vertical-rl' }}
    >
      {parts.map((part, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a part is known by its place in the title.
        <span key={index} style={index % 2 === 1 ? { textCombineUpright: 'all' } : undefined}>
          {part}
        </span>
      ))}
    </span>
  )
}
