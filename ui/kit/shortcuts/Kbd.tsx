/*
 * Draws one key cap for a single chord or for a run of chords. The text comes from
 * `formatChordRun`; for a run of several it is hidden from assistive technology, which gets the
 * description from `describeChordRun` instead. By default the whole cap is hidden from it.
 */
import type { KeyChord, KeyPlatform } from '@/shared/contracts/keys/chord'
import { describeChordRun, formatChordRun } from '@/ui/core/keys/chord-text'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

export interface KbdProps {
  readonly chord?: KeyChord
  /** Consecutive digits on one cap, shown as 1–3. */
  readonly run?: readonly KeyChord[]
  readonly platform?: KeyPlatform
  /** A decorative cap only repeats what the control beside it announces. */
  readonly decorative?: boolean
  readonly className?: string
}

export function Kbd({ chord, run, platform, decorative = true, className }: KbdProps) {
  // `run` wins when both are given, and with neither the list is empty.
  const chords = run ?? (chord ? [chord] : [])
  // One character fits the square minimum size, while longer text, such as 1–3, gets padding at
  // the sides.
  const text = formatChordRun(chords, platform)
  return (
    <kbd
      data-slot="kbd"
      aria-hidden={decorative || undefined}
      className={mergeClassNames(
        'inline-flex h-[var(--text-control-sm--line-height)] min-w-[var(--text-control-sm--line-height)] shrink-0 items-center justify-center rounded-xs border border-input bg-muted font-sans text-control-sm text-muted-foreground leading-none',
        'in-data-[slot=tooltip-content]:border-popover-foreground/30 in-data-[slot=tooltip-content]:bg-popover-foreground/15 in-data-[slot=tooltip-content]:text-popover-foreground/80',
        text.length > 1 && 'px-1',
        decorative && 'pointer-events-none',
        className,
      )}
    >
      {chords.length > 1 ? (
        <>
          <span aria-hidden="true">{text}</span>
          <span className="sr-only">{describeChordRun(chords, platform)}</span>
        </>
      ) : (
        text
      )}
    </kbd>
  )
}
