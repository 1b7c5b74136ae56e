/*
 * Chooses how a practice session is passed: by reading, by typing or by judging each word. The
 * pass method in the learner's settings decides, except that smart review is never merely read.
 * Typed and judged sessions share one practice session, created here and handed whole to the view,
 * and the question about changed words is drawn next to whichever view it is. The reading page
 * gets the same options but runs outside that session.
 */
import type { Side } from '@/shared/contracts/learning/enumerations'
import { PracticeBrowsePage } from '@/ui/practice/reading/PracticeBrowsePage'
import { ResumeDriftPrompt } from '@/ui/session/drift/ResumeDriftPrompt'
import type { PracticeMode } from '@/ui/session/kinds/session-kinds'
import { useSessionExclusionSettings } from '@/ui/session/plans/use-session-exclusion-settings'
import { useSessionPreviewConfig } from '@/ui/session/plans/use-session-preview-config'
import {
  type PracticeSession,
  type PracticeSessionOptions,
  usePracticeSession,
} from '@/ui/session/practice-run/use-practice-session'
import type { PracticeExits } from '@/ui/session/practice-run/use-practice-wrapup'
import { PracticeSpellingSessionView } from '@/ui/session/spelling-screen/PracticeSpellingSessionView'
import { JudgmentSessionView } from './JudgmentSessionView'

interface PracticeSessionPageProps extends PracticeExits {
  readonly bookId: string
  readonly mode: PracticeMode
  readonly side: Side
  /**
   * Whether to take up the last record or begin anew; it is passed on untouched to the reading
   * page or the session.
   */
  readonly openIntent: 'continue' | 'restart'
  readonly startWordId?: string | undefined
  /** How smart review goes on past the soft target of the day. */
  readonly continuation: {
    /**
     * True once the learner has chosen to go on past the target of the day on which this session
     * started.
     */
    readonly beyondTarget: boolean
    readonly onContinueBeyondTarget: () => void
  }
}

/** A session of practice, passed as the learner's plan says. */
export function PracticeSessionPage({ side, continuation, ...session }: PracticeSessionPageProps) {
  const { mode } = session
  // Any method other than "browse" or "spelling" ends in judging, and so does "browse" in smart
  // review.
  const { passMethod } = useSessionExclusionSettings(mode)
  // Smart review lives from judgments: reading alone would leave its words due.
  if (passMethod === 'browse' && mode !== 'fsrs') {
    // The condition above also narrows the mode to one without "fsrs". The continuation isn't
    // passed on, as it concerns smart review.
    return <PracticeBrowsePage {...session} mode={mode} side={side} />
  }
  return (
    <PracticeJudgmentSessionPage
      {...session}
      isSpelled={passMethod === 'spelling'}
      fsrsBeyondTarget={continuation.beyondTarget}
      onContinueBeyondTarget={continuation.onContinueBeyondTarget}
    />
  )
}

interface JudgmentSessionPageProps extends PracticeSessionOptions {
  /**
   * Taken out before the rest goes to usePracticeSession, as it merely picks the view.
   */
  readonly isSpelled: boolean
}

/** A session whose words are judged, or typed. */
function PracticeJudgmentSessionPage({ isSpelled, ...options }: JudgmentSessionPageProps) {
  const session = usePracticeSession(options)
  // The prompt stands outside both views, so typed and judged sessions ask in the same way, and
  // cancelling leads back to the preview.
  const { prompt, remainingWords, walkedNone } = session.state.resumeDrift
  return (
    <>
      <ResumeDriftPrompt
        prompt={prompt}
        host="record"
        remainingWords={remainingWords}
        walkedNone={walkedNone}
        onCancel={options.onReturnToPreview}
      />
      {isSpelled ? <SpelledSession session={session} /> : <JudgmentSessionView {...session} />}
    </>
  )
}

/**
 * A component of its own, so that the spelling settings are read by a hook only when the session
 * is typed; a hook can't be called conditionally in the page above. Without a chosen form it falls
 * back to dictation.
 */
function SpelledSession({ session }: { readonly session: PracticeSession }) {
  const { form, errorMode } = useSessionPreviewConfig(session.state.mode)
  return <PracticeSpellingSessionView page={session} form={form ?? 'dictation'} errorMode={errorMode} />
}
