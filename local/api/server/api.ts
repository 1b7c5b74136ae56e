/*
 * Takes one parsed request through the checks that come before an endpoint, runs the endpoint and
 * turns the result into an envelope. The steps run in a fixed order, and the first that throws
 * ends the call: a `Refusal` keeps its own status and code, while other failures become an
 * internal error. Nothing thrown inside the `try` of `answerCall` reaches its caller.
 */
import { authenticate, type SignedIn } from '../accounts/sessions'
import { followProgress } from '../books/plan'
import { invalid, Refusal } from '../data/refusal'
import type { World } from '../data/world'
import { learnerOf, type RawCall, Spoken } from './endpoint'
import { isTooLarge, jsonBody, type Outcome, type WireRequest } from './exchange'
import type { Router } from './router'
import type { SignatureCheck } from './signature'

const UNSIGNED_PATH = '/api/v1/user/identity/support-contact'

/**
 * The scheme must be spelled `Bearer` and be followed by a space; any other header, or none, gives
 * null.
 */
export function bearerToken(request: WireRequest): string | null {
  return /^Bearer (.+)$/.exec(request.headers.authorization ?? '')?.[1] ?? null
}

/**
 * Compares part by part as numbers, not as text: 1.10.0 is not older than 1.9.0, as 10 is above 9.
 * A part that is absent or not a number counts as 0, so 1.3 is older than 1.3.6.
 */
function isOlder(version: string, minimum: string): boolean {
  const parts = version.split('.').map((part) => Number.parseInt(part, 10) || 0)
  for (const [index, wanted] of minimum.split('.').map(Number).entries()) {
    const given = parts[index] ?? 0
    if (given !== wanted) return given < wanted
  }
  return false
}

function failureOutcome(failure: unknown): Outcome {
  if (failure instanceof Refusal) {
    // The optional fields are left out when undefined. A `retryAfter` of 0.2 is sent as 1, and 2.1
    // as 3.
    const { status, code, message, detail, retryAfter } = failure
    return {
      kind: 'envelope',
      status,
      code,
      message,
      data: null,
      ...(detail === undefined ? {} : { detail }),
      ...(retryAfter === undefined ? {} : { retryAfter: Math.max(1, Math.ceil(retryAfter)) }),
    }
  }
  process.stderr.write(`[接口] ${failure instanceof Error ? failure.stack : String(failure)}\n`)
  // The caller learns only the general code, as the stack went to stderr. The second pass takes
  // the branch above, so this recurs once.
  return failureOutcome(new Refusal('INTERNAL_SERVER_ERROR'))
}

interface Answering {
  readonly world: World
  readonly router: Router
  readonly signatures: SignatureCheck
}

export interface CallNotes {
  readonly failItems: number
  readonly noteReplay: () => void
}

function signedInFor(world: World, access: string, token: string | null): SignedIn | null {
  if (access === 'open') return null
  return authenticate(world, token, access === 'even-revoked')
}

/** Carries out one call under `/api/v1/`: version, signature, session, then the rules. */
export function answerCall(answering: Answering, request: WireRequest, notes: CallNotes): Outcome {
  const { world, router, signatures } = answering
  const { settings } = world.server
  try {
    if (request.path !== UNSIGNED_PATH) {
      // Without the header the version counts as 0, which is older than any minimum with a part
      // above zero.
      const version = request.headers['x-app-version'] ?? '0'
      if (settings.min_version !== null && isOlder(version, settings.min_version)) {
        throw new Refusal('APP_VERSION_UNSUPPORTED')
      }
      // Before the signature, which only the whole body could prove.
      if (isTooLarge(request.body.length)) {
        throw invalid([{ loc: ['body'], msg: '提交的内容超过 2 MB', type: 'too_big' }])
      }
      if (settings.check_signature) {
        signatures.check(request, world.clock.machineNow() + settings.wire_offset_ms)
      }
    }
    const match = router.find(request.method, request.path)
    if (!match) throw new Refusal('NOT_FOUND')
    const token = bearerToken(request)
    const call: RawCall = {
      ...notes,
      world,
      token,
      ids: match.ids,
      signedIn: signedInFor(world, match.endpoint.access, token),
      body: readJson(request),
      query: Object.fromEntries(new URLSearchParams(request.query)),
    }
    const answer = match.endpoint.answer(call)
    // Runs after the endpoint, so it sees what the write changed. Calls without a session must be
    // skipped, because `learnerOf` throws for them.
    if (call.signedIn && request.method !== 'GET') followProgress(learnerOf(call))
    const [message, data] = answer instanceof Spoken ? [answer.message, answer.data] : ['', answer]
    return { kind: 'envelope', status: 200, code: 0, message, data }
  } catch (failure) {
    return failureOutcome(failure)
  }
}

function readJson(request: WireRequest): unknown {
  try {
    return jsonBody(request.body)
  } catch {
    throw new Refusal('BAD_REQUEST', { message: '请求内容不是有效的 JSON' })
  }
}
