import type { SessionRecord, SessionRecordPeek } from '@/shared/contracts/learning/record-answers'
import type { SessionStartFooterShape } from '@/ui/core/preferences/local-preferences'
import type { SessionAvailability } from '@/ui/session/plans/availability'
import type { SessionPlanConfig } from '@/ui/session/plans/session-plans'
import type { ContinueAttempt } from './continue-attempt'
import { frozenConfigSignature } from './started-config'

interface SettingsRead {
  readonly ready: boolean
  readonly isError: boolean
  readonly refetch: () => unknown
}

/** Nothing starts before the learner's settings are read. */
export function availabilityWithSettings(
  availability: SessionAvailability,
  { ready, isError, refetch }: SettingsRead,
): SessionAvailability {
  if (availability.state !== 'ready' || ready) return availability
  if (!isError) return { state: 'loading' }
  return { state: 'error', message: '设置读取失败，无法开始', retry: () => void refetch() }
}

/** What of an earlier session the learner can go on with. */
type Resumption =
  | { readonly kind: 'attempt'; readonly deviated: boolean }
  | { readonly kind: 'record'; readonly record: SessionRecord }

export interface StartState {
  readonly availability: SessionAvailability
  readonly resumption: Resumption | null
  /** The session before can't be gone on with any more. */
  readonly hasExpiredRecord: boolean
}

interface StartInputs {
  readonly availability: SessionAvailability
  /** What a start would send now. */
  readonly config: SessionPlanConfig
  readonly attempt: ContinueAttempt | null | undefined
  readonly recordPeek: SessionRecordPeek | null | undefined
}

function resumptionOf({ availability, config, attempt, recordPeek }: StartInputs): Resumption | null {
  const isReady = availability.state === 'ready'
  if (isReady && attempt) {
    const deviated = frozenConfigSignature(attempt.frozenConfig) !== frozenConfigSignature(config)
    return { kind: 'attempt', deviated }
  }
  // A record keeps its own words, so it can be gone on with even when nothing new would be left.
  const isKnown = isReady || availability.state === 'empty'
  return isKnown && recordPeek?.kind === 'resumable' ? { kind: 'record', record: recordPeek.record } : null
}

export function startState(inputs: StartInputs): StartState {
  const { availability, recordPeek } = inputs
  return {
    availability,
    resumption: resumptionOf(inputs),
    hasExpiredRecord: availability.state === 'ready' && recordPeek?.kind === 'expired',
  }
}

export function footerShapeOf({ resumption }: Pick<StartState, 'resumption'>): SessionStartFooterShape {
  return resumption?.kind ?? 'single'
}
