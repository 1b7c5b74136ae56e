import { quotaAwareQueryFn } from './quota-aware-query-fn'

/** A read of content that comes whole or is refused; a refusal for the learner's quota is remembered. */
export function contentQueryFn<Answer>(read: () => Promise<Answer>) {
  return quotaAwareQueryFn(read, { deferralOf: () => undefined })
}
