/*
 * Gives journeys a typed view of the `desktop` object and two helpers that use it from inside the
 * page. `signIn` goes through `request`, which has the page itself make the call, so the answer
 * comes back by the route that the page's own calls take.
 */
import type { Page } from '@playwright/test'

interface ApiAnswer {
  readonly status: number
  readonly headers: Readonly<Record<string, string>>
  readonly body: string
}

/**
 * Only types are declared here: a call fails in the page if nothing has put the object there.
 */
declare global {
  /** What journeys use of the object that the host puts on the page. */
  const desktop: {
    request(request: object): Promise<ApiAnswer>
    refreshSession(): Promise<ApiAnswer>
    getAccessToken(): Promise<string | null>
    clearSession(): Promise<void>
    exportDiagnostics(): Promise<{ readonly status: string }>
    getAppVersion(): Promise<string>
    getHardwareId(): Promise<string>
    getOsSupport(): Promise<{ readonly kind: string }>
    notify(title: string, body: string): Promise<void>
    openNotificationSettings(): Promise<boolean>
    setInstallationId(installationId: string): Promise<void>
    readonly windowControls: {
      perform(action: string): Promise<void>
      subscribeMaximized(listener: (maximized: boolean) => void): () => void
    }
    getClockOffsetSeconds(): Promise<number | null>
    checkForUpdates(): Promise<{ readonly status: string }>
    startDownload(): Promise<{ readonly status: string }>
    onUpdateStatus(listener: (status: { readonly status: string }) => void): () => void
    getUpdateInstallRecovery(): Promise<object>
    onBeforeQuit(handler: () => unknown): () => void
  }
}

/** Sends one API call as the page does. */
export function request(page: Page, method: string, endpoint: string, body?: object): Promise<ApiAnswer> {
  // The body travels as JSON text, and as null when the caller gives none.
  const call = {
    method,
    endpoint,
    body: body ? JSON.stringify(body) : null,
    response_type: 'json',
    app_version: null,
  }
  // Playwright runs this function in the page, where it can't see `call`; the value has to be
  // passed as an argument.
  return page.evaluate((sent) => desktop.request(sent), call)
}

export function signIn(page: Page): Promise<ApiAnswer> {
  const account = { email: 'start@mail.localhost', password: process.env.SEED_PASSWORD ?? 'Learner123' }
  return request(page, 'POST', '/api/v1/user/auth/login', account)
}
