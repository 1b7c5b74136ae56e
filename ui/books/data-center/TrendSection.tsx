import type { DataCenterSnapshot } from '@/shared/contracts/books/data-center'

interface TrendSectionProps {
  readonly trends: DataCenterSnapshot['trends']
}

/** NOT BUILT: how much time the learner has studied lately, day by day. */
export function TrendSection(_props: TrendSectionProps) {
  return null
}
