import { z } from '@/shared/contracts/content/schema'
import { errorDetailObject } from '@/ui/core/failures/error-detail'

const overseasChallenge = z.object({
  challenge_id: z.string().min(1),
  delivery: z.literal('email'),
  masked_email: z.string().min(1),
  expires_in_seconds: z.number(),
  resend_after_seconds: z.number(),
})

/** What the server asks of a sign-in from abroad: a code that it has sent to the account's address. */
export type OverseasLoginChallenge = Readonly<z.infer<typeof overseasChallenge>>

export function readOverseasChallenge(detail: unknown): OverseasLoginChallenge | null {
  return overseasChallenge.safeParse(errorDetailObject(detail)).data ?? null
}
