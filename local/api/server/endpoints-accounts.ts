/*
 * Declares two tables of HTTP routes: one for signing in, registering and asking about a session,
 * the other for settings, notifications, client events and review guidance. Each entry ties a
 * method and path to zod schemas for its input and, where one is given, its answer; the handler
 * takes the parsed values and hands them to a function under `../accounts`. Sign-in handlers
 * mostly work on the `world`, as there is no learner to act on yet, while most account handlers
 * receive a `learner` and use its account and clock. Nothing is stored in this module, so any
 * lasting change happens in the called functions.
 */
import { MarkedCount, NotificationPage, UnreadCount } from '@/shared/contracts/account/notifications'
import { ServerSettings, StoredNickname, SupportContact } from '@/shared/contracts/account/settings'
import {
  AuthResult,
  OverseasLoginChallenge,
  RefreshResult,
  type SessionStatus,
  VersionAcceptance,
} from '@/shared/contracts/account/sign-in'
import { z } from '@/shared/contracts/content/schema'
import { EventsReceipt, MAX_EVENTS_IN_BATCH } from '@/shared/contracts/events/client-events'
import { REVIEW_ROUNDS } from '@/shared/contracts/learning/enumerations'
import { FiveStepGuidance } from '@/shared/contracts/learning/guidance'
import { receiveEvents } from '../accounts/client-events'
import { acknowledgeRound, guidance } from '../accounts/guidance'
import { listNotifications, markAllRead, markRead, unreadCount } from '../accounts/notifications'
import {
  RESET_SENT_MESSAGE,
  register,
  requestPasswordReset,
  resetPassword,
  sendRegistrationCode,
} from '../accounts/registration'
import { logOut, refreshSession } from '../accounts/sessions'
import { changeNickname, changePassword, supportContact } from '../accounts/settings'
import { logIn, resendChallenge, solveChallenge } from '../accounts/sign-in'
import { NOTIFICATION_TYPES } from '../data/account'
import type { Served } from '../data/served'
import { type Endpoint, endpoint, openEndpoint, Spoken, signedInOf } from './endpoint'
import { wholeNumber } from './query'

/**
 * No minimum length is set, so an empty email, password or code passes the schema and must be
 * dealt with by the function that receives it.
 */
const text = z.string()

/**
 * Login, registration and a solved challenge share the `AuthResult` schema, so a client can read
 * the three replies in one way. `refresh_token` may be left out and then reaches `refreshSession`
 * as undefined.
 */
export const signInEndpoints: readonly Endpoint[] = [
  openEndpoint(
    'POST',
    '/auth/login',
    { body: z.object({ email: text, password: text }), answer: AuthResult },
    ({ world, body }) => logIn(world, body.email, body.password),
  ),
  openEndpoint(
    'POST',
    '/auth/overseas-challenge',
    { body: z.object({ challenge_id: text, verification_code: text }), answer: AuthResult },
    ({ world, body }) => solveChallenge(world, body.challenge_id, body.verification_code),
  ),
  openEndpoint(
    'POST',
    '/auth/overseas-challenge/resend',
    { body: z.object({ challenge_id: text }), answer: OverseasLoginChallenge },
    ({ world, body }) => resendChallenge(world, body.challenge_id),
  ),
  openEndpoint(
    'POST',
    '/auth/send-code',
    { body: z.object({ email: text, scene: text }) },
    ({ world, body }) => {
      // The return value is dropped, so a failure can reach the client only by being thrown.
      // `scene` is any string here; the schema does not limit it to known values.
      sendRegistrationCode(world, body.email, body.scene)
      return {}
    },
  ),
  openEndpoint(
    'POST',
    '/auth/register',
    {
      body: z.object({
        email: text,
        phone: text,
        nickname: text,
        password: text,
        verification_code: text.default(''),
      }),
      answer: AuthResult,
    },
    ({ world, body }) => register(world, body),
  ),
  openEndpoint('POST', '/auth/request-reset', { body: z.object({ email: text }) }, ({ world, body }) => {
    // The reply is the same fixed message whenever this call returns, whatever came of it. Passing
    // its result on could tell a caller which addresses are registered.
    requestPasswordReset(world, body.email)
    return new Spoken(RESET_SENT_MESSAGE, {})
  }),
  openEndpoint(
    'POST',
    '/auth/reset-password',
    { body: z.object({ email: text, verification_code: text, new_password: text }) },
    ({ world, body }) => {
      // All three arguments are strings, so the compiler will not notice if the code and the new
      // password change places.
      resetPassword(world, body.email, body.verification_code, body.new_password)
      return {}
    },
  ),
  openEndpoint(
    'POST',
    '/auth/refresh',
    { body: z.object({ refresh_token: text.optional() }), answer: RefreshResult },
    ({ world, body }) => refreshSession(world, body.refresh_token),
  ),
  openEndpoint('POST', '/auth/logout', {}, ({ world, token }) => {
    // Works from the token that came with the call and not from a learner, which is why an open
    // endpoint is enough.
    logOut(world, token)
    return {}
  }),
  openEndpoint('GET', '/app-version', { answer: VersionAcceptance }, () => ({ accepted: true as const })),
  {
    method: 'GET',
    path: '/session/status',
    access: 'even-revoked',
    // Written as a plain object to carry its own `access` value: a client whose session has been
    // revoked must still get through to be told so. A revoked session gives `is_online: false`
    // with the reason 'revoked'; otherwise the answer is `true` with 'online'.
    answer: (call): Served<typeof SessionStatus> =>
      signedInOf(call).session.revoked
        ? { is_online: false, reason: 'revoked' }
        : { is_online: true, reason: 'online' },
  },
]

/**
 * Built from the data layer's own list, so a type added there is accepted as a filter without a
 * change here.
 */
const notificationType = z.enum(NOTIFICATION_TYPES)

/**
 * Batches have bounds: 1 to 100 notification ids, and 1 to `MAX_EVENTS_IN_BATCH` events. Events
 * are typed as unknown so that one malformed event does not get the whole batch refused by the
 * schema, though an extra key beside `events` does.
 */
export const accountEndpoints: readonly Endpoint[] = [
  endpoint(
    'PUT',
    '/settings/account/nickname',
    { body: z.object({ nickname: text }), answer: StoredNickname },
    ({ learner, body }) => ({ nickname: changeNickname(learner.account, body.nickname) }),
  ),
  endpoint(
    'PUT',
    '/settings/account/password',
    { body: z.object({ old_password: text, new_password: text }) },
    ({ world, learner, body }) => {
      // The old password goes before the new one; both are strings, so a swap would compile.
      changePassword(world, learner.account, body.old_password, body.new_password)
      return {}
    },
  ),
  endpoint('GET', '/settings/local-migration', { answer: ServerSettings }, ({ learner }) => {
    // Picks the two parts by name, so another field added to `user_set` stays out of the answer
    // until it is listed here.
    const { ui, learning } = learner.account.user_set
    return { user_set: { ui, learning } }
  }),
  openEndpoint('GET', '/identity/support-contact', { answer: SupportContact }, supportContact),
  endpoint(
    'GET',
    '/notifications',
    {
      query: z.object({
        cursor: text.optional(),
        limit: wholeNumber(1, 100).default(50),
        read_status: z.enum(['all', 'unread']).default('all'),
        type: notificationType.optional(),
      }),
      answer: NotificationPage,
    },
    ({ learner, query }) => listNotifications(learner.account, query),
  ),
  endpoint('GET', '/notifications/unread-count', { answer: UnreadCount }, ({ learner }) => ({
    unread_count: unreadCount(learner.account),
  })),
  endpoint('POST', '/notifications/{id}/read', {}, ({ learner, ids: [id = ''] }) => {
    // The time of reading comes from the learner's study clock, as it does for the batch route, so
    // that single and batch reads are stamped on the same scale.
    markRead(learner.account, id, learner.clock.studyNow())
    return {}
  }),
  endpoint(
    'POST',
    '/notifications/batch-read',
    { body: z.object({ notification_ids: z.array(text).min(1).max(100) }), answer: MarkedCount },
    ({ learner, body }) => ({
      count: markAllRead(learner.account, body.notification_ids, learner.clock.studyNow()),
    }),
  ),
  endpoint(
    'POST',
    '/events',
    {
      body: z.strictObject({ events: z.array(z.unknown()).min(1).max(MAX_EVENTS_IN_BATCH) }),
      answer: EventsReceipt,
    },
    ({ learner, body, failItems }) => receiveEvents(learner, body.events, failItems),
  ),
  endpoint('GET', '/guidance/five-step-review', { answer: FiveStepGuidance }, ({ learner }) =>
    guidance(learner.account),
  ),
  endpoint(
    'PUT',
    '/guidance/five-step-review/acknowledge',
    {
      body: z.object({
        round: z.enum(REVIEW_ROUNDS),
        guide_version: z.literal(1),
        suppress_future: z.boolean(),
      }),
      answer: FiveStepGuidance,
    },
    ({ learner, body }) => acknowledgeRound(learner.account, body.round, body.suppress_future),
  ),
]
