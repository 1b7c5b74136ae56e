import type { TimeBucket } from '@/shared/contracts/books/data-center'

const labels: Readonly<Record<TimeBucket, string>> = {
  morning: '清晨',
  forenoon: '上午',
  afternoon: '下午',
  evening: '晚上',
}

const isKnown = (bucket: string): bucket is TimeBucket => Object.hasOwn(labels, bucket)

/** A part of the day as the learner reads it; one that the server has added since shows as it is. */
export function timeBucketLabel(bucket: string | null | undefined): string {
  if (!bucket) return '—'
  return isKnown(bucket) ? labels[bucket] : bucket
}
