/*
 * Signs accounts in by password, with a mailed code as a second step for those marked 'abroad'.
 * logIn opens a session or throws; for 'abroad' the Refusal carries a challenge, which
 * solveChallenge or resendChallenge then takes by its id. The challenge records whose sign-in is
 * pending, while the code itself is kept by email and purpose.
 */
import { randomUUID } from 'node:crypto'
import type { OverseasLoginChallenge } from '@/shared/contracts/account/sign-in'
import type { Account } from '../data/account'
import { SECOND } from '../data/clock'
import { passwordMatches } from '../data/passwords'
import { Refusal } from '../data/refusal'
import type { Served } from '../data/served'
import type { World } from '../data/world'
import { normalEmail } from './account-fields'
import { CODE_LIFE, redeemCode, refuseWrongCode, secondsToNextCode, sendCode } from './email-codes'
import { type AuthAnswer, openSession } from './sessions'

const MAX_WRONG_PASSWORDS = 5

type Challenge = Served<typeof OverseasLoginChallenge>

/**
 * Throws while a lock runs. A lock that is over is cleared together with the count, so the account
 * has five tries again.
 */
function refuseLocked(world: World, { profile }: Account): void {
  const now = world.clock.machineNow()
  if (profile.locked_until !== null && profile.locked_until > now) {
    const seconds = Math.ceil((profile.locked_until - now) / SECOND)
    throw new Refusal('ACCOUNT_LOCKED', { detail: { lock_expires_in: seconds }, retryAfter: seconds })
  }
  if (profile.locked_until !== null) {
    profile.locked_until = null
    profile.wrong_passwords = 0
  }
}

/**
 * Throws by itself when the fifth wrong password sets a running lock, so that try already gets
 * ACCOUNT_LOCKED; otherwise it returns and logIn refuses.
 */
function countWrongPassword(world: World, account: Account): void {
  const { profile } = account
  profile.wrong_passwords += 1
  if (profile.wrong_passwords < MAX_WRONG_PASSWORDS) return
  profile.locked_until = world.clock.machineNow() + world.server.settings.lock_seconds * SECOND
  refuseLocked(world, account)
}

export function logIn(world: World, email: string, password: string): AuthAnswer {
  const account = world.accounts.byEmail(normalEmail(email))
  // The same refusal as for a wrong password.
  if (!account) throw new Refusal('INVALID_CREDENTIALS')
  // Comes before the password check: during a lock even the right password is refused and no try
  // is counted.
  refuseLocked(world, account)
  if (!passwordMatches(password, account.profile.password)) {
    countWrongPassword(world, account)
    throw new Refusal('INVALID_CREDENTIALS')
  }
  account.profile.wrong_passwords = 0

  // Reached with the right password only, so the state of an account is not shown to others.
  // 'locked' here is a standing state, apart from the timed locked_until.
  switch (account.profile.sign_in) {
    case 'open':
      return openSession(world, account)
    case 'locked':
      throw new Refusal('ACCOUNT_LOCKED', { message: '账号已锁定，请联系客服' })
    case 'banned':
      throw new Refusal('PLATFORM_BAN')
    case 'merged':
      throw mergedInto(world.accounts.byId(account.profile.merged_into ?? ''))
    case 'abroad':
      throw new Refusal('OVERSEAS_LOGIN_CHALLENGE_REQUIRED', { detail: openChallenge(world, account) })
  }
}

function mergedInto(survivor: Account | undefined): Refusal {
  // A survivor that cannot be found leaves both fields empty.
  const { email = '', nickname = '' } = survivor?.profile ?? {}
  return new Refusal('ACCOUNT_MERGED', {
    detail: { survivor: { email, nickname }, survivor_display_name: nickname },
  })
}

/** Signing in again while a code is still fresh goes on with it: no second mail, no refusal. */
function openChallenge(world: World, account: Account): Challenge {
  const { email, id } = account.profile
  const pending = world.server.challenges.findLast(
    (challenge) => challenge.account_id === id && !challenge.void,
  )
  // Fresh means that the resend wait still runs. Signing in again after 20 seconds returns the
  // same challenge with 40 seconds to wait; after a minute a new code is sent.
  if (pending && secondsToNextCode(world, email, 'challenge') > 0) {
    return describeChallenge(world, account, pending.id, pending.sent_at)
  }
  return newChallenge(world, account)
}

function newChallenge(world: World, account: Account): Challenge {
  // Comes first because it throws during the resend wait, which leaves the existing challenge in
  // place.
  sendCode(world, account.profile.email, 'challenge')
  const now = world.clock.machineNow()
  const challenge = { id: randomUUID(), account_id: account.profile.id, sent_at: now, void: false }
  // Drops the account's earlier challenges, so their ids stop working, and also those of others
  // whose code has run out.
  const others = world.server.challenges.filter(
    (old) => old.account_id !== account.profile.id && old.sent_at + CODE_LIFE > now,
  )
  world.server.challenges = [...others, challenge]
  return describeChallenge(world, account, challenge.id, now)
}

function describeChallenge(world: World, { profile }: Account, id: string, sentAt: number): Challenge {
  const [name = '', domain = ''] = profile.email.split('@')
  // Right after sending this gives 600 seconds to expiry and 60 to resending. A name part 'anna'
  // is shown as 'a***'.
  return {
    challenge_id: id,
    delivery: 'email',
    masked_email: `${name.slice(0, 1)}***@${domain}`,
    expires_in_seconds: Math.ceil((sentAt + CODE_LIFE - world.clock.machineNow()) / SECOND),
    resend_after_seconds: secondsToNextCode(world, profile.email, 'challenge'),
  }
}

/**
 * Does not look at the challenge's age; redeemCode judges that of the code.
 */
function accountOfChallenge(world: World, challengeId: string): Account {
  const challenge = world.server.challenges.find((known) => known.id === challengeId && !known.void)
  const account = challenge && world.accounts.byId(challenge.account_id)
  if (!account) throw new Refusal('VERIFICATION_CODE_EXPIRED')
  return account
}

export function solveChallenge(world: World, challengeId: string, code: string): AuthAnswer {
  const account = accountOfChallenge(world, challengeId)
  const { email } = account.profile
  // Throws unless the code is right, so after a wrong one the challenge remains for another try.
  refuseWrongCode(world, email, 'challenge', redeemCode(world, email, 'challenge', code))
  world.server.challenges = world.server.challenges.filter((known) => known.id !== challengeId)
  return openSession(world, account)
}

/**
 * The answer has a new challenge id, which the client must use from then on.
 */
export function resendChallenge(world: World, challengeId: string): Challenge {
  return newChallenge(world, accountOfChallenge(world, challengeId))
}
