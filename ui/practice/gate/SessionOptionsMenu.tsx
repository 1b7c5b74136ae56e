/*
 * Draws a dropdown from plain props: first the counts of the revealed word, then the total due and
 * a checkbox. What there is to show is worked out before anything is drawn, so the trigger goes
 * away too when the menu would open empty. Whether done words are hidden is not kept here: the
 * checkbox shows `hideDone` and hands a change to `onHideDoneChange`.
 */
import type { PracticeWord } from '@/shared/contracts/learning/practice'
import { formatCount } from '@/ui/core/phrases/numbers'
import { Button } from '@/ui/kit/buttons/Button'
import { SlidersIcon } from '@/ui/kit/icons/icons'
import {
  DropdownMenu,
  DropdownMenuCheckboxItem,
  DropdownMenuContent,
  DropdownMenuLabel,
  DropdownMenuSeparator,
  DropdownMenuTrigger,
} from '@/ui/kit/popups/dropdown-menu'
import type { PracticeMode } from '@/ui/session/kinds/session-kinds'
import { useMenuFocusReturn } from '@/ui/session/plans/use-menu-focus-return'
import { practiceCountText } from './PracticeCountBadge'

interface SessionOptionsMenuProps {
  readonly mode: PracticeMode
  readonly hideDone: boolean
  /**
   * False leaves the checkbox out altogether; it is not shown disabled.
   */
  readonly canUseHideDone: boolean
  readonly fsrsTotalDue: number | null
  readonly onHideDoneChange: (hideDone: boolean) => void
  /** How often the word in front was gone through; null before it is revealed. */
  readonly revealedStats: Pick<PracticeWord, 'memorized_count' | 'reviewed_count'> | null
}

/** What else there is to know and to set in a session of practice. */
export function SessionOptionsMenu(props: SessionOptionsMenuProps) {
  const { mode, hideDone, canUseHideDone, fsrsTotalDue, onHideDoneChange, revealedStats } = props
  // Both halves come from one call and belong together: one sits on the trigger's click, the other
  // on the content.
  const { captureOnTrigger, finalFocus } = useMenuFocusReturn()
  const counts = [
    { side: 'study', count: revealedStats?.memorized_count ?? 0 },
    { side: 'review', count: revealedStats?.reviewed_count ?? 0 },
  ] as const
  // With 3 memorized and 0 reviewed only the study line stays; before the reveal both are 0, so
  // neither is shown.
  const shownCounts = counts.filter(({ count }) => count > 0)
  const totalDue = mode === 'fsrs' ? fsrsTotalDue : null
  // Compared with null because a total of 0 in fsrs mode is still worth its line.
  const hasMore = totalDue !== null || canUseHideDone
  if (shownCounts.length === 0 && !hasMore) return null
  return (
    <DropdownMenu>
      <DropdownMenuTrigger
        render={
          <Button variant="ghost-muted" size="icon-sm" aria-label="会话选项" onClick={captureOnTrigger}>
            <SlidersIcon />
          </Button>
        }
      />
      <DropdownMenuContent align="end" finalFocus={finalFocus}>
        {shownCounts.map(({ side, count }) => (
          <DropdownMenuLabel key={side}>{practiceCountText(side, count)}</DropdownMenuLabel>
        ))}
        {shownCounts.length > 0 && hasMore && <DropdownMenuSeparator />}
        {totalDue !== null && (
          <DropdownMenuLabel>{`今日待复习 ${formatCount(totalDue)} 个词`}</DropdownMenuLabel>
        )}
        {canUseHideDone && (
          <DropdownMenuCheckboxItem checked={hideDone} onCheckedChange={onHideDoneChange}>
            隐藏已做
          </DropdownMenuCheckboxItem>
        )}
      </DropdownMenuContent>
    </DropdownMenu>
  )
}
