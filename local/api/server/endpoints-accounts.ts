import { z } from '@/shared/contracts/content/schema'
import {
  RESET_SENT_MESSAGE,
  register,
  requestPasswordReset,
  resetPassword,
  sendRegistrationCode,
} from '../accounts/registration'
import { logOut, refreshSession } from '../accounts/sessions'
import { logIn, resendChallenge, solveChallenge } from '../accounts/sign-in'
import { type Endpoint, openEndpoint, Spoken, signedInOf } from './endpoint'

const text = z.string()

export const signInEndpoints: readonly Endpoint[] = [
  openEndpoint(
    'POST',
    '/auth/login',
    { body: z.object({ email: text, password: text }) },
    ({ world, body }) => logIn(world, body.email, body.password),
  ),
  openEndpoint(
    'POST',
    '/auth/overseas-challenge',
    { body: z.object({ challenge_id: text, verification_code: text }) },
    ({ world, body }) => solveChallenge(world, body.challenge_id, body.verification_code),
  ),
  openEndpoint(
    'POST',
    '/auth/overseas-challenge/resend',
    { body: z.object({ challenge_id: text }) },
    ({ world, body }) => resendChallenge(world, body.challenge_id),
  ),
  openEndpoint(
    'POST',
    '/auth/send-code',
    { body: z.object({ email: text, scene: text }) },
    ({ world, body }) => {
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
    },
    ({ world, body }) => register(world, body),
  ),
  openEndpoint('POST', '/auth/request-reset', { body: z.object({ email: text }) }, ({ world, body }) => {
    requestPasswordReset(world, body.email)
    return new Spoken(RESET_SENT_MESSAGE, {})
  }),
  openEndpoint(
    'POST',
    '/auth/reset-password',
    { body: z.object({ email: text, verification_code: text, new_password: text }) },
    ({ world, body }) => {
      resetPassword(world, body.email, body.verification_code, body.new_password)
      return {}
    },
  ),
  openEndpoint(
    'POST',
    '/auth/refresh',
    { body: z.object({ refresh_token: text.optional() }) },
    ({ world, body }) => refreshSession(world, body.refresh_token),
  ),
  openEndpoint('POST', '/auth/logout', {}, ({ world, token }) => {
    logOut(world, token)
    return {}
  }),
  openEndpoint('GET', '/app-version', {}, () => ({ accepted: true })),
  {
    method: 'GET',
    path: '/session/status',
    access: 'even-revoked',
    answer: (call) =>
      signedInOf(call).session.revoked
        ? { is_online: false, reason: 'revoked' }
        : { is_online: true, reason: 'online' },
  },
]
