import { contentQuotaError } from '@/ui/core/failures/content-quota'
import { SentenceZoneStatus } from '@/ui/word/detail/SentenceZoneStatus'
import type { SentencePanelProps } from './zone-props'

interface ZoneUnavailableProps extends SentencePanelProps {
  readonly zoneLabel: string
}

/** Stands where the sentences would be, as long as there are none to show. */
export function ZoneUnavailable({
  word,
  zoneLabel,
  onRetrySentenceZone,
  isRetryingSentenceZone = false,
  renderSentenceZoneBlocked,
}: ZoneUnavailableProps) {
  const status = (
    <SentenceZoneStatus
      status={word.sentence_zone_status}
      zoneLabel={zoneLabel}
      onRetry={onRetrySentenceZone}
      isRetrying={isRetryingSentenceZone}
    />
  )
  const failure = word.sentence_zone_status === 'error' ? word.sentence_zone_error : undefined
  return failure && renderSentenceZoneBlocked ? renderSentenceZoneBlocked(failure, status) : status
}

/** Says above the sentences that more of them are withheld for now. */
export function ZoneDeferralNotice({ word, renderSentenceZoneBlocked }: SentencePanelProps) {
  const deferral = word.sentence_zone_deferral
  return deferral && renderSentenceZoneBlocked?.(contentQuotaError(deferral))
}
