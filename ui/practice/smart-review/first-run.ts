interface FirstRunFlags {
  readonly completedLocally: boolean
  /** Null before any choice. */
  readonly skipOtherModesToday: boolean | null
}

/** Whoever has answered its last question in the settings needs no introduction. */
export function shouldShowSmartReviewWizard({
  completedLocally,
  skipOtherModesToday,
}: FirstRunFlags): boolean {
  return !completedLocally && skipOtherModesToday === null
}
