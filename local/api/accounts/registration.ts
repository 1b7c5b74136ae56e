/*
 * Creates accounts and resets forgotten passwords, both proved by a code sent to the email. Each
 * flow has two calls: the first sends a code for its purpose, the second redeems it. Registering
 * ends with an open session, while a reset ends all sessions of the account and opens none.
 */
import { randomUUID } from 'node:crypto'
import { normalizeNickname, PASSWORD_RULE_MESSAGE } from '@/shared/contracts/account/account-form'
import { freshAccount } from '../data/account'
import { digestPassword } from '../data/passwords'
import { invalid, invalidField, Refusal } from '../data/refusal'
import type { World } from '../data/world'
import { checkEmail, checkPhone, isStrongPassword, nicknameIssue, normalEmail } from './account-fields'
import { redeemCode, refuseWrongCode, sendCode } from './email-codes'
import { type AuthAnswer, openSession, revokeSessions } from './sessions'

export function sendRegistrationCode(world: World, sentEmail: string, scene: string): void {
  if (scene !== 'register') throw new Refusal('INVALID_VERIFICATION_SCENE')
  const email = checkEmail(sentEmail)
  if (world.accounts.byEmail(email)) throw new Refusal('EMAIL_ALREADY_REGISTERED')
  sendCode(world, email, 'register')
}

export interface Registration {
  readonly email: string
  readonly phone: string
  readonly nickname: string
  readonly password: string
  readonly verification_code: string
}

/**
 * The order matters: redeeming uses a right code up and counts a wrong one, so it comes after each
 * check that could still refuse the form. A weak password or a taken phone thus costs no code.
 */
export function register(world: World, form: Registration): AuthAnswer {
  const nickname = normalizeNickname(form.nickname)
  const issue = nicknameIssue(nickname)
  if (issue) throw invalid([issue])
  const email = checkEmail(form.email)
  const phone = checkPhone(form.phone)
  if (!isStrongPassword(form.password)) throw new Refusal('PASSWORD_TOO_WEAK')
  // Refused here, a blank field does not count as one of the five wrong entries.
  if (form.verification_code.trim() === '') throw new Refusal('VERIFICATION_CODE_REQUIRED')
  // Asked again, as the email may have been registered since the code was sent.
  if (world.accounts.byEmail(email)) throw new Refusal('EMAIL_ALREADY_REGISTERED')
  if (world.accounts.phoneIsTaken(phone)) throw new Refusal('PHONE_ALREADY_REGISTERED')
  refuseWrongCode(world, email, 'register', redeemCode(world, email, 'register', form.verification_code))

  const account = freshAccount({
    id: randomUUID(),
    email,
    phone,
    nickname,
    role: 'user',
    password: digestPassword(form.password),
    sign_in: 'open',
    merged_into: null,
    wrong_passwords: 0,
    locked_until: null,
  })
  world.accounts.add(account)
  return openSession(world, account)
}

export const RESET_SENT_MESSAGE = '如果该邮箱已注册，验证码将发送到邮箱'

/** Answers alike for known and unknown addresses, the waiting time included. */
export function requestPasswordReset(world: World, email: string): void {
  // No account is looked up and no format checked, since either refusal would make the answers
  // differ.
  sendCode(world, normalEmail(email), 'reset')
}

export function resetPassword(world: World, sentEmail: string, code: string, newPassword: string): void {
  // Comes before the code is redeemed, so a weak password does not use it up.
  if (!isStrongPassword(newPassword)) throw invalidField('new_password', PASSWORD_RULE_MESSAGE)
  const email = normalEmail(sentEmail)
  const account = world.accounts.byEmail(email)
  // The same refusal as for a wrong code, so it does not tell whether the email is registered.
  if (!account) throw new Refusal('RESET_TOKEN_INVALID')
  const check = redeemCode(world, email, 'reset', code)
  if (check === 'expired') throw new Refusal('RESET_TOKEN_EXPIRED')
  // Covers both 'wrong' and 'locked'.
  if (check !== 'right') throw new Refusal('RESET_TOKEN_INVALID')
  account.profile.password = digestPassword(newPassword)
  revokeSessions(world, account.profile.id)
}
