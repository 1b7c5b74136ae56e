/*
 * Holds unconfirmed judgments as plain data, in one bucket for each list, and turns them into text
 * and back. The functions change nothing in place: they return new buckets, or the same object
 * when there is nothing to do. Reading sends each stored bucket through StoredBucket and then
 * withItems, so that old and current keys of one list end up in one bucket.
 */
import { z } from '@/shared/contracts/content/schema'
import { JUDGMENT_LIST_SOURCES, JUDGMENTS } from '@/shared/contracts/learning/enumerations'
import type { ListJudgmentItem } from '@/shared/contracts/learning/judgment-lists'
import { parseJson } from '@/shared/contracts/values/json'
import { isRecord } from '@/shared/contracts/values/record'

/** Judgments of one list that the server has not confirmed, and the spelling for each by its event id. */
export interface UnconfirmedBucket {
  readonly items: readonly ListJudgmentItem[]
  /**
   * May lack an event, since labels that are not texts are dropped on reading.
   */
  readonly labels: Readonly<Record<string, string>>
}

/** By list; none is empty. */
export type UnconfirmedBuckets = Readonly<Record<string, UnconfirmedBucket>>

export const EMPTY_BUCKET: UnconfirmedBucket = { items: [], labels: {} }

/**
 * One broken item, an empty list or missing labels reject the whole bucket, whereas a label that
 * is no text is only left out.
 */
const StoredBucket = z.object({
  items: z
    .array(
      z.object({
        event_id: z.string(),
        word_id: z.string(),
        judgment: z.enum(JUDGMENTS),
        corrected_event_id: z.string().optional(),
      }),
    )
    .min(1),
  labels: z
    .record(z.string(), z.unknown())
    .transform((labels) =>
      Object.fromEntries(
        Object.entries(labels).filter((label): label is [string, string] => typeof label[1] === 'string'),
      ),
    ),
})

/** A judgment that both have stays where it is. */
export function withItems(
  buckets: UnconfirmedBuckets,
  key: string,
  { items, labels }: UnconfirmedBucket,
): UnconfirmedBuckets {
  const bucket = buckets[key] ?? EMPTY_BUCKET
  const known = new Set(bucket.items.map((item) => item.event_id))
  const added = items.filter((item) => !known.has(item.event_id))
  // Also keeps a list without items from leaving an empty bucket.
  if (added.length === 0) return buckets
  // Items already there come first and their labels win: a,c with c,d added gives a,c,d, with the
  // old label for c.
  return {
    ...buckets,
    [key]: { items: [...bucket.items, ...added], labels: { ...labels, ...bucket.labels } },
  }
}

export function withoutItems(
  buckets: UnconfirmedBuckets,
  key: string,
  confirmed: readonly Pick<ListJudgmentItem, 'event_id'>[],
): UnconfirmedBuckets {
  const { [key]: bucket, ...others } = buckets
  if (!bucket) return buckets
  const gone = new Set(confirmed.map((item) => item.event_id))
  const items = bucket.items.filter((item) => !gone.has(item.event_id))
  // With its last item the key goes too, so that no bucket is empty.
  if (items.length === 0) return others
  const labels = Object.fromEntries(Object.entries(bucket.labels).filter(([eventId]) => !gone.has(eventId)))
  return { ...others, [key]: { items, labels } }
}

export function withBuckets(buckets: UnconfirmedBuckets, added: UnconfirmedBuckets): UnconfirmedBuckets {
  return Object.entries(added).reduce((all, [key, bucket]) => withItems(all, key, bucket), buckets)
}

/** Older versions knew one list of practice words only. */
const currentKey = (key: string) => (key.endsWith(':practice_preview_list') ? `${key}:study:rage` : key)

/** Still older ones kept the judgments of a single list. */
function singleBucket(stored: Readonly<Record<string, unknown>>): readonly [string, unknown][] {
  const { bookId, source } = stored
  // A known source gives a key such as 'b:home_list'; any other leaves nothing to read.
  const isKnown = typeof bookId === 'string' && JUDGMENT_LIST_SOURCES.some((known) => known === source)
  return isKnown ? [[`${bookId}:${source}`, stored]] : []
}

/** What can be read of a stored text, whichever version wrote it. */
export function parseUnconfirmedStore(text: string | null): UnconfirmedBuckets {
  const stored = text === null ? null : parseJson(text)
  if (!isRecord(stored)) return {}
  const found = isRecord(stored.buckets) ? Object.entries(stored.buckets) : singleBucket(stored)
  return found.reduce<UnconfirmedBuckets>((buckets, [key, value]) => {
    // A bucket that fails is skipped alone; the others are still read.
    const { data } = StoredBucket.safeParse(value)
    return data ? withItems(buckets, currentKey(key), data) : buckets
  }, {})
}

export const unconfirmedText = (buckets: UnconfirmedBuckets) => JSON.stringify({ buckets })
