import type { ReactNode } from 'react'
import type { WordCardContext } from '@/ui/word/card/word-card-context'

type Defaulted = 'mode'

type SessionWordCardProps = Omit<WordCardContext, Defaulted> &
  Partial<Pick<WordCardContext, Defaulted>> & { readonly children?: ReactNode }

/** The word card of a study session. */
export function SessionWordCard(_: SessionWordCardProps): ReactNode {
  return 'NOT BUILT'
}
