import { OverseasLoginChallenge } from '@/shared/contracts/account/sign-in'
import { errorDetailObject } from '@/ui/core/failures/error-detail'

/** A sign-in from abroad is refused with the challenge as its detail. */
export function readOverseasChallenge(detail: unknown): OverseasLoginChallenge | null {
  return OverseasLoginChallenge.safeParse(errorDetailObject(detail)).data ?? null
}
