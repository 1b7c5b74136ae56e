/*
 * Chooses between the introduction and the review page. On a first run it waits for the number of
 * unjudged words, shows the loading preview meanwhile and then the wizard; completing the wizard
 * switches to the page. The page gets all the props unchanged, inside a context that carries the
 * book.
 */
import { useState } from 'react'
import { isUuid } from '@/shared/contracts/ids/uuid'
import { SmartReviewWizard } from '@/ui/practice/wizard/SmartReviewWizard'
import { PreviewMarkContext } from '@/ui/session/preview-shell/PreviewMarkContext'
import {
  useSkipOtherModesToday,
  useSmartReviewOnboardingCompleted,
} from '@/ui/session/review-settings/local-flags'
import { shouldShowSmartReviewWizard } from './first-run'
import { SmartReviewLoading } from './SmartReviewLoading'
import { SmartReviewPage, type SmartReviewPageProps } from './SmartReviewPage'
import { useUnjudgedTotal } from './use-unjudged-total'

/** What smart review shows before a session begins; the first time, its introduction. */
export function SmartReviewPreview(props: SmartReviewPageProps) {
  const { bookId } = props
  const completedLocally = useSmartReviewOnboardingCompleted().value
  const skipOtherModesToday = useSkipOtherModesToday().value
  // The wizard writes these flags itself, and still has something to say then.
  const [isFirstRun, setFirstRun] = useState(() =>
    shouldShowSmartReviewWizard({ completedLocally, skipOtherModesToday }),
  )
  // The choice was made at the first render, so this callback is what ends the introduction, not a
  // change of the flags.
  if (isFirstRun) return <FirstRun bookId={bookId} onCompleted={() => setFirstRun(false)} />
  return (
    <PreviewMarkContext bookId={bookId}>
      <SmartReviewPage {...props} />
    </PreviewMarkContext>
  )
}

interface FirstRunProps {
  readonly bookId: string
  readonly onCompleted: () => void
}

function FirstRun({ bookId, onCompleted }: FirstRunProps) {
  // An id that is no UUID is asked about as an empty one.
  const { total, isAnswered } = useUnjudgedTotal(isUuid(bookId) ? bookId : '')
  if (!isAnswered) return <SmartReviewLoading />
  // An answer without a number is passed on as 0 words.
  return <SmartReviewWizard bookId={bookId} unscheduledTotal={total ?? 0} onCompleted={onCompleted} />
}
