/*
 * Turns an answer of unknown shape into a user and an expiry, with null for either part that can't
 * be read, so that a malformed answer doesn't throw here.
 */
import { isRecord } from '@/shared/contracts/values/record'
import type { SignedInUser } from './auth-store'

/** What a sign-in, a registration and a refresh answer alike; the host has kept the tokens. */
export interface AuthResult {
  readonly user: SignedInUser | null
  readonly sessionExpiresAt: string | null
}

const textOf = (value: unknown): string | undefined => (typeof value === 'string' ? value : undefined)

function readUser(user: unknown): SignedInUser | null {
  // Only a text id is indispensable: an unknown role counts as 'user', and optional fields that
  // aren't text become undefined.
  if (!isRecord(user) || typeof user.id !== 'string') return null
  return {
    id: user.id,
    role: user.role === 'admin' ? 'admin' : 'user',
    nickname: textOf(user.nickname),
    email: textOf(user.email),
    phone: textOf(user.phone),
  }
}

export function readAuthResult(data: unknown): AuthResult {
  const { user, session } = isRecord(data) ? data : {}
  return {
    user: readUser(user),
    sessionExpiresAt: (isRecord(session) && textOf(session.access_token_expires_at)) || null,
  }
}
