/** How far a read has come, and whether it found anything. */
type Presence = 'pending' | 'failed' | 'present' | 'absent'

interface BookPromptFacts {
  readonly activeBook: Presence
  /** Books to choose from. */
  readonly books: Presence
  /** The learner has been asked since a book was last active. */
  readonly alreadyPrompted: boolean
  readonly bookStageOpen: boolean
}

/** A learner without a book is asked for one, once; any other notice waits until that is decided. */
export function decideBookAutoPrompt({ activeBook, books, alreadyPrompted, bookStageOpen }: BookPromptFacts) {
  const lacksBook = !alreadyPrompted && activeBook === 'absent'
  const promptBookSelection = lacksBook && books === 'present'
  const isUndecided = (!alreadyPrompted && activeBook === 'pending') || (lacksBook && books === 'pending')
  return {
    promptBookSelection,
    osSupportNoticeAllowed: !promptBookSelection && !isUndecided && !bookStageOpen,
  }
}

interface ReadState {
  readonly isPending: boolean
  readonly isError: boolean
}

export function presenceOf({ isPending, isError }: ReadState, hasFound: boolean): Presence {
  if (isPending) return 'pending'
  if (isError) return 'failed'
  return hasFound ? 'present' : 'absent'
}
