import type { z } from '@/shared/contracts/content/schema'
import type { SignedIn } from '../accounts/sessions'
import type { Learner } from '../data/learner'
import { type Issue, invalid } from '../data/refusal'
import type { Served } from '../data/served'
import type { World } from '../data/world'
import { checkOpenedFrom } from './opened-from'
import { readBy } from './validation'

interface CallContext {
  readonly world: World
  /** The ids in the path, decoded, in their order. */
  readonly ids: readonly string[]
  readonly token: string | null
  /** So many items of a batch are to fail, by order of a test. */
  readonly failItems: number
  /** Tells the log that the answer was given before. */
  readonly noteReplay: () => void
}

export interface RawCall extends CallContext {
  readonly body: unknown
  readonly query: Readonly<Record<string, string>>
  readonly signedIn: SignedIn | null
}

export interface Call<Body, Query> extends CallContext {
  readonly body: Body
  readonly query: Query
}

export interface Endpoint {
  readonly method: string
  readonly path: string
  /** Whether it takes a session, none, or even one that was revoked. */
  readonly access: 'signed-in' | 'open' | 'even-revoked'
  readonly answer: (call: RawCall) => unknown
}

/** An answer that says something to the learner; in all others `message` is empty. */
export class Spoken {
  constructor(
    readonly message: string,
    readonly data: object,
  ) {}
}

/** The form of an answer that no client reads yet. */
type AnyAnswer = z.ZodType<unknown, object>

interface Shape<B extends z.ZodType, Q extends z.ZodType, A extends z.ZodType> {
  readonly body?: B
  readonly query?: Q
  /** Where a client may say what the word was opened from. */
  readonly openedFrom?: 'query' | 'body'
  /** The form by which clients read the answer. */
  readonly answer?: A
}

function read<B extends z.ZodType, Q extends z.ZodType>(
  shape: Pick<Shape<B, Q, AnyAnswer>, 'body' | 'query' | 'openedFrom'>,
  call: RawCall,
): Call<z.output<B>, z.output<Q>> {
  const issues: Issue[] = []
  const query = shape.query && readBy(shape.query, call.query, 'query', issues)
  const body = shape.body && readBy(shape.body, call.body, 'body', issues)
  if (shape.openedFrom) checkOpenedFrom(call[shape.openedFrom], shape.openedFrom, issues)
  if (issues.length > 0) throw invalid(issues)
  // Without issues each value is what its schema makes of it; where no schema was named the type is unknown.
  return { ...call, body: body as z.output<B>, query: query as z.output<Q> }
}

/** An endpoint for everybody. */
export function openEndpoint<B extends z.ZodType, Q extends z.ZodType, A extends z.ZodType = AnyAnswer>(
  method: string,
  path: string,
  shape: Shape<B, Q, A>,
  run: (call: Call<z.output<B>, z.output<Q>>) => Served<A>,
): Endpoint {
  return { method, path, access: 'open', answer: (call) => run(read(shape, call)) }
}

/** An endpoint for signed-in learners. */
export function endpoint<B extends z.ZodType, Q extends z.ZodType, A extends z.ZodType = AnyAnswer>(
  method: string,
  path: string,
  shape: Shape<B, Q, A>,
  run: (call: Call<z.output<B>, z.output<Q>> & { readonly learner: Learner }) => Served<A>,
): Endpoint {
  return {
    method,
    path,
    access: 'signed-in',
    answer: (call) => run({ ...read(shape, call), learner: learnerOf(call) }),
  }
}

/**
 * A write sent again under its id is answered before anything else of it is looked at; `earlier` finds the answer
 * that it got.
 */
export function answeredOnce(
  usual: Endpoint,
  earlier: (learner: Learner, eventId: string) => object | undefined,
): Endpoint {
  const answer = (call: RawCall) => {
    const { body } = call
    const eventId =
      typeof body === 'object' && body !== null && 'event_id' in body ? String(body.event_id) : ''
    const given = earlier(learnerOf(call), eventId)
    if (!given) return usual.answer(call)
    call.noteReplay()
    return given
  }
  return { ...usual, answer }
}

export function signedInOf(call: RawCall): SignedIn {
  if (!call.signedIn) throw new Error('An endpoint for learners was reached without a session')
  return call.signedIn
}

export function learnerOf(call: RawCall): Learner {
  const { clock, server } = call.world
  return { account: signedInOf(call).account, clock, settings: server.settings }
}
