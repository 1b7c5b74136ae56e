import { useRouter } from '@tanstack/react-router'
import { useState } from 'react'
import { useBusinessToday } from '@/ui/books/calendar/use-business-today'
import { PracticePreview } from '@/ui/practice/candidates/PracticePreview'
import { SmartReviewPreview } from '@/ui/practice/smart-review/SmartReviewPreview'
import type { PracticeMode } from '@/ui/session/kinds/session-kinds'
import { practiceSideOf } from '@/ui/session/practice-run/practice-identity'
import { type RecordIntent, recordIntentKey } from '@/ui/session/records/record-intent'
import { OfOneLearner } from '@/ui/session/screen/OfOneLearner'
import { PracticeSessionPage } from './PracticeSessionPage'

export interface PracticeModeSessionGateProps {
  readonly bookId: string
  readonly mode: PracticeMode
  readonly recordIntent?: RecordIntent | undefined
  readonly onRecordOpened?: (() => void) | undefined
  /** True when it has dealt with the refusal as a review that is locked. */
  readonly onReviewLocked?: ((error: unknown) => boolean) | undefined
  /** Opens the words that were never judged; smart review only. */
  readonly onOpenJudgmentList?: (() => void) | undefined
}

/** Leads from the preview of a practice mode into its session, and back. */
export function PracticeModeSessionGate(props: PracticeModeSessionGateProps) {
  return (
    <OfOneLearner>
      <PreviewOrSession {...props} />
    </OfOneLearner>
  )
}

interface Start {
  readonly intent: RecordIntent['intent']
  readonly startWordId?: string | undefined
  /** The study day that it began on. */
  readonly day: string
}

function PreviewOrSession(props: PracticeModeSessionGateProps) {
  const { bookId, mode, recordIntent, onRecordOpened, onReviewLocked, onOpenJudgmentList } = props
  const router = useRouter()
  // On the way to another page the address is already that of the other.
  const [side] = useState(() => practiceSideOf(mode, router.state.location.searchStr))
  const [start, setStart] = useState<Start | null>(null)
  const [consumedIntent, setConsumedIntent] = useState<string | null>(null)
  const today = useBusinessToday()
  const day = start?.day ?? today
  /** The day past whose target the learner goes on with smart review. The next one has a target of its own. */
  const [exceededDay, setExceededDay] = useState<string | null>(null)
  const continuation = {
    beyondTarget: exceededDay === day,
    onContinueBeyondTarget() {
      setExceededDay(day)
      setStart(null)
    },
  }

  function begin(intent: Start['intent'], startWordId?: string): void {
    setConsumedIntent(recordIntentKey(recordIntent))
    setStart({ intent, startWordId, day: today })
  }

  if (start) {
    return (
      <PracticeSessionPage
        bookId={bookId}
        mode={mode}
        side={side}
        openIntent={start.intent}
        startWordId={start.startWordId}
        onReturnToPreview={() => setStart(null)}
        onReviewLocked={onReviewLocked}
        onRecordOpened={onRecordOpened}
        continuation={continuation}
      />
    )
  }

  const preview = {
    bookId,
    onStart: begin,
    // The address keeps its intent: back on the preview, it must not open the same session again.
    recordIntent: recordIntentKey(recordIntent) === consumedIntent ? undefined : recordIntent,
  }
  if (mode !== 'fsrs') return <PracticePreview {...preview} mode={mode} side={side} />
  return <SmartReviewPreview {...preview} {...continuation} onOpenJudgmentList={onOpenJudgmentList} />
}
