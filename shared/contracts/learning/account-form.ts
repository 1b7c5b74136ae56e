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
