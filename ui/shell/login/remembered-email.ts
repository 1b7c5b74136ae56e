import { getStoredItem, removeStoredItem, setStoredItem } from '@/ui/core/storage/safe-storage'

const KEY = 'remembered_email'

/** The address that the last sign-in on this computer was tried with, unless the learner wanted it forgotten. */
export function getRememberedEmail(): string | null {
  return getStoredItem('local', KEY)
}

export function rememberEmail(email: string | null): void {
  if (email === null) removeStoredItem('local', KEY)
  else setStoredItem('local', KEY, email)
}
