import type { ReactNode } from 'react'
import type { ReviewRound } from '@/shared/contracts/learning/enumerations'

interface ReviewRoundListProps {
  readonly items: readonly {
    readonly round: ReviewRound
    readonly title: string
    readonly detail?: string
    readonly current: boolean
    readonly trailing?: ReactNode
  }[]
}

export function ReviewRoundList(_: ReviewRoundListProps): ReactNode {
  return 'NOT BUILT'
}
