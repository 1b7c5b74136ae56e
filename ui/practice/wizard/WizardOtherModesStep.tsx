/*
 * Asks whether words already judged today in other modes should be left out. The answer lives in
 * the wizard, which stores it only when the learner finishes, so this step just reports each
 * choice and has no save status of its own. Radio values are strings, so the boolean becomes
 * 'true' or 'false' on the way in and is turned back on the way out.
 */
import { RadioCard } from '@/ui/kit/fields/RadioCard'
import { RadioCardIndicator } from '@/ui/kit/fields/RadioCardIndicator'
import { RadioGroup } from '@/ui/kit/fields/RadioGroup'
import { OTHER_MODES_OPTIONS } from '@/ui/session/review-settings/review-texts'

interface WizardOtherModesStepProps {
  /** Whether words that other modes have judged today are left out; null before any answer. */
  readonly answer: boolean | null
  readonly onAnswer: (skips: boolean) => void
  readonly busy: boolean
}

/**
 * A null answer is passed on as null, not as the string 'null', so no card is checked before a
 * choice; false becomes 'false' and checks its card.
 */
export function WizardOtherModesStep({ answer, onAnswer, busy }: WizardOtherModesStepProps) {
  return (
    <div className="flex flex-col gap-3">
      <RadioGroup
        aria-label="今天在别的模式判过的词"
        value={answer === null ? null : String(answer)}
        onValueChange={(value) => onAnswer(value === 'true')}
        disabled={busy}
        className="grid-cols-2 gap-3"
      >
        {OTHER_MODES_OPTIONS.map(({ value, label, description }) => (
          <RadioCard key={value} value={value} className="gap-2 p-4">
            <span className="flex items-center justify-between font-semibold text-body">
              {label}
              <RadioCardIndicator />
            </span>
            <span className="text-caption text-muted-foreground">{description}</span>
          </RadioCard>
        ))}
      </RadioGroup>
      <p className="text-caption text-muted-foreground">
        请选择一项。之后可在设置中修改，修改从新的一组生效。
      </p>
    </div>
  )
}
