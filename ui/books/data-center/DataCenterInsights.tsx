import type { DataCenterSnapshot } from '@/shared/contracts/books/data-center'

interface DataCenterInsightsProps {
  readonly snapshot: DataCenterSnapshot
}

/** NOT BUILT: "学习洞察", with its heading and definitions. */
export function DataCenterInsights(_props: DataCenterInsightsProps) {
  return null
}

/** NOT BUILT: the same while the snapshot is read. */
export function DataCenterInsightsSkeleton() {
  return null
}
