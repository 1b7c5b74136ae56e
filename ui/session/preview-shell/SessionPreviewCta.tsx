/*
 * Carries the learner from the preview's button into a session. A press opens the start dialog;
 * its answer goes through `confirm`, which closes the dialog and lets `nextQuestion` choose
 * between the completed-day dialog, the check for changed words, and starting at once. All of
 * these lead to `run`, which picks browsing or the normal start and passes through
 * `beforeScopeStart` if the page gave one. A `restart` flag travels along the whole way and
 * decides which options the page receives.
 */
import { type ComponentProps, type ReactNode, useRef, useState } from 'react'
import type { SessionRecordPeek } from '@/shared/contracts/learning/record-answers'
import { ignoreHeldEnter } from '@/ui/kit/buttons/held-enter'
import { LoadingButton } from '@/ui/kit/buttons/LoadingButton'
import { useFocusWhenFree } from '@/ui/kit/buttons/use-focus-when-free'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { PlayIcon } from '@/ui/kit/icons/icons'
import { useSessionPlan } from '@/ui/session/plans/use-session-plan'
import { useSessionPreviewConfig } from '@/ui/session/plans/use-session-preview-config'
import { type RecordIntent, recordIntentKey } from '@/ui/session/records/record-intent'
import type { ContinueAttempt } from '@/ui/session/start-dialog/continue-attempt'
import { SessionStartDialog } from '@/ui/session/start-dialog/SessionStartDialog'
import { CompletedDayDialog } from './CompletedDayDialog'
import { nextQuestion, type ResumableSession, resumedSession } from './start-flow'
import { useOncePerKey } from './use-once-per-key'

/** How the page is to begin its session. */
export interface PreviewStartOptions {
  /** What was begun before ends, and the settings of now hold. */
  readonly restartWithNewSettings: true
}
type StartAction = (options?: PreviewStartOptions) => void

type ForDialog = Pick<
  ComponentProps<typeof SessionStartDialog>,
  | 'mode'
  | 'planScope'
  | 'modeLabel'
  | 'explainer'
  | 'availability'
  | 'skippedReveal'
  | 'spellingAvailable'
  | 'browseRecordsContact'
  | 'renderPlanFields'
>

interface SessionPreviewCtaProps extends ForDialog {
  readonly ctaLabel: string
  /** Of the dialog's button, when it differs from that of the page. */
  readonly confirmLabel?: string | undefined
  readonly onStart: StartAction
  /** Reads the words without judging them. */
  readonly onBrowse?: StartAction | undefined
  /**
   * Affects only what the start dialog offers, and defaults to whether `onBrowse` was given. Which
   * path is taken depends on `onBrowse` and the plan's pass method.
   */
  readonly browseAvailable?: boolean | undefined
  /** With these the page holds whether the dialog is open. */
  readonly settingsOpen?: boolean | undefined
  readonly onSettingsOpenChange?: ((open: boolean) => void) | undefined
  /** The Day is complete: the learner is told so before it begins again. */
  readonly completedDayRestart?: boolean | undefined
  readonly continueAttempt?: ContinueAttempt | null | undefined
  readonly recordPreview?: SessionRecordPeek | null | undefined
  readonly recordIntent?: RecordIntent | undefined
  readonly scopeResume?: ResumableSession | undefined
  /** Calls `proceed` once the start may go on. */
  readonly beforeScopeStart?:
    | ((kind: 'new' | 'resume', startedAt: string | null, sessionKey: string, proceed: () => void) => unknown)
    | undefined
  /** Asks about words that changed since, and calls one of the two. */
  readonly onResumeIntercept?:
    | ((ways: { readonly proceed: () => void; readonly backToStart: () => void }) => void)
    | undefined
}

/** The one thing to press on a preview: through the start dialog, and what else there is to ask, into the session. */
export function SessionPreviewCta({
  ctaLabel,
  confirmLabel = ctaLabel,
  onStart,
  onBrowse,
  browseAvailable = onBrowse !== undefined,
  settingsOpen,
  onSettingsOpenChange,
  completedDayRestart = false,
  continueAttempt,
  recordPreview,
  recordIntent,
  scopeResume,
  beforeScopeStart,
  onResumeIntercept,
  ...dialog
}: SessionPreviewCtaProps) {
  // Used only while `settingsOpen` is undefined. Once the page passes a value, even false, that
  // value wins, so the page must update it in `onSettingsOpenChange` for the dialog to open or
  // close.
  const [ownOpen, setOwnOpen] = useState(false)
  // Null means the completed-day dialog is closed. An object is needed because `restart: false` is
  // a valid waiting answer, which a bare boolean could not tell from having no question.
  const [completedStart, setCompletedStart] = useState<{ readonly restart: boolean } | null>(null)
  const { effectiveConfig } = useSessionPlan(dialog.planScope ?? dialog.mode)

  function setOpen(open: boolean): void {
    setOwnOpen(open)
    onSettingsOpenChange?.(open)
  }
  // Arriving with a record intent opens the dialog without a press. It goes through `setOpen`, so
  // a page that holds the open state hears of it too.
  useOncePerKey(recordIntentKey(recordIntent), true, () => setOpen(true))

  // Browsing needs both a handler from the page and a plan set to browse; if either is missing,
  // the normal start is used.
  const path = onBrowse && effectiveConfig.passMethod === 'browse' ? 'browse' : 'start'

  // The last step of every way in. With `restart` the page's action gets `restartWithNewSettings:
  // true`; otherwise it is called with no argument at all.
  function run(restart: boolean): void {
    const act = path === 'browse' && onBrowse ? onBrowse : onStart
    const proceed = () => (restart ? act({ restartWithNewSettings: true }) : act())
    if (!beforeScopeStart) {
      proceed()
      return
    }
    // `beforeScopeStart` receives `proceed` instead of a finished start, so the session begins
    // only if and when it calls it. Its return value is ignored. With a session to resume it gets
    // that session's start time and key; otherwise the kind is 'new' and the start time null.
    const resumed = resumedSession(restart, scopeResume, recordPreview)
    if (resumed) beforeScopeStart('resume', resumed.startedAt, resumed.sessionKey, proceed)
    else beforeScopeStart('new', null, '', proceed)
  }

  function confirm(restart: boolean): void {
    // Closes first, so that a following question does not open on top of the start dialog.
    // `backToStart` below opens it again.
    setOpen(false)
    // A continue attempt or a resumable record is enough to count as something to continue. The
    // changed-words question is only on offer when the page can ask it.
    const question = nextQuestion({
      path,
      restart,
      isDayCompleted: completedDayRestart,
      canContinue: Boolean(continueAttempt) || recordPreview?.kind === 'resumable',
      asksAboutChanges: onResumeIntercept !== undefined,
    })
    // Remembers which button was pressed while the learner answers, so that confirming the
    // completed-day dialog runs with the same `restart` value.
    if (question === 'completed-day') setCompletedStart({ restart })
    else if (question === 'changed-words') {
      // Going on from here means continuing, so `run` gets false and the page's action receives no
      // restart option.
      onResumeIntercept?.({ proceed: () => run(false), backToStart: () => setOpen(true) })
    } else run(restart)
  }
  const onRestart = () => confirm(true)

  // `onRestart` is spread in after the attempt's own fields, so it replaces one of the same name.
  // The continue attempt and the record preview therefore share one restart route,
  // `confirm(true)`, which still passes through the questions above.
  return (
    <>
      <StartButton
        mode={dialog.mode}
        isWaiting={dialog.availability?.state === 'loading'}
        onPress={() => setOpen(true)}
      >
        {ctaLabel}
      </StartButton>
      <SessionStartDialog
        {...dialog}
        open={settingsOpen ?? ownOpen}
        onOpenChange={setOpen}
        confirmLabel={confirmLabel}
        onConfirm={() => confirm(false)}
        browseAvailable={browseAvailable}
        continueAttempt={continueAttempt && { ...continueAttempt, onRestart }}
        recordOpening={recordPreview && { preview: recordPreview, onRestart }}
      />
      <CompletedDayDialog
        open={completedStart !== null}
        confirmLabel={confirmLabel}
        onClose={() => setCompletedStart(null)}
        onConfirm={() => run(completedStart?.restart ?? false)}
      />
    </>
  )
}

interface StartButtonProps {
  readonly mode: SessionPreviewCtaProps['mode']
  /** The words are being read. */
  readonly isWaiting: boolean
  readonly onPress: () => void
  readonly children: ReactNode
}

/**
 * The button's pending state follows the loading of the preview settings, not of the words:
 * `isWaiting` only steers focus. If the settings can't be read, a message with a retry appears
 * below the button.
 */
function StartButton({ mode, isWaiting, onPress, children }: StartButtonProps) {
  const { loading, isError, refetch } = useSessionPreviewConfig(mode)
  const buttonRef = useRef<HTMLButtonElement>(null)
  // This condition is constant, while that of the second call turns true again each time the words
  // finish loading, which gives focus a further chance to return here.
  useFocusWhenFree(buttonRef, true)
  // Reading the words again takes away the button that asked for it.
  useFocusWhenFree(buttonRef, !isWaiting)
  return (
    <div className="flex flex-col items-center">
      <LoadingButton
        ref={buttonRef}
        size="lg"
        pending={loading}
        onClick={onPress}
        onKeyDown={ignoreHeldEnter}
        className="min-w-44"
      >
        <PlayIcon />
        {children}
      </LoadingButton>
      {isError && <InlineFeedback message="设置读取失败，无法开始" onAction={refetch} />}
    </div>
  )
}
