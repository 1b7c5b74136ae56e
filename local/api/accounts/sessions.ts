/*
 * Opens, checks, renews and ends sign-in sessions. A session holds numbered token pairs, and a
 * token is computed from the session id, the pair's number and the server's secret, so no token
 * text is stored. findToken leads from a token back to its session and pair but does not judge
 * their age; authenticate and refreshSession do that. Refreshing marks the old pair as rotated and
 * adds the next, and the session's own life still counts from its opening.
 */
import { createHmac, randomUUID, timingSafeEqual } from 'node:crypto'
import type { AuthResult } from '@/shared/contracts/account/sign-in'
import type { Account } from '../data/account'
import { DAY, isoTime, MINUTE, SECOND } from '../data/clock'
import { Refusal } from '../data/refusal'
import type { Served } from '../data/served'
import type { Session, TokenPair } from '../data/state'
import type { World } from '../data/world'

const SESSION_LIFE = 14 * DAY
/** How long a rotated refresh token still gets the pair that replaced it: its answer may have been lost. */
const ROTATION_GRACE = MINUTE
/** Ended sessions are remembered this long, so that their tokens learn why they no longer work. */
const SESSION_MEMORY = 30 * DAY

export type AuthAnswer = Served<typeof AuthResult>

type TokenKind = 'access' | 'refresh'

/**
 * The name travels readable in front and the HMAC seals it. The kind is part of the sealed text
 * alone, so an access token fails as a refresh token. The same input gives the same token, which
 * lets a pair be handed out twice.
 */
function tokenOf(secret: string, sessionId: string, generation: number, kind: TokenKind): string {
  const name = `${sessionId}.${generation}`
  const seal = createHmac('sha256', secret).update(`${kind}.${name}`).digest('base64url')
  return `${Buffer.from(name).toString('base64url')}.${seal}`
}

interface KnownToken {
  readonly session: Session
  readonly pair: TokenPair
}

/**
 * Proves that a token is genuine, not that it still works: expired and revoked ones are found too.
 */
function findToken(world: World, token: string, kind: TokenKind): KnownToken | undefined {
  // The name is unproven until the seal is compared below. Malformed tokens fall back to empty
  // parts, whose number 0 matches no pair, as numbering starts at 1.
  const [sessionId = '', generation = ''] = Buffer.from(token.split('.')[0] ?? '', 'base64url')
    .toString()
    .split('.')
  const session = world.server.sessions.find((known) => known.id === sessionId)
  const pair = session?.pairs.find((known) => known.generation === Number(generation))
  if (!session || !pair) return undefined
  const expected = Buffer.from(tokenOf(world.server.token_secret, sessionId, pair.generation, kind))
  const given = Buffer.from(token)
  // timingSafeEqual throws on unequal lengths, so these are compared first.
  return expected.length === given.length && timingSafeEqual(expected, given) ? { session, pair } : undefined
}

function addPair(world: World, session: Session): TokenPair {
  const now = world.clock.machineNow()
  // The newest pair survives the filter below, so numbers go up by one and are not reused.
  const pair = {
    generation: (session.pairs.at(-1)?.generation ?? 0) + 1,
    access_expires_at: now + world.server.settings.access_ttl_seconds * SECOND,
    rotated_at: null,
  }
  // A pair not yet rotated counts as rotated now and stays, whatever its access token's age. A
  // rotated one goes once its access token has expired and the minute of grace is over.
  const isStillOfUse = (old: TokenPair) =>
    old.access_expires_at > now || (old.rotated_at ?? now) + ROTATION_GRACE >= now
  session.pairs = [...session.pairs.filter(isStillOfUse), pair]
  return pair
}

function authResult(world: World, account: Account, session: Session, pair: TokenPair): AuthAnswer {
  const { id, role, nickname, email, phone } = account.profile
  const { token_secret, settings } = world.server
  // expiry_shift_seconds changes just the expiry that the client is told; authenticate goes by the
  // pair's real one.
  return {
    user: { id, role, nickname, email, phone },
    session: {
      access_token_expires_at: isoTime(pair.access_expires_at + settings.expiry_shift_seconds * SECOND),
    },
    tokens: {
      access_token: tokenOf(token_secret, session.id, pair.generation, 'access'),
      refresh_token: tokenOf(token_secret, session.id, pair.generation, 'refresh'),
    },
  }
}

export function openSession(world: World, account: Account): AuthAnswer {
  const now = world.clock.machineNow()
  const session: Session = {
    id: randomUUID(),
    account_id: account.profile.id,
    opened_at: now,
    revoked: false,
    pairs: [],
  }
  const { server } = world
  // Old sessions are cleared out when another is opened. One aged between 14 and 30 days is still
  // found and gets SESSION_EXPIRED instead of UNAUTHORIZED.
  server.sessions = [...server.sessions.filter((old) => old.opened_at + SESSION_MEMORY > now), session]
  return authResult(world, account, session, addPair(world, session))
}

function refuseEnded(world: World, session: Session): void {
  if (session.revoked) throw new Refusal('SESSION_REVOKED')
  if (session.opened_at + SESSION_LIFE <= world.clock.machineNow()) throw new Refusal('SESSION_EXPIRED')
}

export interface SignedIn {
  readonly account: Account
  readonly session: Session
}

/** Who is calling. `evenRevoked` is for the one call by which a client learns that its session was ended. */
export function authenticate(world: World, token: string | null, evenRevoked = false): SignedIn {
  const known = token === null ? undefined : findToken(world, token, 'access')
  const account = known && world.accounts.byId(known.session.account_id)
  if (!known || !account) throw new Refusal('UNAUTHORIZED')
  // evenRevoked lets through revoked sessions only; a session that was not revoked still has its
  // age and its access token checked.
  if (!(evenRevoked && known.session.revoked)) {
    refuseEnded(world, known.session)
    if (known.pair.access_expires_at <= world.clock.machineNow()) throw new Refusal('UNAUTHORIZED')
  }
  return { account, session: known.session }
}

/** Whose token it is, however old, for the log. */
export function accountOfToken(world: World, token: string): Account | undefined {
  const known = findToken(world, token, 'access')
  return known && world.accounts.byId(known.session.account_id)
}

export function refreshSession(world: World, refreshToken: string | undefined): AuthAnswer {
  const known = refreshToken === undefined ? undefined : findToken(world, refreshToken, 'refresh')
  const account = known && world.accounts.byId(known.session.account_id)
  if (!known || !account) throw new Refusal('UNAUTHORIZED')
  const { session, pair } = known
  refuseEnded(world, session)
  const now = world.clock.machineNow()
  // A refresh token sent again gets the same replacement for a minute: rotated at 0 seconds, it
  // works at 40 and is refused at 61. No further pair is added.
  if (pair.rotated_at !== null) {
    const replacement = session.pairs.find((other) => other.generation === pair.generation + 1)
    if (!replacement || pair.rotated_at + ROTATION_GRACE < now) throw new Refusal('UNAUTHORIZED')
    return authResult(world, account, session, replacement)
  }
  pair.rotated_at = now
  return authResult(world, account, session, addPair(world, session))
}

/**
 * An expired access token can still log out, and an unknown one is ignored. The session is removed
 * and not flagged, so its tokens then get UNAUTHORIZED.
 */
export function logOut(world: World, token: string | null): void {
  const known = token === null ? undefined : findToken(world, token, 'access')
  if (!known) return
  world.server.sessions = world.server.sessions.filter((session) => session !== known.session)
}

/** After a change of the password nobody stays signed in, the caller included. */
export function revokeSessions(world: World, accountId: string | null): number {
  // A null accountId chooses the sessions of all accounts.
  const live = world.server.sessions.filter(
    (session) => !session.revoked && (accountId === null || session.account_id === accountId),
  )
  // Flagged and kept, so that their tokens are answered with SESSION_REVOKED.
  for (const session of live) session.revoked = true
  return live.length
}

/** Makes the access tokens of these sessions stale, or the sessions themselves too old. */
export function ageSessions(world: World, accountId: string | null, what: 'access' | 'session'): number {
  const chosen = world.server.sessions.filter(
    (session) => !session.revoked && (accountId === null || session.account_id === accountId),
  )
  // Both limits count as passed when equal to the present moment, so these values take effect at
  // once. Ageing the access tokens leaves refreshing possible.
  for (const session of chosen) {
    if (what === 'session') session.opened_at = world.clock.machineNow() - SESSION_LIFE
    else for (const pair of session.pairs) pair.access_expires_at = world.clock.machineNow()
  }
  return chosen.length
}
