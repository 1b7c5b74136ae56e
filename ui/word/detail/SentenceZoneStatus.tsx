// NOT BUILT
interface SentenceZoneStatusProps {
  readonly status: string | undefined
  /** What is missing: "例句". */
  readonly zoneLabel: string
  readonly onRetry?: (() => void) | undefined
  readonly isRetrying?: boolean
}

export function SentenceZoneStatus(_props: SentenceZoneStatusProps) {
  return null
}
