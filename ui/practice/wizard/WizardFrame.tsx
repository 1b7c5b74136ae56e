/*
 * Lays out one step of the wizard: stepper and title on top, the content in the middle, back and
 * next below. It holds no step state; index and canGoOn come from the caller, and onBack and
 * onNext tell it what the learner wants. Its own logic is mainly about focus: the next button
 * takes it before a control disappears, which also makes a number field hand over what was typed
 * before the step changes.
 */
import type { KeyboardEvent, MouseEvent, ReactNode, RefObject } from 'react'
import { isImeComposing } from '@/ui/core/keys/key-guards'
import { Button } from '@/ui/kit/buttons/Button'
import { ignoreHeldEnter } from '@/ui/kit/buttons/held-enter'
import { useFocusWhenFree } from '@/ui/kit/buttons/use-focus-when-free'
import { pageContentWidthLayout } from '@/ui/kit/page/content-width'
import { PageTitle } from '@/ui/kit/page/PageTitle'
import { ScrollView } from '@/ui/kit/surfaces/ScrollView'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { lateDimClass } from './late-dim'
import { WizardStepper } from './WizardStepper'
import { WIZARD_STEP_COPY, type WizardStep } from './wizard-steps'

interface WizardFrameProps {
  readonly steps: readonly WizardStep[]
  readonly index: number
  readonly nextRef: RefObject<HTMLButtonElement | null>
  readonly titleAccessory?: ReactNode
  /** The step scrolls by itself, and keeps Escape to itself. */
  readonly fill: boolean
  /**
   * False switches the next button off but leaves it focusable, so the focus isn't lost there
   * while a save runs.
   */
  readonly canGoOn: boolean
  readonly onBack: () => void
  readonly onNext: () => void
  readonly children: ReactNode
}

const { inner: column } = pageContentWidthLayout('compact', 'px-inset-page')

export function WizardFrame({
  steps,
  index,
  nextRef,
  titleAccessory,
  fill,
  canGoOn,
  onBack,
  onNext,
  children,
}: WizardFrameProps) {
  const step = steps[index]
  // On the first step the back button is only invisible, so the next button keeps its place at the
  // far end. Going back from index 1 therefore moves the focus first, as the pressed button is
  // about to vanish.
  const isFirst = index === 0

  useFocusWhenFree(nextRef, true)

  /** The control with the focus is about to go; a number being typed in it is taken over before. */
  function goBackFromControl() {
    nextRef.current?.focus({ preventScroll: true })
    onBack()
  }

  function leaveByEscape(event: KeyboardEvent) {
    // An Escape that a control inside has already handled, or that belongs to an IME composition,
    // must not leave the step as well.
    const isMeant = event.key === 'Escape' && !event.defaultPrevented && !isImeComposing(event.nativeEvent)
    if (isMeant && !fill && !isFirst) goBackFromControl()
  }

  /** A number still being typed is saved by this very press, which its saving would otherwise switch off. */
  const keepFocusUntilClick = (event: MouseEvent) => event.preventDefault()
  // A press by keyboard arrives with a detail of 0 and passes the check below.
  function goOn({ detail }: MouseEvent) {
    // The second half of a double click would pass over a step that was never read.
    if (detail === 2) return
    // Moving the focus blurs a field still being edited, so its save is noted before onNext. The
    // wizard then meets the status 'saving' and waits, instead of leaving with the old value.
    nextRef.current?.focus({ preventScroll: true })
    onNext()
  }

  // An index outside of steps draws nothing. The check stands after the hook, so that hooks run in
  // the same order in every render.
  if (!step) return null
  const { title, lead } = WIZARD_STEP_COPY[step]
  // The key on ScrollView makes a new one for each step, so a step doesn't open at the scroll
  // offset of the one before.
  return (
    <section
      aria-label="智能复习向导"
      data-testid="smart-review-wizard"
      tabIndex={-1}
      onKeyDown={leaveByEscape}
      className="flex size-full min-h-0 flex-col outline-none"
    >
      <header className={`${column} flex shrink-0 flex-col gap-6 pt-inset-page pb-5`}>
        <WizardStepper steps={steps} index={index} />
        <div aria-live="polite" className="flex flex-col gap-1">
          <div className="flex min-h-control-sm items-center gap-1">
            <PageTitle>{title}</PageTitle>
            {titleAccessory}
          </div>
          <p className="text-pretty text-lead text-muted-foreground">{lead}</p>
        </div>
      </header>
      {fill ? (
        <div className={`${column} min-h-0 flex-1`}>{children}</div>
      ) : (
        <ScrollView key={step} height="panel" gutter="overlay">
          <div className={`${column} py-1`}>{children}</div>
        </ScrollView>
      )}
      <footer className={`${column} flex shrink-0 items-center justify-between py-4`}>
        <Button
          variant="ghost"
          size="lg"
          onClick={index === 1 ? goBackFromControl : onBack}
          className={mergeClassNames('-ms-(--spacing-control-inset-lg)', isFirst && 'invisible')}
        >
          上一步
        </Button>
        <Button
          ref={nextRef}
          size="lg"
          disabled={!canGoOn}
          focusableWhenDisabled
          onMouseDown={keepFocusUntilClick}
          onClick={goOn}
          onKeyDown={ignoreHeldEnter}
          className={`min-w-44 ${lateDimClass}`}
        >
          {index === steps.length - 1 ? '进入智能复习' : '下一步'}
        </Button>
      </footer>
    </section>
  )
}
