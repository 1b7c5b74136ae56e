/*
 * Settles how a Day is passed, starts its session and shows the view that fits. The wish for
 * spelling comes from the address first and the settings second, and it yields to judgment where
 * the mode does not allow it. One session then feeds the resume prompt and either the typing view
 * or the judging view. When the session offers retryEnd, a scene of its own replaces them all.
 */
import { useMemo } from 'react'
import { randomUuid } from '@/shared/contracts/ids/uuid'
import type { DayAttemptStrategy, ReviewQueueOrder } from '@/shared/contracts/learning/days'
import type { PassMethod, Side } from '@/shared/contracts/learning/enumerations'
import { ResumeDriftPrompt } from '@/ui/session/drift/ResumeDriftPrompt'
import { dayModeAllowsPassMethod } from '@/ui/session/kinds/session-kinds'
import { useSessionExclusionSettings } from '@/ui/session/plans/use-session-exclusion-settings'
import { useSessionPreviewConfig } from '@/ui/session/plans/use-session-preview-config'
import { useStartIntentOnce } from '@/ui/session/plans/use-start-intent-once'
import { NotEndedScene } from '@/ui/session/screen/NotEndedScene'
import { OfOneLearner } from '@/ui/session/screen/OfOneLearner'
import { PracticeSpellingSessionView } from '@/ui/session/spelling-screen/PracticeSpellingSessionView'
import { DayEnd } from './DayEnd'
import { PlannedDaySessionView } from './PlannedDaySessionView'
import { spellingPageOf } from './spelling-page'
import { type PlannedDaySession, usePlannedDaySession } from './use-planned-day-session'

interface StudyModePageContentProps {
  readonly bookId: string
  readonly mode: Side
  /** As the address has it. */
  readonly dayNumber: string
  readonly reviewQueueOrder?: ReviewQueueOrder | undefined
  readonly passMethod?: Exclude<PassMethod, 'browse'> | undefined
  readonly intent?: DayAttemptStrategy | undefined
}

/** Studies a planned Day. */
export function StudyModePageContent(props: StudyModePageContentProps) {
  return (
    <OfOneLearner>
      <StudiedDay {...props} />
    </OfOneLearner>
  )
}

function StudiedDay({ passMethod: asked, reviewQueueOrder, intent, ...day }: StudyModePageContentProps) {
  const { mode } = day
  const settings = useSessionExclusionSettings('planned-study')
  // The settings are asked only when the address names no pass method: 'judgment' in the address
  // wins over a saved 'spelling'.
  const wantsSpelling = (asked ?? settings.passMethod) === 'spelling'
  const passMethod = wantsSpelling && dayModeAllowsPassMethod(mode, 'spelling') ? 'spelling' : 'judgment'
  const session = usePlannedDaySession({
    ...day,
    passMethod,
    reviewQueueOrder: mode === 'review' ? reviewQueueOrder : undefined,
    intent: useStartIntentOnce(intent),
  })
  const { prompt, remainingWords } = session.resumeDrift
  const { retryEnd, returnToPreview } = session.actions
  // Stands after the hooks above; returning any earlier would change their order between renders.
  if (retryEnd) return <NotEndedScene retry={retryEnd} onBack={returnToPreview} />
  return (
    <>
      <ResumeDriftPrompt
        prompt={prompt}
        host="attempt"
        remainingWords={remainingWords}
        onCancel={returnToPreview}
      />
      {passMethod === 'spelling' ? <SpelledDay {...session} /> : <PlannedDaySessionView {...session} />}
    </>
  )
}

/** A Day whose words are typed. */
function SpelledDay({ state, actions }: Pick<PlannedDaySession, 'state' | 'actions'>) {
  const { form: chosenForm, errorMode } = useSessionPreviewConfig('planned-study')
  const form = chosenForm ?? 'dictation'
  const { mode, outcome } = state
  // The id lasts as long as mode and form do, for example planned:study:dictation: followed by a
  // uuid, so a mere redraw keeps it. Another form brings a fresh uuid.
  const sessionId = useMemo(() => `planned:${mode}:${form}:${randomUuid()}`, [mode, form])
  // An outcome that is there while the Day loads is not shown yet; the spelling page is drawn
  // instead.
  if (outcome && !state.isLoading) {
    const end = { state, actions, outcome, passMethod: 'spelling', backLabel: '返回学习预览' } as const
    return <DayEnd {...end} />
  }
  const page = spellingPageOf({ state, actions }, sessionId)
  return <PracticeSpellingSessionView page={page} form={form} errorMode={errorMode} exitMode="confirm" />
}
