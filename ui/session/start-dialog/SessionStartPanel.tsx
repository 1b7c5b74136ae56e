/*
 * Puts together what a session's start dialog shows: title with an explanation, scope line, plan
 * fields and footer. The caller hands in the availability and what can be resumed; these meet the
 * selected plan's config in startState, and the scope line, the explanation and the footer buttons
 * are drawn from that one result. Changed settings go back to the selected plan as patches, which
 * leads to a new config and a new state. While the words are still being counted, the footer takes
 * the shape it last had for the same plan scope.
 */
import { type ReactNode, useEffect, useRef } from 'react'
import type { PassMethod } from '@/shared/contracts/learning/enumerations'
import type { SessionRecordPeek } from '@/shared/contracts/learning/record-answers'
import { useLocalPreferencesStore } from '@/ui/core/preferences/preferences-store'
import { DialogBody, DialogHeader, DialogTitle } from '@/ui/kit/dialogs/dialog'
import { dialogInsetClass } from '@/ui/kit/dialogs/dialog-surfaces'
import { InfoTip } from '@/ui/kit/tooltips/InfoTip'
import type { SessionEntry } from '@/ui/session/kinds/session-kinds'
import type { SessionAvailability } from '@/ui/session/plans/availability'
import { applySkipChoice } from '@/ui/session/plans/skip-choice'
import { useSessionPlan } from '@/ui/session/plans/use-session-plan'
import { useSessionPreviewConfig } from '@/ui/session/plans/use-session-preview-config'
import type { ContinueAttempt } from './continue-attempt'
import { useNextStepFocus } from './next-step'
import { SessionPlanFields } from './SessionPlanFields'
import { SessionScopeLine } from './SessionScopeLine'
import { SessionStartFooter } from './SessionStartFooter'
import { StudyRecordsPopover } from './StudyRecordsPopover'
import type { SkippedReveal } from './scope-facts'
import { SESSION_TITLES, type StartMode } from './session-titles'
import { placeholderActions, startActions } from './start-actions'
import { availabilityWithSettings, footerShapeOf, type StartState, startState } from './start-state'
import { startedConfig } from './started-config'
import { useSteadyAvailability } from './use-steady-availability'
import { useSteadyTop } from './use-steady-top'

export interface SessionStartPanelProps {
  /**
   * Gives the title and the settings preview; the plans themselves go by planScope, which is the
   * mode unless the caller names another.
   */
  readonly mode: StartMode
  /** Whose plans are shown, when they aren't those of the mode. */
  readonly planScope?: SessionEntry | undefined
  readonly modeLabel?: string | undefined
  /** How the mode works. */
  readonly explainer: string | readonly string[]
  /**
   * Label of the plain start button. Where something can be resumed, the buttons take their labels
   * from the progress instead.
   */
  readonly confirmLabel: string
  /** Starts, or goes on with what can be resumed. */
  readonly onConfirm: () => void
  /**
   * As it is at the moment. The panel draws a steadied form of it, so the two can differ for a
   * while.
   */
  readonly availability: SessionAvailability
  readonly skippedReveal?: SkippedReveal | undefined
  /** Stands for the number of words where there is none. */
  readonly scopeNote?: string | undefined
  readonly scopeDetail?: ReactNode
  /**
   * Null and undefined both mean that there is nothing to go on with. Going on runs onConfirm,
   * while onRestart belongs to the other button.
   */
  readonly continueAttempt?: (ContinueAttempt & { readonly onRestart: () => void }) | null | undefined
  readonly recordOpening?:
    | { readonly preview: SessionRecordPeek; readonly onRestart: () => void }
    | null
    | undefined
  readonly spellingAvailable?: boolean
  readonly browseAvailable?: boolean
  /** Reading a word here counts as having studied it. */
  readonly browseRecordsContact?: boolean
  /** Further rows of the page. */
  readonly renderPlanFields?: ((planId: string) => ReactNode) | undefined
  readonly onCancel: () => void
  readonly autoFocusConfirm?: boolean
}

/** How a session starts: what it will pass, how, and what of the last one can be gone on with. */
export function SessionStartPanel({
  mode,
  planScope = mode,
  modeLabel = SESSION_TITLES[mode],
  explainer,
  confirmLabel,
  onConfirm,
  availability,
  skippedReveal,
  scopeNote,
  scopeDetail,
  continueAttempt,
  recordOpening,
  spellingAvailable = true,
  browseAvailable = false,
  browseRecordsContact = false,
  renderPlanFields,
  onCancel,
  autoFocusConfirm = false,
}: SessionStartPanelProps) {
  const binding = useSessionPlan(planScope)
  const settings = useSessionPreviewConfig(mode)
  // Judgment is on offer in each case. With the defaults, spelling true and browse false, the list
  // is judgment and spelling.
  const passMethods: readonly PassMethod[] = [
    'judgment',
    ...(spellingAvailable ? (['spelling'] as const) : []),
    ...(browseAvailable ? (['browse'] as const) : []),
  ]
  // The state and the plan fields both take this config rather than binding.effectiveConfig, so
  // that the buttons and the rows speak of the same settings.
  const config = startedConfig(binding.effectiveConfig, { planScope, passMethods })
  // While the words are counted anew, the earlier result can stay in view. isBusy tells the footer
  // so, and it must get there: the buttons look ready in that time but may not start anything.
  const { shown, isBusy } = useSteadyAvailability(availability)
  const state = startState({
    availability: availabilityWithSettings(shown, settings),
    config,
    attempt: continueAttempt,
    recordPeek: recordOpening?.preview,
  })
  // Read from the steadied state, not from the availability prop, so a short recount doesn't bring
  // the placeholder buttons back.
  const isLoading = state.availability.state === 'loading'
  // Known before the buttons are: it decides on the placeholders, on the room in the scope line
  // and on whether the records button goes without its label.
  const footerShape = useFooterShape(planScope, state)

  const panelRef = useRef<HTMLDivElement>(null)
  // Without autoFocusConfirm the panel never moves the focus by itself.
  useNextStepFocus(panelRef, autoFocusConfirm)
  useSteadyTop(panelRef)

  // Binds each patch to the plan selected in this render, so the scope line needs to know nothing
  // of plan ids.
  const patchSelected = (patch: Parameters<typeof binding.patchPlan>[1]) =>
    binding.patchPlan(binding.selectedPlan.id, patch)
  // The way back from changed settings to those the attempt was begun with. Once they agree again,
  // the button that goes on with it can be pressed.
  const restoreSettings = () => {
    if (!continueAttempt) return
    // frozenConfig has no autoAddVocabulary, so the patch takes no value for it from the attempt.
    // The plan's present skip choice goes in as well, as the second argument.
    patchSelected(applySkipChoice(continueAttempt.frozenConfig, binding.skipChoiceOf(binding.selectedPlan)))
  }

  return (
    <div ref={panelRef} className="flex min-h-0 flex-1 flex-col gap-4">
      <DialogHeader className="flex-row items-center gap-0.5">
        <DialogTitle>{modeLabel}</DialogTitle>
        <InfoTip label={`${modeLabel}怎么过`}>
          {explainerLines(explainer, binding.plans.length > 1, state)}
        </InfoTip>
      </DialogHeader>
      <SessionScopeLine
        state={state}
        planScope={planScope}
        scopeNote={scopeNote}
        skippedReveal={skippedReveal}
        hasRoom={footerShape === 'attempt'}
        onPatch={patchSelected}
        onRestoreSettings={restoreSettings}
      />
      <DialogBody className="-mx-5" contentClassName={dialogInsetClass}>
        <SessionPlanFields
          mode={mode}
          planScope={planScope}
          binding={binding}
          config={config}
          passMethods={passMethods}
          spelling={settings}
          browseRecordsContact={browseRecordsContact}
          renderPlanFields={renderPlanFields}
        />
        {scopeDetail && <section className="pt-4 text-caption empty:hidden">{scopeDetail}</section>}
      </DialogBody>
      <SessionStartFooter
        leading={<StudyRecordsPopover onLeave={onCancel} compact={footerShape !== 'single'} />}
        actions={
          isLoading
            ? placeholderActions(footerShape, confirmLabel)
            : startActions(state, {
                planScope,
                confirmLabel,
                onConfirm,
                attempt: continueAttempt,
                onRestartRecord: recordOpening?.onRestart,
              })
        }
        isLoading={isLoading}
        isBusy={isBusy}
      />
    </div>
  )
}

/** The footer as it is, or while that isn't known as it was last time: most likely it ends the same. */
function useFooterShape(planScope: SessionEntry, state: StartState) {
  // Nothing is stored for a plan scope until its footer has been known once.
  const last = useLocalPreferencesStore(({ sessionStartFooters }) => sessionStartFooters[planScope])
  const remember = useLocalPreferencesStore(({ setSessionStartFooter }) => setSessionStartFooter)
  const shape = footerShapeOf(state)
  // An error counts as not known: its shape is drawn but not remembered, and the next opening
  // still goes by the last real result.
  const isKnown = state.availability.state === 'ready' || state.availability.state === 'empty'
  // Writes to the store after drawing, not during it. The dependencies keep it from writing again
  // on renders that change neither the shape nor the scope.
  useEffect(() => {
    if (isKnown) remember(planScope, shape)
  }, [isKnown, planScope, shape, remember])
  // With nothing remembered, loading starts from a single button. A remembered 'attempt' gives two
  // buttons at once, and they are still two when the attempt arrives.
  return state.availability.state === 'loading' ? (last ?? 'single') : shape
}

const PLANS_NOTE = '下面是几套预设方案，每一项都可以自己改，改动记在这台设备上。'
/**
 * Looked up by the kind of resumption, so a further kind needs its own text here.
 */
const RESUMPTION_NOTES = {
  record: '接着上次沿用那场的词和顺序；重来会结束上次那场，从第一个词开始。',
  attempt: '接着上次：词和顺序不变，新设置下次生效。从头开始：结束上次那场，用新设置从第一个词开始。',
} as const

function explainerLines(
  explainer: string | readonly string[],
  hasPlans: boolean,
  { resumption }: StartState,
): readonly string[] {
  // The order is fixed: how the mode works, then the plans, then resuming. One string as
  // explainer, three plans and an open attempt make three lines; with a single plan and nothing to
  // resume, the explainer stands alone.
  return [
    ...(typeof explainer === 'string' ? [explainer] : explainer),
    ...(hasPlans ? [PLANS_NOTE] : []),
    ...(resumption ? [RESUMPTION_NOTES[resumption.kind]] : []),
  ]
}
