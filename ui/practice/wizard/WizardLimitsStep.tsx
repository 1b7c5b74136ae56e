import { useId, useState } from 'react'
import { DAILY_REVIEW_LIMIT_RANGE, NEW_WORDS_DAILY_LIMIT_RANGE } from '@/shared/contracts/learning/limits'
import { NumberField } from '@/ui/kit/fields/NumberField'
import { SkeletonCover } from '@/ui/kit/surfaces/SkeletonCover'
import {
  DAILY_REVIEW_LIMIT_TITLE,
  NEW_WORDS_LIMIT_NOTE,
  NEW_WORDS_LIMIT_TITLE,
} from '@/ui/session/review-settings/review-texts'
import { SettingRow } from '@/ui/settings/rows/SettingRow'
import { SettingsGroupCard } from '@/ui/settings/rows/SettingsGroupCard'
import { FieldSaveNotice } from './FieldSaveNotice'
import { lateDimClass } from './late-dim'
import type { WizardFieldSaves } from './use-wizard-field-saves'

const LIMITS = [
  {
    field: 'daily',
    label: DAILY_REVIEW_LIMIT_TITLE,
    description: `每天最多复习多少个到期的词，${DAILY_REVIEW_LIMIT_RANGE.min}–${DAILY_REVIEW_LIMIT_RANGE.max}。达到后会提示，仍可继续复习。`,
    range: DAILY_REVIEW_LIMIT_RANGE,
    step: 10,
  },
  {
    field: 'newWords',
    label: NEW_WORDS_LIMIT_TITLE,
    description: NEW_WORDS_LIMIT_NOTE,
    range: NEW_WORDS_DAILY_LIMIT_RANGE,
    step: 1,
  },
] as const

const wholeNumber = { maximumFractionDigits: 0 }

interface WizardLimitsStepProps {
  readonly saves: WizardFieldSaves
  readonly onRetry: (field: Limit['field']) => void
}
type Limit = (typeof LIMITS)[number]

export function WizardLimitsStep({ saves, onRetry }: WizardLimitsStepProps) {
  return (
    <SettingsGroupCard>
      {LIMITS.map((limit) => (
        <LimitRow key={limit.field} limit={limit} saves={saves} onRetry={() => onRetry(limit.field)} />
      ))}
    </SettingsGroupCard>
  )
}

export function WizardLimitsSkeleton() {
  return (
    <SettingsGroupCard>
      {LIMITS.map(({ field, label, description, range }) => (
        <SettingRow key={field} label={label} description={description}>
          <SkeletonCover className="rounded-lg">
            <NumberField value={range.default} />
          </SkeletonCover>
        </SettingRow>
      ))}
    </SettingsGroupCard>
  )
}

interface LimitRowProps {
  readonly limit: Limit
  readonly saves: WizardFieldSaves
  readonly onRetry: () => void
}

function LimitRow({ limit, saves, onRetry }: LimitRowProps) {
  const { field, label, description, range, step } = limit
  /** What is being typed; null while nothing is. */
  const [draft, setDraft] = useState<number | null>(null)
  const noticeId = useId()
  const status = saves.status(field)
  const isSaving = status === 'saving'

  function commit(value: number | null) {
    setDraft(null)
    if (value !== null) saves.commit(field, value)
  }

  return (
    <SettingRow
      label={label}
      description={description}
      notice={<FieldSaveNotice id={noticeId} status={status} onRetry={onRetry} />}
    >
      <NumberField
        ariaLabel={label}
        min={range.min}
        max={range.max}
        step={step}
        format={wholeNumber}
        value={draft ?? saves.display(field)}
        onValueChange={setDraft}
        onValueCommitted={commit}
        // Switched off, the field would lose the focus with every step by the arrow keys.
        readOnly={isSaving}
        aria-disabled={isSaving || undefined}
        aria-invalid={status === 'failed' || undefined}
        aria-errormessage={status === 'failed' ? noticeId : undefined}
        className={lateDimClass}
      />
    </SettingRow>
  )
}
