/*
 * Changes the nickname and password of a signed-in account and gives the support contact. Input is
 * checked in full before the profile is touched, so a refused change leaves it as it was.
 */
import { normalizeNickname, PASSWORD_RULE_MESSAGE } from '@/shared/contracts/account/account-form'
import type { Account } from '../data/account'
import { digestPassword, passwordMatches } from '../data/passwords'
import { invalid, invalidField, Refusal } from '../data/refusal'
import type { World } from '../data/world'
import { isStrongPassword, nicknameIssue } from './account-fields'
import { revokeSessions } from './sessions'

export function changeNickname(account: Account, sent: string): string {
  const nickname = normalizeNickname(sent)
  const issue = nicknameIssue(nickname)
  if (issue) throw invalid([issue])
  account.profile.nickname = nickname
  // The normalized form, which may differ from what was sent.
  return nickname
}

export function changePassword(world: World, account: Account, old: string, wanted: string): void {
  if (!isStrongPassword(wanted)) throw invalidField('new_password', PASSWORD_RULE_MESSAGE)
  if (!passwordMatches(old, account.profile.password)) {
    throw new Refusal('INVALID_CREDENTIALS', { message: '旧密码不正确' })
  }
  // The old password has just been matched with the stored digest, so comparing the two plain
  // texts is enough.
  if (wanted === old) throw invalidField('new_password', '新密码不能和当前密码相同', 'same_as_current')
  account.profile.password = digestPassword(wanted)
  // Ends the caller's session too, so the client has to sign in again.
  revokeSessions(world, account.profile.id)
}

const SUPPORT_PICTURE = '/media/support-qr.png'

export function supportContact() {
  return {
    customer_service_qr_url: SUPPORT_PICTURE,
    enabled: true,
    fallback_message: '客服暂时不在线，请稍后再试',
    updated_at: null,
  }
}
