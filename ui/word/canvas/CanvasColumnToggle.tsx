/*
 * Draws the icon button that hides or shows one side column and hands the wish to `onToggle`,
 * keeping no state of its own. What the column holds decides the words, while the side decides the
 * shortcut and which way the icon faces, so either content may stand on either side.
 */
import { catalogChords } from '@/shared/contracts/keys/catalog'
import { Button } from '@/ui/kit/buttons/Button'
import type { WingSide } from '@/ui/kit/columns/triptych-layout'
import { SidebarIcon } from '@/ui/kit/icons/icons'
import { ShortcutTooltip } from '@/ui/kit/shortcuts/ShortcutTooltip'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { CanvasContent } from './canvas-columns'

const contentNames: Readonly<Record<CanvasContent, string>> = { root: '词根栏', sentence: '长难句栏' }

const actions = { left: 'session.toggleLeftColumn', right: 'session.toggleRightColumn' } as const

interface CanvasColumnToggleProps {
  readonly side: WingSide
  readonly content: CanvasContent
  readonly intent: 'show' | 'hide'
  readonly onToggle: (content: CanvasContent, show: boolean) => void
}

/** Hides a column of the word card, or brings it back. */
export function CanvasColumnToggle({ side, content, intent, onToggle }: CanvasColumnToggleProps) {
  // With 'hide' and 'root' this gives 隐藏词根栏. The button shows only an icon, so the same text
  // serves as its tooltip and as its accessible name.
  const label = `${intent === 'show' ? '显示' : '隐藏'}${contentNames[content]}`
  return (
    <ShortcutTooltip label={label} chords={catalogChords(actions[side])}>
      <Button
        variant="ghost"
        size="icon"
        aria-label={label}
        className={mergeClassNames(
          'text-muted-foreground',
          // At the end of a title row, where glyphs line up with the panel's text.
          intent === 'hide' && '-me-[calc((var(--spacing-control-md)-var(--spacing-icon-md))/2)]',
        )}
        onClick={() => onToggle(content, intent === 'show')}
      >
        <SidebarIcon className={side === 'right' ? '-scale-x-100' : undefined} />
      </Button>
    </ShortcutTooltip>
  )
}
