/*
 * Holds the state of the smart review wizard and decides when the learner may move. The settings
 * are read here and handed to useWizardFieldSaves, whose status for each field, together with the
 * setting's ready flag, unlocks the next button. Before the last step a press only records the
 * wish to go on; a later render moves the index once the step's fields are saved. On the last step
 * the press stores the answer and the completion flag, then calls onCompleted.
 */
import { type ReactNode, useRef, useState } from 'react'
import { InfoTip } from '@/ui/kit/tooltips/InfoTip'
import { judgmentListSourceCopy } from '@/ui/practice/unjudged/judgment-list-copy'
import { useDailyReviewLimit, useNewWordsDailyLimit } from '@/ui/session/review-settings/daily-limits'
import {
  useSkipOtherModesToday,
  useSmartReviewOnboardingCompleted,
} from '@/ui/session/review-settings/local-flags'
import { useMemoryStrength } from '@/ui/session/review-settings/memory-strength'
import { MemoryStrengthInfoTip } from '@/ui/settings/learning/MemoryStrengthInfoTip'
import { SettingsReadGate } from './SettingsReadGate'
import { useWizardFieldSaves, type WizardField, type WizardSettings } from './use-wizard-field-saves'
import { WizardFrame } from './WizardFrame'
import { WizardIntroStep } from './WizardIntroStep'
import { WizardLimitsSkeleton, WizardLimitsStep } from './WizardLimitsStep'
import { WizardOtherModesStep } from './WizardOtherModesStep'
import { WizardStrengthSkeleton, WizardStrengthStep } from './WizardStrengthStep'
import { WizardUnscheduledStep } from './WizardUnscheduledStep'
import { WIZARD_STEP_FIELDS, type WizardStep, wizardSteps } from './wizard-steps'

interface SmartReviewWizardProps {
  readonly bookId: string
  /** Words of the book that were never judged; 0 while unknown. */
  readonly unscheduledTotal: number
  readonly onCompleted: () => void
}

const titleAccessories: Partial<Record<WizardStep, ReactNode>> = {
  strength: <MemoryStrengthInfoTip />,
  unscheduled: <InfoTip label="这些词是什么">{judgmentListSourceCopy('smart_review_list').info}</InfoTip>,
}

/** Leads through smart review before its first session. What is chosen here holds from then on. */
export function SmartReviewWizard({ bookId, unscheduledTotal, onCompleted }: SmartReviewWizardProps) {
  // Read in the wizard and not in the steps, so that values and errors outlast a change of step,
  // and one step can use the setting of another, as the strength step does with newWords for its
  // estimate.
  const settings: WizardSettings = {
    strength: useMemoryStrength(),
    daily: useDailyReviewLimit(true, bookId),
    newWords: useNewWordsDailyLimit(true, bookId),
  }
  const saves = useWizardFieldSaves(settings)
  const skipOtherModes = useSkipOtherModesToday()
  const onboarding = useSmartReviewOnboardingCompleted()
  const [reachedIndex, setIndex] = useState(0)
  // null means that nothing was chosen in this wizard yet, so the stored value shows. false is a
  // real answer, which is why answer is built with ?? and not with ||.
  const [chosenAnswer, setChosenAnswer] = useState<boolean | null>(null)
  const [isGoingOn, setGoingOn] = useState(false)
  // While true, the next button and the answer cards are off, which keeps a second press from
  // starting finish again and the answer from changing while it is stored.
  const [isFinishing, setFinishing] = useState(false)
  const nextRef = useRef<HTMLButtonElement>(null)

  // The index is passed along because it keeps the list of unjudged words in place for a learner
  // who stands on it: with a total of 0, index 4 still gives five steps, index 3 only four.
  const steps = wizardSteps(unscheduledTotal, reachedIndex)
  const index = Math.min(reachedIndex, steps.length - 1)
  const step = steps[index] ?? 'intro'
  const fields = WIZARD_STEP_FIELDS[step]
  const answer = chosenAnswer ?? skipOtherModes.value
  const isSaving = fields.some((field) => saves.status(field) === 'saving')
  // A step without fields is settled at once, since every() on an empty list is true.
  const isSettled = fields.every((field) => settings[field].ready && saves.status(field) === 'saved')

  // "下一步" waits for the save that it started itself.
  if (isGoingOn && !isSaving) {
    // Set while rendering, so React renders again right away, and clearing the flag ends the loop.
    // A failed save clears it too, without a move, so a later retry that succeeds doesn't jump
    // ahead by itself.
    setGoingOn(false)
    if (isSettled) setIndex(index + 1)
  }

  function goBack() {
    // Without this, a save that ends after the learner turned back would carry them forward again.
    setGoingOn(false)
    setIndex(index - 1)
  }

  // The order matters: the answer is stored before the completion flag, and onCompleted comes
  // last, so the caller is told only after both writes have ended.
  async function finish() {
    if (answer === null) return
    setFinishing(true)
    if (answer !== skipOtherModes.value) await skipOtherModes.setValue(answer)
    await onboarding.setValue(true)
    setFinishing(false)
    onCompleted()
  }

  /** For a button that goes away when it is pressed. */
  const handOnFocus = () => nextRef.current?.focus({ preventScroll: true })
  function retry(field: WizardField) {
    // The focus moves before the save starts, because the status 'saving' removes the notice
    // together with the button that was pressed.
    handOnFocus()
    saves.retry(field)
  }
  /** The estimate of a step, and the next step, may want another setting that failed with it. */
  function readAgain() {
    handOnFocus()
    for (const setting of Object.values(settings)) if (setting.error) setting.retry()
  }

  return (
    <WizardFrame
      steps={steps}
      index={index}
      nextRef={nextRef}
      titleAccessory={titleAccessories[step]}
      fill={step === 'unscheduled'}
      canGoOn={isSettled && !isFinishing && (step !== 'other-modes' || answer !== null)}
      onBack={goBack}
      onNext={() => (index === steps.length - 1 ? void finish() : setGoingOn(true))}
    >
      {step === 'intro' && <WizardIntroStep />}
      {step === 'strength' && (
        <SettingsReadGate
          settings={[settings.strength]}
          onRetry={readAgain}
          skeleton={<WizardStrengthSkeleton />}
        >
          <WizardStrengthStep
            bookId={bookId}
            newWordsLimit={settings.newWords}
            saves={saves}
            onRetry={() => retry('strength')}
          />
        </SettingsReadGate>
      )}
      {step === 'limits' && (
        <SettingsReadGate
          settings={[settings.daily, settings.newWords]}
          onRetry={readAgain}
          skeleton={<WizardLimitsSkeleton />}
        >
          <WizardLimitsStep saves={saves} onRetry={retry} />
        </SettingsReadGate>
      )}
      {step === 'other-modes' && (
        <WizardOtherModesStep answer={answer} onAnswer={setChosenAnswer} busy={isFinishing} />
      )}
      {step === 'unscheduled' && <WizardUnscheduledStep bookId={bookId} />}
    </WizardFrame>
  )
}
