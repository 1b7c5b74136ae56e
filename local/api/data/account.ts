import { z } from '@/shared/contracts/content/schema'

/** Points in time are kept as milliseconds since 1970. */
export const at = z.number()

const PasswordDigest = z.object({ salt: z.string(), hash: z.string() })
export type PasswordDigest = z.infer<typeof PasswordDigest>

/** Whether the right password opens a session, or what it meets instead. */
export const SIGN_IN_STATES = ['open', 'abroad', 'merged', 'locked', 'banned'] as const

export const Profile = z.object({
  id: z.string(),
  email: z.string(),
  phone: z.string(),
  nickname: z.string(),
  role: z.enum(['admin', 'user']),
  password: PasswordDigest,
  sign_in: z.enum(SIGN_IN_STATES),
  merged_into: z.string().nullable(),
  wrong_passwords: z.number(),
  locked_until: at.nullable(),
})
export type Profile = z.infer<typeof Profile>

export const Account = z.object({
  profile: Profile,
})
export type Account = z.infer<typeof Account>

export function freshAccount(profile: Profile): Account {
  return { profile }
}
