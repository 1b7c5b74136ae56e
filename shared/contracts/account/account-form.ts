/** Rules of the forms in which a learner signs up, signs in and changes a password. */
export const EMAIL_MAX_MESSAGE = '邮箱长度不能超过 255 个字符'
export const PASSWORD_MIN_MESSAGE = '密码至少 8 位'
export const PASSWORD_MAX_MESSAGE = '密码最多 128 位'
export const PASSWORD_RULE_MESSAGE = '至少 8 位，包含大写字母、小写字母和数字'

export const VERIFICATION_CODE_PATTERN = /^[0-9]{6}$/
export const DIGITS_PATTERN = /^[0-9]+$/

/** The digits of a pasted code; a text without any stays as it is, so that its rule can refuse it. */
export function digitsOnly(text: string): string {
  return text.replace(/[^0-9]/g, '') || text
}

export const hasUpperCase = (text: string): boolean => /[A-Z]/.test(text)
export const hasLowerCase = (text: string): boolean => /[a-z]/.test(text)
export const hasDigit = (text: string): boolean => /[0-9]/.test(text)

/** Eleven digits, the first of them a 1. */
export const isMobilePhoneNumber = (text: string): boolean => /^1[0-9]{10}$/.test(text)

/** The form in which a nickname is stored, and in which its rules look at it. */
export function normalizeNickname(nickname: string): string {
  return nickname.normalize('NFKC').trim().replace(/\s+/g, ' ')
}

interface NicknameProblem {
  readonly type: 'too_small' | 'too_big' | 'invalid_format'
  readonly message: string
}

export function nicknameProblem(normalized: string): NicknameProblem | null {
  if (normalized.length < 2) return { type: 'too_small', message: '昵称至少 2 个字' }
  if (normalized.length > 20) return { type: 'too_big', message: '昵称最多 20 个字' }
  if (/^[\p{L}\p{M}\p{Nd} _\-·]+$/u.test(normalized)) return null
  return { type: 'invalid_format', message: '昵称只能用文字、数字、空格、下划线、连字符和间隔号' }
}
