/*
 * Creates the one error reporter the host shares, with its endpoint fixed when the module loads,
 * and starts it later under the environment's name.
 */
import { BUILT_REPORTING_DSN } from '@/shared/contracts/failures/reporting-endpoint'
import { log } from '../log/host-log'
import { chooseErrorReportingDsn, createErrorReporter } from './error-reporter'

export const errorReporter = createErrorReporter(
  chooseErrorReportingDsn(process.env.QV_ERROR_REPORTING_DSN, BUILT_REPORTING_DSN),
)

/**
 * These can be detached from the reporter because they use its closure and not `this`.
 */
export const { reportWarning, tagInstallationId } = errorReporter

/** Called once, when the host loads; it never fails. */
export async function initErrorReporting(developmentMode: boolean): Promise<void> {
  const environment =
    process.env.QV_ERROR_REPORTING_ENVIRONMENT ||
    process.env.NODE_ENV ||
    (developmentMode ? 'development' : 'production')
  // A failed start is logged and goes no further, so callers need not handle it.
  try {
    await errorReporter.start(environment)
  } catch (failure) {
    const reason = failure instanceof Error ? failure.message : String(failure)
    log.warn('[error-reporting] 错误上报没有启动，应用继续运行，本次运行的主进程崩溃不会上报', reason)
  }
}
