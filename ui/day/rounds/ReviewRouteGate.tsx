import type { ReactNode } from 'react'

/** Tells whether the failure says that reviewing is locked; the gate then looks again. */
type OnReviewLocked = (error: unknown) => boolean

interface ReviewRouteGateProps {
  readonly bookId: string
  readonly enabled?: boolean
  readonly children: ReactNode | ((onReviewLocked: OnReviewLocked) => ReactNode)
}

/** Keeps pages of the review side closed while the book has not unlocked it. */
export function ReviewRouteGate({ children }: ReviewRouteGateProps): ReactNode {
  // NOT BUILT
  return typeof children === 'function' ? children(() => false) : children
}
