/** What the API client needs of whoever keeps the session alive. */
export interface SessionAdapter {
  /** True when a fresh access token is in place. */
  refreshToken(reason: 'manual' | 'retry'): Promise<boolean>
  scheduleSessionRefresh(expiresAt: string): void
  cancelScheduledRefresh(): void
  setSessionExpiry(expiresAt: string): void
  /** The server refuses the session for good. */
  onAuthFailure(): Promise<unknown>
  onSessionRevoked(reason: string | null): void
}

let registered: SessionAdapter | null = null

/** Called once, at the start of the page. */
export function registerSessionAdapter(adapter: SessionAdapter): void {
  registered = adapter
}

/** Fails before the registration: a session that nobody renews must not go unnoticed. */
export function sessionAdapter(): SessionAdapter {
  if (registered) return registered
  throw new Error(
    'The session adapter is not registered: register it during page start-up, before the providers are assembled',
  )
}

export async function refreshSessionNow(reason: 'manual' | 'retry' = 'manual'): Promise<boolean> {
  return sessionAdapter().refreshToken(reason)
}
