/*
 * Lets the learner set the daily review limit and the new words limit, each in a row with its own
 * save status. LIMITS drives both the real rows and the skeleton, so the two share labels and
 * texts. A number entered in a row goes through useEnteredLimit to saves.commit, and saves.display
 * feeds it back, also while its save is running or has failed.
 */
import { useId } from 'react'
import { NumberField } from '@/ui/kit/fields/NumberField'
import { SkeletonCover } from '@/ui/kit/surfaces/SkeletonCover'
import {
  DAILY_REVIEW_LIMIT,
  DailyLimitField,
  NEW_WORDS_LIMIT,
  useEnteredLimit,
} from '@/ui/session/review-settings/DailyLimitField'
import { NEW_WORDS_LIMIT_NOTE } from '@/ui/session/review-settings/review-texts'
import { SettingRow } from '@/ui/settings/rows/SettingRow'
import { SettingsGroupCard } from '@/ui/settings/rows/SettingsGroupCard'
import { FieldSaveNotice } from './FieldSaveNotice'
import { lateDimClass } from './late-dim'
import type { WizardFieldSaves } from './use-wizard-field-saves'

const { min, max } = DAILY_REVIEW_LIMIT.range

/**
 * as const keeps field as the literals 'daily' and 'newWords', from which LimitSetting is derived.
 * As a plain string, field would not be accepted by saves.status and saves.commit.
 */
const LIMITS = [
  {
    field: 'daily',
    limit: DAILY_REVIEW_LIMIT,
    description: `每天最多复习多少个到期的词，${min}–${max}。达到后会提示，仍可继续复习。`,
  },
  { field: 'newWords', limit: NEW_WORDS_LIMIT, description: NEW_WORDS_LIMIT_NOTE },
] as const

interface WizardLimitsStepProps {
  readonly saves: WizardFieldSaves
  readonly onRetry: (field: LimitSetting['field']) => void
}
type LimitSetting = (typeof LIMITS)[number]

export function WizardLimitsStep({ saves, onRetry }: WizardLimitsStepProps) {
  return (
    <SettingsGroupCard>
      {LIMITS.map((setting) => (
        <LimitRow
          key={setting.field}
          setting={setting}
          saves={saves}
          onRetry={() => onRetry(setting.field)}
        />
      ))}
    </SettingsGroupCard>
  )
}

/**
 * Draws the rows from constants alone, since no limit needs to be known while it shows.
 */
export function WizardLimitsSkeleton() {
  return (
    <SettingsGroupCard>
      {LIMITS.map(({ field, limit, description }) => (
        <SettingRow key={field} label={limit.title} description={description}>
          <SkeletonCover className="rounded-lg">
            <NumberField value={limit.range.default} />
          </SkeletonCover>
        </SettingRow>
      ))}
    </SettingsGroupCard>
  )
}

interface LimitRowProps {
  readonly setting: LimitSetting
  readonly saves: WizardFieldSaves
  readonly onRetry: () => void
}

function LimitRow({ setting: { field, limit, description }, saves, onRetry }: LimitRowProps) {
  // Ties the field to the text of its notice. aria-errormessage is set only while the status is
  // 'failed', as the notice exists only then.
  const noticeId = useId()
  const status = saves.status(field)
  const isSaving = status === 'saving'
  // A number beyond the range is cut back before it is saved: in the browser test, 500 typed here
  // reaches the server as 300.
  const entering = useEnteredLimit(saves.display(field), (entered) => saves.commit(field, entered))
  return (
    <SettingRow
      label={limit.title}
      description={description}
      notice={<FieldSaveNotice id={noticeId} status={status} onRetry={onRetry} />}
    >
      <DailyLimitField
        limit={limit}
        {...entering}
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
