import { answerObject, z } from '@/shared/contracts/content/schema'

const optionalText = z.string().optional().catch(undefined)

const signedInUser = answerObject({
  id: z.string(),
  role: z.enum(['admin', 'user']).catch('user'),
  nickname: optionalText,
  email: optionalText,
  phone: optionalText,
})

/** What a sign-in and a registration answer. */
export const AuthResult = answerObject({
  user: signedInUser,
  session: answerObject({ access_token_expires_at: z.string() }).nullish().catch(null),
  /** The host keeps them; the refresh token never reaches the page. */
  tokens: answerObject({ access_token: z.string(), refresh_token: z.string().optional() })
    .nullish()
    .catch(null),
})
export type AuthResult = z.infer<typeof AuthResult>

/** A refresh renews the session even when it doesn't say whose it is. */
export const RefreshResult = AuthResult.extend({ user: signedInUser.nullish().catch(null) })

/** What the server asks of a sign-in from abroad: a code that it has sent to the account's address. */
export const OverseasLoginChallenge = answerObject({
  challenge_id: z.string().min(1),
  delivery: z.literal('email'),
  masked_email: z.string().min(1),
  expires_in_seconds: z.number(),
  resend_after_seconds: z.number(),
})
export type OverseasLoginChallenge = z.infer<typeof OverseasLoginChallenge>

/** Whether the server still holds the session. */
export const SessionStatus = answerObject({ is_online: z.boolean(), reason: z.string() })
export type SessionStatus = z.infer<typeof SessionStatus>

/** The server takes this version of the application. */
export const VersionAcceptance = answerObject({ accepted: z.literal(true) })
