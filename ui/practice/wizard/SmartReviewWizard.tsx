export interface SmartReviewWizardProps {
  readonly bookId: string
  /** Words of the book that were never judged; 0 while unknown. */
  readonly unscheduledTotal: number
  readonly onCompleted: () => void
}

// NOT BUILT
export function SmartReviewWizard(_props: SmartReviewWizardProps) {
  return null
}
