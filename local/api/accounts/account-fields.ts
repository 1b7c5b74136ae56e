/*
 * Checks the fields of an account form and brings them into the form that is stored. The email and
 * phone checks return the tidied value or throw a Refusal, while the password and nickname checks
 * leave the refusing to their callers.
 */
import {
  hasDigit,
  hasLowerCase,
  hasUpperCase,
  isMobilePhoneNumber,
  nicknameProblem,
} from '@/shared/contracts/account/account-form'
import { type Issue, Refusal } from '../data/refusal'

const MAX_EMAIL_LENGTH = 255

/**
 * Lookups need this same form, or a capital letter would hide an account.
 */
export function normalEmail(email: string): string {
  return email.trim().toLowerCase()
}

export function checkEmail(email: string): string {
  const normal = normalEmail(email)
  // The domain needs no dot: 'a@b' passes.
  if (normal.length > MAX_EMAIL_LENGTH || !/^[^\s@]+@[^\s@]+$/.test(normal)) {
    throw new Refusal('INVALID_EMAIL_FORMAT')
  }
  return normal
}

export function checkPhone(phone: string): string {
  const trimmed = phone.trim()
  if (!isMobilePhoneNumber(trimmed)) throw new Refusal('PHONE_INVALID')
  return trimmed
}

export function isStrongPassword(password: string): boolean {
  const hasLength = password.length >= 8 && password.length <= 128
  return hasLength && hasUpperCase(password) && hasLowerCase(password) && hasDigit(password)
}

export function nicknameIssue(stored: string): Issue | null {
  const problem = nicknameProblem(stored)
  return problem && { loc: ['body', 'nickname'], msg: problem.message, type: problem.type }
}
