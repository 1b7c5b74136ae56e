/*
 * Draws the button that opens and closes a note, with a tooltip that can name its key. The texts
 * and marks come from `useNoteEntry`, and the clicks go to the control of the surrounding host.
 * `NoteShortcutHint` asks that host whether the key would reach this note.
 */
import { shortcutHint } from '@/shared/contracts/keys/catalog'
import { Button } from '@/ui/kit/buttons/Button'
import { IconWeightSwap } from '@/ui/kit/icons/IconWeightSwap'
import { NoteIcon } from '@/ui/kit/icons/icons'
import { ShortcutChordList } from '@/ui/kit/shortcuts/ShortcutChordList'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { Tooltip, TooltipContent, TooltipTrigger } from '@/ui/kit/tooltips/tooltip'
import { NoteUnsavedDot } from './NoteUnsavedDot'
import { useNoteEntry } from './use-note-entry'

interface NoteEntryButtonProps {
  readonly className?: string
  /**
   * As an icon the button shows no text and is named by its `aria-label` alone.
   */
  readonly variant?: 'icon' | 'labeled'
  readonly tooltipSide?: 'top' | 'bottom'
}

/** Opens and closes the note of the host around it. */
export function NoteEntryButton({ className, variant = 'icon', tooltipSide }: NoteEntryButtonProps) {
  const entry = useNoteEntry()
  // Without an entry there is nothing to open, so the button isn't drawn.
  if (!entry) return null
  const { host, hasNote, localOnly, actionLabel, tooltipLabel, ariaLabel } = entry
  // Decides size, text and the tooltip's default side: above for a labelled button, below for an
  // icon. `tooltipSide` overrides the side.
  const isLabeled = variant === 'labeled'
  return (
    <Tooltip>
      <TooltipTrigger
        render={<Button variant="ghost" size={isLabeled ? 'default' : 'icon'} />}
        aria-haspopup="dialog"
        aria-label={ariaLabel}
        aria-expanded={host.isOpen}
        data-note-entry={host.hostId}
        onClick={host.toggle}
        className={mergeClassNames('relative', className)}
      >
        <IconWeightSwap
          icon={NoteIcon}
          active={hasNote}
          className={hasNote ? undefined : 'text-muted-foreground'}
        />
        {isLabeled && actionLabel}
        {localOnly && <NoteUnsavedDot className="absolute top-1 right-1" />}
      </TooltipTrigger>
      <TooltipContent side={tooltipSide ?? (isLabeled ? 'top' : 'bottom')}>
        <NoteShortcutHint label={tooltipLabel} ownsKeyboard={host.ownsKeyboard} />
      </TooltipContent>
    </Tooltip>
  )
}

interface NoteShortcutHintProps {
  readonly label: string
  readonly ownsKeyboard: () => boolean
}

/** Names the key only while it acts on this note. */
function NoteShortcutHint({ label, ownsKeyboard }: NoteShortcutHintProps) {
  const { chords } = shortcutHint('note.edit')
  // Asked on each render of the tooltip and not stored, because the keyboard may pass to another
  // note meanwhile.
  return ownsKeyboard() ? <ShortcutChordList items={[{ label, chords }]} /> : label
}
