/*
 * Makes salted scrypt digests of passwords and checks a password against one; both sides must
 * share COST, the length of 32 bytes and the salt as hex text, or stored digests stop matching.
 */
import { randomBytes, scryptSync, timingSafeEqual } from 'node:crypto'
import type { PasswordDigest } from './account'

// A sign-in has to stay quick: this takes about two milliseconds.
const COST = { N: 1024, r: 8, p: 1 }

export function digestPassword(password: string): PasswordDigest {
  const salt = randomBytes(16).toString('hex')
  return { salt, hash: scryptSync(password, salt, 32, COST).toString('hex') }
}

export function passwordMatches(password: string, digest: PasswordDigest): boolean {
  const hash = scryptSync(password, digest.salt, 32, COST)
  // timingSafeEqual throws on unequal lengths, so the stored hash has to decode to 32 bytes.
  return timingSafeEqual(hash, Buffer.from(digest.hash, 'hex'))
}
