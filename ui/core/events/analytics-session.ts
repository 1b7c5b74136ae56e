import { getStoredItem, removeStoredItem, setStoredItem } from '@/ui/core/storage/safe-storage'

const SESSION_ID_KEY = 'quorvane.analytics.session_id'

function newSessionId(): string {
  const { crypto } = globalThis
  if (typeof crypto?.randomUUID === 'function') return crypto.randomUUID()
  return `anon-${Date.now().toString(36)}-${Math.random().toString(36).slice(2)}`
}

/** Ties together the events from one sign-out to the next. */
export function analyticsSessionId(): string {
  const stored = getStoredItem('local', SESSION_ID_KEY)
  if (stored) return stored
  const id = newSessionId()
  setStoredItem('local', SESSION_ID_KEY, id)
  return id
}

export function forgetAnalyticsSession(): void {
  removeStoredItem('local', SESSION_ID_KEY)
}

/** For the bodies of sign-in and registration, so that the server knows the steps that led there. */
export function withAnalyticsSessionId<Fields extends object>(
  fields: Fields,
): Fields & { readonly analytics_session_id: string } {
  return { ...fields, analytics_session_id: analyticsSessionId() }
}
