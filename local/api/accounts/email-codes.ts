/*
 * Issues six-digit email codes and checks what is entered against them. Codes are kept apart by
 * email and purpose, and just the latest of each counts, so sending a new one replaces the old.
 * redeemCode changes the stored code and reports a result, which refuseWrongCode can turn into a
 * Refusal.
 */
import { randomInt } from 'node:crypto'
import { DAY, MINUTE, SECOND } from '../data/clock'
import { Refusal } from '../data/refusal'
import type { EmailCode } from '../data/state'
import type { World } from '../data/world'

export const CODE_LIFE = 10 * MINUTE
const RESEND_AFTER = MINUTE
const MAX_WRONG_ENTRIES = 5

export type CodePurpose = EmailCode['purpose']

function latestCode(world: World, email: string, purpose: CodePurpose): EmailCode | undefined {
  // New codes are appended, so the last match is the newest.
  return world.server.codes.findLast((code) => code.email === email && code.purpose === purpose)
}

/** Whole seconds until another code may be sent; 0 when it may be at once. */
export function secondsToNextCode(world: World, email: string, purpose: CodePurpose): number {
  const latest = latestCode(world, email, purpose)
  if (!latest) return 0
  // Rounded up, so that waiting the told time is enough: 20.5 seconds after sending, 39.5 remain
  // and 40 is given.
  return Math.max(0, Math.ceil((latest.sent_at + RESEND_AFTER - world.clock.machineNow()) / SECOND))
}

/** "Sends" a code: to the terminal, for whoever tries it out, and for tests to be read through the control door. */
export function sendCode(world: World, email: string, purpose: CodePurpose): void {
  const wait = secondsToNextCode(world, email, purpose)
  if (wait > 0) {
    throw new Refusal('EMAIL_RATE_LIMITED', { detail: { lock_expires_in: wait }, retryAfter: wait })
  }
  const now = world.clock.machineNow()
  // The upper bound is excluded, so six digits suffice; 42 becomes '000042'.
  const code = String(randomInt(1_000_000)).padStart(6, '0')
  // Codes outlive their ten minutes by far, so that a late entry is told 'expired' and not
  // 'wrong'.
  world.server.codes = [
    ...world.server.codes.filter((old) => old.sent_at + DAY > now),
    { email, purpose, code, sent_at: now, wrong_entries: 0, state: 'live' },
  ]
  process.stdout.write(`[接口] 发给 ${email} 的验证码：${code}\n`)
}

export type CodeCheck = 'right' | 'wrong' | 'expired' | 'locked'

/** Uses the code up when it is right. Five wrong entries make it worthless. */
export function redeemCode(world: World, email: string, purpose: CodePurpose, entered: string): CodeCheck {
  const latest = latestCode(world, email, purpose)
  if (!latest) return 'wrong'
  // Asked before the age, so a locked code stays 'locked' until another is sent.
  if (latest.state === 'void') return 'locked'
  if (latest.state === 'used' || latest.sent_at + CODE_LIFE <= world.clock.machineNow()) return 'expired'
  if (latest.code === entered.trim()) {
    latest.state = 'used'
    return 'right'
  }
  // The fourth wrong entry still gives 'wrong'; the fifth voids the code and gives 'locked' at
  // once.
  latest.wrong_entries += 1
  if (latest.wrong_entries < MAX_WRONG_ENTRIES) return 'wrong'
  latest.state = 'void'
  return 'locked'
}

export function refuseWrongCode(world: World, email: string, purpose: CodePurpose, check: CodeCheck): void {
  if (check === 'wrong') throw new Refusal('VERIFICATION_CODE_INVALID')
  if (check === 'expired') throw new Refusal('VERIFICATION_CODE_EXPIRED')
  if (check === 'locked') {
    // At least 1, since the resend wait may already be over when the code locks.
    const retryAfter = Math.max(1, secondsToNextCode(world, email, purpose))
    throw new Refusal('VERIFICATION_CODE_LOCKED', { retryAfter })
  }
}
