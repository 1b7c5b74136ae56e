import type { SessionWrapupBinding } from '@/ui/session/wrapup/use-session-wrapup'

type OpenRecord = Pick<SessionWrapupBinding<unknown>, 'opening' | 'epoch' | 'advance'>

/**
 * For a session that finds nothing left to study in its record. The words still ahead have gone from the notebook, and
 * without this the record would stay open and offer them again and again.
 */
export function passRecordRest({ opening, epoch, advance }: OpenRecord): void {
  const wordIds = opening?.record.word_ids ?? []
  const lastId = wordIds.at(-1)
  if (lastId !== undefined) advance(wordIds.length, { walkedWordId: lastId, epoch })
}
