import { getStoredItem, removeStoredItem, setStoredItem } from '@/ui/core/storage/safe-storage'

const KEY = 'password_reset_email'

/** Hands the address whose password was just reset to the sign-in screen. */
export function putPasswordResetEmail(email: string): void {
  setStoredItem('session', KEY, email)
}

export function clearPasswordResetEmail(): void {
  removeStoredItem('session', KEY)
}

/** Can be taken once. */
export function takePasswordResetEmail(): string | null {
  const email = getStoredItem('session', KEY)
  if (email !== null) clearPasswordResetEmail()
  return email
}
