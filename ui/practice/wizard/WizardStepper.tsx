/*
 * Draws the progress of the wizard as an ordered list with a bar and a name for each step. Bars up
 * to and including the current one are filled: at index 2 of five steps, three are filled and two
 * are pale. The label of the list gives the place counted from 1, here step 3 of 5, and the
 * browser tests find the step by it.
 */
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { WIZARD_STEP_COPY, type WizardStep } from './wizard-steps'

interface WizardStepperProps {
  readonly steps: readonly WizardStep[]
  readonly index: number
}

export function WizardStepper({ steps, index }: WizardStepperProps) {
  return (
    <ol aria-label={`第 ${index + 1} 步，共 ${steps.length} 步`} className="flex gap-2">
      {steps.map((step, place) => {
        const isCurrent = place === index
        return (
          <li
            key={step}
            aria-current={isCurrent ? 'step' : undefined}
            className={mergeClassNames(
              'flex min-w-0 flex-1 flex-col gap-2 text-caption transition-colors',
              isCurrent ? 'font-medium text-foreground' : 'text-muted-foreground',
            )}
          >
            <span
              className={mergeClassNames(
                'h-1 rounded-full transition-colors duration-(--motion-duration-base)',
                place <= index ? 'bg-primary' : 'bg-fill-soft',
              )}
            />
            {WIZARD_STEP_COPY[step].name}
          </li>
        )
      })}
    </ol>
  )
}
