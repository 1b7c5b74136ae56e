/*
 * Lays out shortcut hints as centred text that can wrap between entries but not inside one.
 * Widened word spacing turns the plain space after each entry into the gap, and is set back to
 * normal within the entry. The caps are not decorative, since nothing else here announces the
 * keys.
 */
import { Fragment, type ReactNode } from 'react'
import type { ShortcutHint } from '@/shared/contracts/keys/catalog'
import { formatChord } from '@/ui/core/keys/chord-text'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { Kbd } from './Kbd'

interface KbdLegendProps {
  readonly items: readonly ShortcutHint[]
  readonly className?: string
  readonly children?: ReactNode
}

/** What the keys do here: each key before its meaning. */
export function KbdLegend({ items, className, children }: KbdLegendProps) {
  // Without hints the legend still appears if it has children.
  if (items.length === 0 && !children) return null
  return (
    <div
      data-slot="kbd-legend"
      className={mergeClassNames(
        'text-balance text-center text-control-sm text-muted-foreground [word-spacing:0.75em]',
        className,
      )}
    >
      {items.map(({ label, chords }) => {
        // Used twice: joined with the label as the key of the entry, and singly as the key of each
        // cap.
        const keys = chords.map((chord) => formatChord(chord))
        return (
          <Fragment key={`${label} ${keys.join(' ')}`}>
            <span className="inline-flex items-center gap-1 whitespace-nowrap align-middle [word-spacing:normal]">
              {chords.map((chord, index) => (
                <Kbd key={keys[index]} chord={chord} decorative={false} />
              ))}
              {label}
            </span>{' '}
          </Fragment>
        )
      })}
      {children}
    </div>
  )
}
