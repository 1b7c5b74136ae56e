/*
 * Draws the line above the word list in two faces: the word count with a way into selection mode,
 * and the ticked count with select-all and a way out. Both faces stay mounted over each other
 * while ticking is available, and the mode decides which is visible and which is inert. Since the
 * pressed button turns inert with its face, a hook moves the focus to the matching button of the
 * other face.
 */
import { type RefObject, useEffect, useRef } from 'react'
import { formatRatio } from '@/ui/core/phrases/numbers'
import { Button } from '@/ui/kit/buttons/Button'
import { CloseButton } from '@/ui/kit/buttons/CloseButton'
import { AnimatedNumber } from '@/ui/kit/fields/AnimatedNumber'
import { ChecksIcon, SelectAllIcon } from '@/ui/kit/icons/icons'
import { FadePresence } from '@/ui/kit/motion/FadePresence'
import { ShortcutTooltip } from '@/ui/kit/shortcuts/ShortcutTooltip'
import type { RecapSelection } from './use-recap-selection'

interface RecapCountRowProps {
  readonly wordCount: number
  /**
   * With undefined the separating dot goes too, and the count stands alone.
   */
  readonly heading: string | undefined
  readonly selection: RecapSelection
}

/**
 * Both faces take the same grid cell, so one fades over the other and the row doesn't grow while
 * they change.
 */
const faceClass = 'flex min-h-control-sm min-w-0 items-center justify-between gap-2 [grid-area:1/1]'

/** How many words are listed, or how many of them are ticked. */
export function RecapCountRow({ wordCount, heading, selection }: RecapCountRowProps) {
  // The select-all button passes the wanted state, the opposite of allSelected: with 3 of 10
  // ticked it asks for true, with 10 of 10 for false.
  const { isAvailable, isSelecting, enterSelection, exitSelection, selectedIds, allSelected, toggleAll } =
    selection
  const rowRef = useRef<HTMLFieldSetElement>(null)
  const enterRef = useRef<HTMLButtonElement>(null)
  const tickAllRef = useRef<HTMLButtonElement>(null)
  // The target belongs to the face that is coming in: select-all on entering the mode, the enter
  // button on leaving it.
  useFocusOnMode(rowRef, isSelecting, isSelecting ? tickAllRef : enterRef)

  return (
    <fieldset
      ref={rowRef}
      aria-label={isSelecting ? '选择统计' : '列表统计'}
      className="grid text-caption text-muted-foreground"
    >
      <FadePresence tier="fast" visible={!isSelecting} inert={isSelecting} className={faceClass}>
        <span className="truncate tabular-nums">
          <AnimatedNumber value={wordCount} animateOnMount={false} /> 个词{heading && ` · ${heading}`}
        </span>
        {isAvailable && (
          <ShortcutTooltip label="进入选择模式" side="bottom">
            <Button
              ref={enterRef}
              variant="ghost-muted"
              size="icon-sm"
              aria-label="进入选择模式"
              onClick={enterSelection}
            >
              <SelectAllIcon />
            </Button>
          </ShortcutTooltip>
        )}
      </FadePresence>
      {isAvailable && (
        <FadePresence tier="fast" visible={isSelecting} inert={!isSelecting} className={faceClass}>
          <span className="truncate">
            <span className="sr-only">已选 {formatRatio(selectedIds.size, wordCount)}</span>
            <span aria-hidden="true">
              已选 <AnimatedNumber value={selectedIds.size} animateOnMount={false} />
              {' / '}
              <AnimatedNumber value={wordCount} animateOnMount={false} />
            </span>
          </span>
          <span className="flex shrink-0 items-center">
            <ShortcutTooltip
              label={allSelected ? '取消全选' : '全选当前结果'}
              action={allSelected ? undefined : 'list.selectAll'}
              side="bottom"
            >
              <Button
                ref={tickAllRef}
                variant="ghost-muted"
                size="icon-sm"
                aria-label={allSelected ? '取消全选' : '全选当前结果'}
                onClick={() => toggleAll(!allSelected)}
              >
                <ChecksIcon />
              </Button>
            </ShortcutTooltip>
            <ShortcutTooltip label="退出选择模式" action="browse.clear" side="bottom">
              <CloseButton label="退出选择模式" onClick={exitSelection} />
            </ShortcutTooltip>
          </span>
        </FadePresence>
      )}
    </fieldset>
  )
}

/** Keeps the keyboard in the row, whose other face has gone with the button that was pressed. */
function useFocusOnMode(
  rowRef: RefObject<HTMLElement | null>,
  isSelecting: boolean,
  targetRef: RefObject<HTMLElement | null>,
) {
  // Starts out as the mode of the first render, so mounting the row doesn't pull the focus to it.
  const wasSelecting = useRef(isSelecting)
  useEffect(() => {
    // The effect also runs on mount, when nothing has switched; without this check it would take
    // the focus there.
    if (wasSelecting.current === isSelecting) return
    wasSelecting.current = isSelecting
    // Waits a frame before looking at the focus, so that the check sees where it ended up after
    // the switch.
    const frame = requestAnimationFrame(() => {
      const focused = document.activeElement
      // Focus on the body or inside the row counts as lost and is moved on. Focus in a search
      // field outside the row, for example, stays there.
      const isElsewhere = focused && focused !== document.body && !rowRef.current?.contains(focused)
      if (!isElsewhere) targetRef.current?.focus({ preventScroll: true })
    })
    // A quick switch back, or an unmount, drops the focus move that is still waiting.
    return () => cancelAnimationFrame(frame)
  }, [isSelecting, rowRef, targetRef])
}
