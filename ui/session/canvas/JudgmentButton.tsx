import type { ReactNode } from 'react'
import type { KeyChord } from '@/shared/contracts/keys/chord'
import type { Judgment } from '@/shared/contracts/learning/enumerations'
import type { JudgmentFeedback } from './judgment-feedback'

interface JudgmentButtonProps {
  readonly value: Judgment
  readonly label?: string | undefined
  readonly size?: 'sm' | 'default' | 'lg'
  readonly chord?: KeyChord | undefined
  /** Keeps the tooltip with the key closed. */
  readonly hintSuppressed?: boolean
  readonly pressed?: boolean | undefined
  readonly disabled?: boolean
  readonly onClick: () => void
  readonly confirmed?: JudgmentFeedback | null
  readonly dimmed?: boolean
}

/** One grade to judge a word by. */
export function JudgmentButton(_: JudgmentButtonProps): ReactNode {
  return 'NOT BUILT'
}
