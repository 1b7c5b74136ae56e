/*
 * Wires the recorder to the host's reporter, report memory and log, once per process, so all
 * callers share them.
 */
import { shouldSendErrorReport } from '@/shared/contracts/failures/report-memory'
import { log } from '../log/host-log'
import { errorReporter } from './error-reporting'
import { createFaultRecorder } from './fault-recorder'

export const recordFault = createFaultRecorder({
  reporter: errorReporter,
  mayReport: (failure) => shouldSendErrorReport(failure),
  writeLine: (line) => log.error(line),
})
