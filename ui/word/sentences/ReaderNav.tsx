/*
 * Draws the footer of the reader: a dot for each explanation and two buttons that step back and
 * forth. It holds no selection of its own; presses go to the caller through onJump and onStep, and
 * the new `visible`, `hasPrevious` and `hasNext` come back as props. What it does keep is whether
 * a step was just pressed, so that keyboard focus survives when the pressed button disappears.
 */
import { type CSSProperties, useLayoutEffect, useRef } from 'react'
import { Button } from '@/ui/kit/buttons/Button'
import { ChevronLeftIcon, ChevronRightIcon } from '@/ui/kit/icons/icons'
import { ShortcutTooltip } from '@/ui/kit/shortcuts/ShortcutTooltip'
import { Tooltip, TooltipContent, TooltipTrigger } from '@/ui/kit/tooltips/tooltip'
import { entryLabel, type ReaderEntry } from './reader-entries'
import type { ReaderStep } from './reader-view'

interface ReaderNavProps {
  readonly entries: readonly ReaderEntry[]
  /**
   * Several ids may be visible together, and then several dots are marked as current.
   */
  readonly visible: readonly number[]
  readonly hasPrevious: boolean
  readonly hasNext: boolean
  /**
   * Takes the id, which is one less than the number read out: the dot announced as 3 calls
   * onJump(2).
   */
  readonly onJump: (id: number) => void
  readonly onStep: (step: ReaderStep) => void
  /** The reader's own lengths, which don't reach a footer outside of it. */
  readonly style: CSSProperties
}

export function ReaderNav({ entries, visible, hasPrevious, hasNext, onJump, onStep, style }: ReaderNavProps) {
  const stepsRef = useRef<HTMLDivElement>(null)
  // A ref and not state, since setting it must not cause a render of its own.
  const isStepping = useRef(false)

  // The button that led to the first or last entry is gone by now: the focus goes to the other one.
  useLayoutEffect(() => {
    // Removing a focused button leaves the focus on the body. Both conditions are needed: without
    // the first, any render while nothing has focus would pull it here. After a step to the last
    // entry the next button is gone, so the query finds the previous one.
    if (isStepping.current && document.activeElement === document.body) {
      stepsRef.current?.querySelector('button')?.focus()
    }
    // The effect has no dependency list and runs after every commit, so the mark lasts for one
    // commit and can't move the focus later on.
    isStepping.current = false
  })

  // Called as a plain function. Used as a component it would be a new type on every render, and
  // React would remount the button and lose its focus.
  const stepButton = (step: ReaderStep, isOffered: boolean) => {
    // A blank of the button's size holds the place, so the other button doesn't slide under the
    // pointer.
    if (!isOffered) return <span aria-hidden="true" className="size-control-sm" />
    const label = step === 1 ? '下一条' : '上一条'
    return (
      <ShortcutTooltip
        label={label}
        action="session.sentence"
        chordKey={step === 1 ? 'ArrowRight' : 'ArrowLeft'}
      >
        <Button
          type="button"
          variant="ghost-muted"
          size="icon-sm"
          aria-label={label}
          data-aside-edge={step === 1 ? 'end' : undefined}
          onClick={() => {
            isStepping.current = true
            onStep(step)
          }}
        >
          {step === 1 ? <ChevronRightIcon /> : <ChevronLeftIcon />}
        </Button>
      </ShortcutTooltip>
    )
  }

  return (
    <div data-slot="reader-nav" className="flex w-full min-w-0 items-center gap-2" style={style}>
      {/* biome-ignore lint/a11y/useSemanticElements: no field set: it holds no fields */}
      <div
        role="group"
        aria-label={`共 ${entries.length} 条讲解`}
        className="flex min-w-0 flex-1 flex-wrap items-center gap-x-(--reader-dot-gap)"
      >
        {entries.map(({ id }) => (
          <EntryDot
            key={id}
            number={id + 1}
            label={entryLabel(entries, id)}
            isCurrent={visible.includes(id)}
            onPress={() => onJump(id)}
          />
        ))}
      </div>
      <div ref={stepsRef} className="flex shrink-0 items-center gap-1">
        {stepButton(-1, hasPrevious)}
        {stepButton(1, hasNext)}
      </div>
    </div>
  )
}

interface EntryDotProps {
  /**
   * Counts from 1, whereas entry ids count from 0.
   */
  readonly number: number
  readonly label: string
  readonly isCurrent: boolean
  readonly onPress: () => void
}

/** A small dot that is easy to hit: its button reaches halfway to the next one. */
function EntryDot({ number, label, isCurrent, onPress }: EntryDotProps) {
  return (
    <Tooltip>
      <TooltipTrigger
        render={<button type="button" />}
        aria-label={`第 ${number} 条：${label}`}
        aria-current={isCurrent ? 'true' : undefined}
        onClick={onPress}
        className="group/dot relative flex h-control-xs w-(--reader-dot-slot) items-center justify-center rounded-xs outline-none before:absolute before:inset-y-0 before:-inset-x-[calc(var(--reader-dot-gap)/2)] focus-visible:ring-2 focus-visible:ring-ring"
      >
        <span className="size-(--reader-dot) rounded-full bg-foreground/25 transition-[width,height,background-color] motion-fade group-hover/dot:size-(--reader-dot-slot) group-hover/dot:bg-foreground/50 group-aria-current/dot:size-(--reader-dot-slot) group-aria-current/dot:bg-primary" />
      </TooltipTrigger>
      <TooltipContent>{label}</TooltipContent>
    </Tooltip>
  )
}
