/*
 * Shows how often a word has been studied or reviewed as a small badge with the icon of its side,
 * and builds the same text for use elsewhere.
 */
import type { Side } from '@/shared/contracts/learning/enumerations'
import { formatCount } from '@/ui/core/phrases/numbers'
import { Badge } from '@/ui/kit/buttons/Badge'
import { BookOpenIcon, RepeatIcon } from '@/ui/kit/icons/icons'
import { sideDoneLabel } from '@/ui/session/screen/session-words'

/** "已背 ×3": how often the learner has gone through a word. */
export const practiceCountText = (side: Side, count: number) =>
  `${sideDoneLabel(side)} ×${formatCount(count)}`

const sideIcons = { study: BookOpenIcon, review: RepeatIcon }

interface PracticeCountBadgeProps {
  readonly side: Side
  readonly count: number | undefined
}

export function PracticeCountBadge({ side, count = 0 }: PracticeCountBadgeProps) {
  // A missing count has already become 0 by its default, so both draw no badge; a count of 3 ends
  // in "×3".
  if (count === 0) return null
  const Icon = sideIcons[side]
  return (
    <Badge variant="soft">
      <Icon data-icon="inline-start" />
      {practiceCountText(side, count)}
    </Badge>
  )
}
