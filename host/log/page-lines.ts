import { log } from './host-log'

/**
 * Keeps what the page says about its faults and its unsent judgments, so that support finds a fault of the
 * page by the id that the learner read. All other console lines of the page stay out of the log.
 */
export function copyPageLine(text: string): void {
  if (text.startsWith('fault-record ')) log.error(text)
  else if (text.includes('[offline-outbox]')) log.info(text)
}
