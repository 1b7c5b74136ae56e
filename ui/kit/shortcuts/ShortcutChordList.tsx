import type { ShortcutHint } from '@/shared/contracts/keys/catalog'
import { formatChord } from '@/ui/core/keys/chord-text'
import { Kbd } from './Kbd'

interface ShortcutChordListProps {
  /** Each with a label of its own. */
  readonly items: readonly ShortcutHint[]
}

/** Names with their keys behind them, in one line. */
export function ShortcutChordList({ items }: ShortcutChordListProps) {
  return (
    <span data-slot="shortcut-chord-list" className="inline-flex items-center gap-1.5">
      {items.map(({ label, chords }, index) => (
        <span key={label} className="inline-flex items-center gap-1.5">
          {index > 0 && <span aria-hidden="true">·</span>}
          <span>{label}</span>
          {chords.map((chord) => (
            <Kbd key={formatChord(chord)} chord={chord} />
          ))}
        </span>
      ))}
    </span>
  )
}
