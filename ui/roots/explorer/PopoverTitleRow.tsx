/*
 * Fits a title, its phonetic and an optional accessory into one row. The title is sized to the
 * room that `reserve` leaves it. If it overflows even at its smallest size, the phonetic is taken
 * out and the title is fitted again; if that is not enough either, it is truncated and a tooltip
 * tells it in full.
 */
import { type ReactNode, useCallback, useLayoutEffect, useRef, useState } from 'react'
import { useFitText } from '@/ui/kit/page/use-fit-text'
import { useElementResize } from '@/ui/kit/surfaces/use-element-resize'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { Tooltip, TooltipContent, TooltipTrigger } from '@/ui/kit/tooltips/tooltip'
import { wordTitleClass } from '@/ui/word/card/word-title'
import { PhoneticLabel } from '@/ui/word/labels/PhoneticLabel'
import { NoteTitleMark } from '@/ui/word/notes/NoteTitleMark'
import { useNoteHostContext } from '@/ui/word/notes/note-host-context'
import { measureNoteTitleMarkReserve } from '@/ui/word/notes/title-mark-reserve'

interface PopoverTitleRowProps {
  readonly title: string
  readonly phonetic: string
  /** Stands behind the title, and stays. */
  readonly accessory?: ReactNode
}

/** The title as large as its row allows. One that is still too long takes the room of the phonetic. */
export function PopoverTitleRow({ title, phonetic, accessory }: PopoverTitleRowProps) {
  const row = useRef<HTMLDivElement>(null)
  const beside = useRef<HTMLDivElement>(null)
  const hasNote = useNoteHostContext()?.available.showMark
  const [rowWidth, setRowWidth] = useState(0)
  // Holds the width at which the phonetic had no room, not a mere flag. If that was 300, the
  // phonetic stays away while the row is 300 wide, and a resize to 420 gives it another try.
  const [tooNarrow, setTooNarrow] = useState<number | null>(null)
  const showsPhonetic = phonetic !== '' && rowWidth !== tooNarrow

  // Reads only refs and the page, so it can stay the same function for good. With a mark of 20, a
  // neighbour of 60 and a gap of 8 it reserves 88. A `columnGap` of 'normal' parses to NaN and
  // counts as 0.
  const reserve = useCallback(({ container }: { readonly container: Element }) => {
    const mark = measureNoteTitleMarkReserve(container, 'trailing')
    const gap = Number.parseFloat(getComputedStyle(container).columnGap) || 0
    return mark + (beside.current ? beside.current.offsetWidth + gap : 0)
  }, [])
  // The phonetic and the note mark take room from the title without changing its text or the row's
  // width, so both go into `stateKey`.
  const { ref, overflowAtMin, ready } = useFitText({
    text: title,
    containerRef: row,
    reserve,
    stateKey: `${showsPhonetic} ${hasNote}`,
  })
  useElementResize(row, ({ contentRect }) => setRowWidth(contentRect.width))
  // The width is recorded only while the phonetic is shown. Once it is hidden, a title that now
  // fits doesn't clear the record, or the two states would alternate without end.
  useLayoutEffect(() => {
    if (overflowAtMin && showsPhonetic) setTooNarrow(rowWidth)
  }, [overflowAtMin, showsPhonetic, rowWidth])

  return (
    <div ref={row} className="flex min-w-0 flex-1 items-baseline gap-x-2">
      <h2 className={mergeClassNames('flex min-w-0', !ready && 'opacity-0')}>
        <NoteTitleMark>
          <Tooltip disabled={!overflowAtMin}>
            <TooltipTrigger
              ref={ref}
              lang="en"
              tabIndex={overflowAtMin ? 0 : undefined}
              render={<span />}
              className={mergeClassNames(wordTitleClass('popover'), 'min-w-0 truncate')}
            >
              {title}
            </TooltipTrigger>
            <TooltipContent className="wrap-anywhere">{title}</TooltipContent>
          </Tooltip>
        </NoteTitleMark>
      </h2>
      {(showsPhonetic || accessory) && (
        <div ref={beside} className="flex shrink-0 items-baseline gap-x-2">
          {showsPhonetic && <PhoneticLabel value={phonetic} />}
          {accessory}
        </div>
      )}
    </div>
  )
}
