import type { BrowserOptions } from '@sentry/browser'
import { BUILT_REPORTING_DSN } from '@/shared/contracts/failures/reporting-endpoint'
import type { ReportCall } from '@/shared/contracts/redaction/fault-record'
import { redactValue } from '@/shared/contracts/redaction/redact'
import { isRecord } from '@/shared/contracts/values/record'
import { FALLBACK_APP_VERSION, getKnownAppVersion } from '@/ui/core/desktop/app-version'

export interface ReportFacts {
  readonly level?: 'error'
  readonly tags: Record<string, string>
  readonly extra?: Record<string, unknown>
  /** Reports with one fingerprint count as one problem. */
  readonly fingerprint?: string[]
}

/** What the page needs of the error-reporting library. */
export interface ReportingClient {
  captureException(error: unknown, facts: ReportFacts): string | undefined
  captureMessage(message: string, facts: ReportFacts): string | undefined
  setUser(user: { id: string } | null): void
  /** Goes with the next report. */
  addBreadcrumb(crumb: ReportCrumb): void
}

interface ReportCrumb {
  readonly category: string
  readonly message: string
  readonly data: Record<string, unknown>
  readonly level: 'info'
}

export interface ReportOutcome {
  readonly report_call: ReportCall
  readonly report_event_id?: string | undefined
}

type Report = (client: ReportingClient) => string | undefined

let client: ReportingClient | null = null
let userId: string | null = null
let isLoading = false
const waitingReports: Report[] = []

const FILTERED = '[Filtered]'

interface ReportEvent {
  readonly request?: { readonly data?: unknown }
  readonly breadcrumbs?: readonly { readonly category?: string }[]
}

/** The event without what a report must not say; null, and so no report, when that can't be guaranteed. */
export function redactReportEvent<Event extends ReportEvent>(event: Event): Event | null {
  try {
    const { request, breadcrumbs } = event
    const redacted = redactValue({
      ...event,
      ...(typeof request?.data === 'string' && { request: { ...request, data: FILTERED } }),
      ...(breadcrumbs && {
        breadcrumbs: breadcrumbs.map((crumb) =>
          crumb.category === 'console' ? { ...crumb, message: FILTERED, data: undefined } : crumb,
        ),
      }),
    })
    return isRecord(redacted) ? { ...event, ...redacted } : null
  } catch {
    return null
  }
}

/** Only what the fault rules ask for is reported, so the library's own listeners stay off. */
const withoutListeners: BrowserOptions['integrations'] = (integrations) =>
  integrations.filter(({ name }) => name !== 'GlobalHandlers' && name !== 'BrowserSession')

/** Loads the error-reporting library where the build names an endpoint; elsewhere nothing is ever sent. */
export async function startErrorReporting(): Promise<void> {
  if (BUILT_REPORTING_DSN === '') return
  isLoading = true
  try {
    // Named one by one, so that nothing else of the library is packed.
    const { init, captureException, captureMessage, setUser, addBreadcrumb } = await import('@sentry/browser')
    init({
      dsn: BUILT_REPORTING_DSN,
      release: getKnownAppVersion() ?? FALLBACK_APP_VERSION,
      environment: import.meta.env.MODE,
      integrations: withoutListeners,
      beforeSend: redactReportEvent,
    })
    setReportingClient({ captureException, captureMessage, setUser, addBreadcrumb })
  } catch (error) {
    console.warn('[report] 错误上报没有启动', error)
    waitingReports.length = 0
  }
  isLoading = false
}

export function setReportingClient(loaded: ReportingClient | null): void {
  client = loaded
  client?.setUser(userId === null ? null : { id: userId })
  for (const report of waitingReports.splice(0)) callReporter(report)
}

/** Whose reports these are; null while nobody is signed in. */
export function setReportingUser(id: string | null): void {
  userId = id
  client?.setUser(id === null ? null : { id })
}

/** Never disturbs the caller: what became of the report is the answer. */
export function callReporter(report: Report): ReportOutcome {
  if (!client) {
    if (!isLoading) return { report_call: 'no_dsn' }
    waitingReports.push(report)
    return { report_call: 'called' }
  }
  try {
    return { report_call: 'called', report_event_id: report(client) || undefined }
  } catch {
    return { report_call: 'threw' }
  }
}
