/*
 * Shows one badge for each mark of the current word, and nothing if there is no word or no mark.
 * The flags are read for the whole list of the session and the current word is looked up in them,
 * so moving on needs no new list.
 */
import { Badge } from '@/ui/kit/buttons/Badge'
import { LightbulbIcon, PuzzleIcon } from '@/ui/kit/icons/icons'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { markKindLabels } from '@/ui/word/labels/mark-labels'
import { useWordMarkFlags } from './use-word-mark-flags'

interface SessionMarkEyebrowProps {
  /** All words of the session, whose marks are read together. */
  readonly wordIds: readonly string[]
  readonly currentWordId: string | null | undefined
  readonly className?: string
}

/**
 * The order here is the order of the badges.
 */
const MARKS = [
  { kind: 'analysis', Icon: PuzzleIcon },
  { kind: 'mnemonic', Icon: LightbulbIcon },
] as const

/** Which marks the word in front has. */
export function SessionMarkEyebrow({ wordIds, currentWordId, className }: SessionMarkEyebrowProps) {
  // Stands before the early returns because a hook must run in every render.
  const { isSeen, isMarked } = useWordMarkFlags(wordIds)
  if (!currentWordId) return null
  const has = { analysis: isSeen(currentWordId), mnemonic: isMarked(currentWordId) }
  const marks = MARKS.filter(({ kind }) => has[kind])
  if (marks.length === 0) return null
  return (
    <span
      data-slot="session-mark-eyebrow"
      className={mergeClassNames('inline-flex items-center gap-1', className)}
    >
      {marks.map(({ kind, Icon }) => (
        <Badge key={kind} variant="soft" size="sm" data-mark-kind={kind}>
          <Icon filled data-icon="inline-start" />
          {markKindLabels[kind]}
        </Badge>
      ))}
    </span>
  )
}
