import { hasDigit, hasLowerCase, hasUpperCase } from '@/shared/contracts/learning/account-form'
import { type Issue, Refusal } from '../data/refusal'

const MAX_EMAIL_LENGTH = 255

export function normalEmail(email: string): string {
  return email.trim().toLowerCase()
}

export function checkEmail(email: string): string {
  const normal = normalEmail(email)
  if (normal.length > MAX_EMAIL_LENGTH || !/^[^\s@]+@[^\s@]+$/.test(normal)) {
    throw new Refusal('INVALID_EMAIL_FORMAT')
  }
  return normal
}

export function checkPhone(phone: string): string {
  const trimmed = phone.trim()
  if (!/^1\d{10}$/.test(trimmed)) throw new Refusal('PHONE_INVALID')
  return trimmed
}

export function isStrongPassword(password: string): boolean {
  const hasLength = password.length >= 8 && password.length <= 128
  return hasLength && hasUpperCase(password) && hasLowerCase(password) && hasDigit(password)
}

/** The form in which a nickname is stored. */
export function storedNickname(nickname: string): string {
  return nickname.normalize('NFKC').trim().replace(/\s+/g, ' ')
}

export function nicknameIssue(stored: string): Issue | null {
  const loc = ['body', 'nickname']
  if (stored.length < 2) return { loc, msg: '昵称至少 2 个字', type: 'too_small' }
  if (stored.length > 20) return { loc, msg: '昵称最多 20 个字', type: 'too_big' }
  if (/^[\p{L}\p{M}\p{Nd} _\-·]+$/u.test(stored)) return null
  return { loc, msg: '昵称只能包含文字、数字、空格、下划线、连字符和间隔号', type: 'invalid_format' }
}
