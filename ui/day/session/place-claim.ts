/** How far the screen says it has come in an attempt before the server has said the same. */
export interface PlaceClaim {
  readonly attemptId: string
  /** Places whose passing was accepted, or waits to be sent. */
  readonly held: number
  /** With the place that is being passed now. */
  readonly asked: number | null
}

type Claim = PlaceClaim | null

export function claimPlace(claim: Claim, attemptId: string | undefined, place: number): Claim {
  if (attemptId === undefined) return null
  const held = claim?.attemptId === attemptId ? claim.held : 0
  return { attemptId, held, asked: place + 1 }
}

export const keepClaim = (claim: Claim): Claim =>
  claim && { ...claim, held: Math.max(claim.held, claim.asked ?? 0), asked: null }

export const releaseClaim = (claim: Claim): Claim => claim && { ...claim, asked: null }

/** Null when nothing is claimed for this attempt. */
export function claimedPosition(claim: Claim, attemptId: string | undefined): number | null {
  return claim?.attemptId === attemptId && claim ? Math.max(claim.held, claim.asked ?? 0) : null
}
