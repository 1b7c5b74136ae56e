import { useRouter } from '@tanstack/react-router'
import { useState } from 'react'
import { PracticePreview } from '@/ui/practice/candidates/PracticePreview'
import { SmartReviewPreview } from '@/ui/practice/smart-review/SmartReviewPreview'
import type { PracticeMode } from '@/ui/session/endpoints/session-kinds'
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
}

function PreviewOrSession(props: PracticeModeSessionGateProps) {
  const { bookId, mode, recordIntent, onRecordOpened, onReviewLocked, onOpenJudgmentList } = props
  const router = useRouter()
  // On the way to another page the address is already that of the other.
  const [side] = useState(() => practiceSideOf(mode, router.state.location.searchStr))
  const [start, setStart] = useState<Start | null>(null)
  const [beyondTarget, setBeyondTarget] = useState(false)
  const [consumedIntent, setConsumedIntent] = useState<string | null>(null)

  function begin(intent: Start['intent'], startWordId?: string): void {
    setConsumedIntent(recordIntentKey(recordIntent))
    setStart({ intent, startWordId })
  }
  const returnToPreview = () => setStart(null)

  if (start) {
    return (
      <PracticeSessionPage
        bookId={bookId}
        mode={mode}
        side={side}
        openIntent={start.intent}
        startWordId={start.startWordId}
        onReturnToPreview={returnToPreview}
        onReviewLocked={onReviewLocked}
        onRecordOpened={onRecordOpened}
        continuation={{
          beyondTarget,
          onContinueBeyondTarget() {
            setBeyondTarget(true)
            returnToPreview()
          },
        }}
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
  return (
    <SmartReviewPreview
      {...preview}
      beyondTarget={beyondTarget}
      onContinueBeyondTarget={() => setBeyondTarget(true)}
      onOpenJudgmentList={onOpenJudgmentList}
    />
  )
}
