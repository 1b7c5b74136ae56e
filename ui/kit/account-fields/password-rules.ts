/*
 * Reports separately which rules a new password meets, and whether it meets them all.
 */
import { hasDigit, hasLowerCase, hasUpperCase } from '@/shared/contracts/account/account-form'

export interface PasswordRules {
  readonly hasMinLength: boolean
  readonly hasUpperCase: boolean
  readonly hasLowerCase: boolean
  readonly hasNumber: boolean
  readonly isValid: boolean
}

/** What a new password already holds. */
export function checkPasswordRules(password: string): PasswordRules {
  const rules = {
    hasMinLength: password.length >= 8,
    hasUpperCase: hasUpperCase(password),
    hasLowerCase: hasLowerCase(password),
    hasNumber: hasDigit(password),
  }
  // `isValid` is worked out from the four rules before it joins them: `aB1` fails only the length,
  // which is enough to make it false.
  return { ...rules, isValid: Object.values(rules).every(Boolean) }
}
