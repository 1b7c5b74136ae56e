import { log } from './host-log'

/**
 * Keeps what the page says about its faults and its unsent judgments, so that support finds a fault of the
 * page by the id that the learner read. All other console lines of the page stay out of the log.
 */
export function copyPageLine(text: string): void {
  // One line of the page stays one line of the log: what follows a line break could pass for the host's own.
  const line = text.replace(/[\p{Cc}\u2028\u2029]+/gu, ' ')
  if (line.startsWith('fault-record ')) log.error(line)
  else if (line.includes('[offline-outbox]')) log.info(line)
}
