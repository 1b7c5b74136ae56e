/*
 * Lets the learner pick a memory strength from cards that also show how many words it would make
 * due each day. A choice goes straight to saves.commit, and the group shows saves.display, so the
 * picked card stays checked while its save runs and after it failed. The estimate is read on its
 * own and may be missing: the cards then show a dash and can still be chosen. The skeleton reuses
 * the card content, so that both have the same shape.
 */
import type { ReactNode } from 'react'
import { MEMORY_STRENGTHS } from '@/shared/contracts/learning/review-settings'
import { formatCount } from '@/ui/core/phrases/numbers'
import { isOneOf } from '@/ui/core/preferences/lenient'
import { RadioCard } from '@/ui/kit/fields/RadioCard'
import { RadioCardIndicator } from '@/ui/kit/fields/RadioCardIndicator'
import { RadioGroup } from '@/ui/kit/fields/RadioGroup'
import { SkeletonCover } from '@/ui/kit/surfaces/SkeletonCover'
import { SkeletonInline } from '@/ui/kit/surfaces/SkeletonInline'
import type { Preference } from '@/ui/session/review-settings/preference'
import {
  DAILY_DUE_ESTIMATE_LABEL,
  DAILY_REVIEW_OVERFLOW_NOTE,
  DUE_ESTIMATE_NOTE,
  MEMORY_STRENGTH_OPTIONS,
} from '@/ui/session/review-settings/review-texts'
import { FieldSaveNotice } from './FieldSaveNotice'
import { lateDimClass, undimmedCardClass } from './late-dim'
import type { WizardFieldSaves } from './use-wizard-field-saves'
import { useWorkloadEstimate } from './workload-estimate'

interface WizardStrengthStepProps {
  readonly bookId: string
  /** The workload grows with it. */
  readonly newWordsLimit: Preference<number>
  readonly saves: WizardFieldSaves
  readonly onRetry: () => void
}

export function WizardStrengthStep({ bookId, newWordsLimit, saves, onRetry }: WizardStrengthStepProps) {
  // ready goes along with the value, so the hook can tell a limit that was read from one that
  // isn't known yet.
  const workload = useWorkloadEstimate(bookId, newWordsLimit.value, newWordsLimit.ready)
  const estimates = workload.data?.estimates
  // Reading the limit counts as estimating, so the cards show a placeholder and not the dash that
  // stands for a missing estimate.
  const isEstimating = newWordsLimit.loading || workload.isLoading
  // The cards are off only while saving. After a failure they are free again, and picking the
  // strength that is already stored drops the failed choice along with its notice.
  const status = saves.status('strength')
  // isOneOf narrows what the group hands back to a MemoryStrength before commit; anything else is
  // ignored.
  return (
    <div className="flex flex-col gap-3">
      <RadioGroup
        aria-label="记忆强度"
        value={saves.display('strength')}
        onValueChange={(chosen) => isOneOf(MEMORY_STRENGTHS, chosen) && saves.commit('strength', chosen)}
        disabled={status === 'saving'}
        className={`grid-cols-3 gap-3 ${lateDimClass}`}
      >
        {MEMORY_STRENGTH_OPTIONS.map(({ value, label, consequence }) => (
          <RadioCard key={value} value={value} className={undimmedCardClass}>
            <StrengthCardContent label={label} consequence={consequence}>
              <DailyWords count={estimates?.[value]} loading={isEstimating} />
            </StrengthCardContent>
          </RadioCard>
        ))}
      </RadioGroup>
      <FieldSaveNotice status={status} onRetry={onRetry} />
      <div className="flex flex-col gap-1 text-pretty text-caption text-muted-foreground">
        {estimates && <p>{DUE_ESTIMATE_NOTE}</p>}
        <p>{DAILY_REVIEW_OVERFLOW_NOTE}</p>
      </div>
    </div>
  )
}

/**
 * DailyWords gets a count and no loading here, so the card under the cover has its full content
 * and not a second placeholder inside the first.
 */
export function WizardStrengthSkeleton() {
  return (
    <div className="grid grid-cols-3 gap-3">
      {MEMORY_STRENGTH_OPTIONS.map(({ value, label, consequence }) => (
        <SkeletonCover key={value} block className="rounded-lg">
          <span className="border">
            <StrengthCardContent label={label} consequence={consequence}>
              <DailyWords count={0} loading={false} />
            </StrengthCardContent>
          </span>
        </SkeletonCover>
      ))}
    </div>
  )
}

interface StrengthCardContentProps {
  readonly label: string
  readonly consequence: string
  readonly children: ReactNode
}

/**
 * children is the line with the number of words, the one part of a card that can still be loading
 * while the rest is shown.
 */
function StrengthCardContent({ label, consequence, children }: StrengthCardContentProps) {
  return (
    <span className="flex flex-col gap-3 p-4">
      <span className="flex items-center justify-between font-semibold text-body">
        {label}
        <RadioCardIndicator />
      </span>
      <span className="flex flex-col gap-0.5">
        <span className="text-caption text-muted-foreground">{DAILY_DUE_ESTIMATE_LABEL}</span>
        {children}
      </span>
      <span className="text-balance break-keep text-caption text-muted-foreground">{consequence}</span>
    </span>
  )
}

interface DailyWordsProps {
  /**
   * undefined means that there is no estimate, while 0 is a real count and is shown as a number.
   */
  readonly count: number | undefined
  readonly loading: boolean
}

function DailyWords({ count, loading }: DailyWordsProps) {
  // Checked first, because the count may be undefined during loading too, and a dash would then
  // look like a missing estimate.
  if (loading) return <SkeletonInline sample="000" className="w-fit text-l1 tabular-nums" />
  if (count === undefined) return <span className="text-l1 text-muted-foreground">—</span>
  return (
    <span>
      <span className="text-l1 tabular-nums">{formatCount(count)}</span>
      <span className="ms-1 text-caption text-muted-foreground">个</span>
    </span>
  )
}
