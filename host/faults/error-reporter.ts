import { redactValue } from '@/shared/contracts/redaction/redact'
import { isRecord } from '@/shared/contracts/values/record'

type ReportingLibrary = typeof import('./reporting-library')

export type ReportTags = Readonly<Record<string, string>>

export type ReportOutcome =
  { readonly report_call: 'called'; readonly report_event_id: string } | { readonly report_call: 'threw' }

/** The setting of a run comes before the one of the build; an empty text stands for no endpoint. */
export function chooseErrorReportingDsn(configured: string | undefined, built: string): string {
  return configured?.trim() || built.trim()
}

/** Takes secrets and personal data out of an event. When that fails, null keeps the event from being sent. */
function redactReportEvent<Event extends { sdkProcessingMetadata?: unknown }>(event: Event): Event | null {
  try {
    // The library's own notes are never sent, and they refer to its internal objects.
    const redacted = redactValue({ ...event, sdkProcessingMetadata: undefined })
    return isRecord(redacted) ? { ...event, ...redacted } : null
  } catch {
    return null
  }
}

/** Sends error reports to the endpoint. Without one nothing is loaded and nothing is ever sent. */
export function createErrorReporter(dsn: string) {
  let starting: Promise<ReportingLibrary> = Promise.reject(new Error('Error reporting has not been started'))
  starting.catch(() => undefined)

  async function start(environment: string): Promise<ReportingLibrary> {
    const library = await import('./reporting-library')
    library.init({
      dsn,
      environment,
      // Only what the host hands over is reported: the library listens to nothing and changes no module.
      defaultIntegrations: false,
      integrations: [library.linkedErrorsIntegration(), library.nodeContextIntegration()],
      enableRuntimeChannelInjection: false,
      includeServerName: false,
      traceLifecycle: 'static',
      beforeSend: redactReportEvent,
      beforeSendTransaction: redactReportEvent,
    })
    return library
  }

  return {
    isEnabled: dsn !== '',

    /** Fails when the library cannot be started; the application runs on without reports. */
    async start(environment: string): Promise<void> {
      if (dsn === '') return
      starting = start(environment)
      await starting
    },

    async reportException(error: unknown, tags: ReportTags): Promise<ReportOutcome> {
      try {
        const { captureException } = await starting
        return { report_call: 'called', report_event_id: captureException(error, { tags }) }
      } catch {
        return { report_call: 'threw' }
      }
    },

    /** Reports with one fingerprint count as one problem. */
    reportWarning(message: string, fingerprint: readonly string[], tags: ReportTags): void {
      starting
        .then(({ captureMessage }) =>
          captureMessage(message, { level: 'warning', fingerprint: [...fingerprint], tags }),
        )
        .catch(() => undefined)
    },

    /** Every later report tells from which installation it comes. */
    tagInstallationId(installationId: string): void {
      starting
        .then(({ getGlobalScope }) => getGlobalScope().setTag('install_id', installationId))
        .catch(() => undefined)
    },
  }
}

export type ErrorReporter = ReturnType<typeof createErrorReporter>
