import { mergeClassNames } from '@/ui/kit/theme/class-names'

interface TitleSlipProps {
  readonly title: string
  /** The book is not out yet: its slip is still to be printed. */
  readonly isBlank: boolean
}

/** Spaces set Chinese apart from digits and Latin letters in a line, but not in a column. */
const CJK_GAP = /(?<=\P{ASCII}) | (?=\P{ASCII})/gu

/** In CSS pixels, like the cover itself: a book does not grow with the text around it. */
const COLUMN = { height: 120, largest: 20, smallest: 11 }

/** Chromium ends the page when it lays out such text in the colours of a contrast theme, unless its colour is inherited. */
const uprightStyle = { textCombineUpright: 'all', forcedColorAdjust: 'preserve-parent-color' } as const

/** The paper slip with the title that Chinese books wear, written from top to bottom. */
export function TitleSlip({ title, isBlank }: TitleSlipProps) {
  // Short numbers stand upright in the column, as one character does.
  const parts = title.replace(CJK_GAP, '').split(/(?<!\d)(\d{1,3})(?!\d)/)
  const cells = parts.reduce((sum, part, index) => sum + (index % 2 === 1 ? 1 : part.length), 0)
  const fontSize = Math.max(COLUMN.smallest, Math.min(COLUMN.largest, COLUMN.height / cells))
  return (
    <span
      className={mergeClassNames(
        'absolute top-[16px] left-[20px] overflow-hidden rounded-xs border border-edge-surface px-[4px] py-[8px] leading-snug font-semibold',
        !isBlank && 'bg-popover',
      )}
      style={{ writingMode: 'vertical-rl', fontSize, maxHeight: COLUMN.height + 18 }}
    >
      {parts.map((part, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a part is known by its place in the title.
        <span key={index} style={index % 2 === 1 ? uprightStyle : undefined}>
          {part}
        </span>
      ))}
    </span>
  )
}
