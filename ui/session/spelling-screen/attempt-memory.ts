import type { TypedForm } from '@/ui/session/spelling/spelling-options'
import type { RememberedSpelling } from '@/ui/session/spelling/typed-word'

/** How the learner left each word, as long as the session and the form stay the same. */
export function createAttemptMemory() {
  let scope = ''
  let attempts = new Map<string, RememberedSpelling>()

  function within(sessionId: string, form: TypedForm) {
    const wanted = `${sessionId} ${form}`
    if (scope !== wanted) attempts = new Map()
    scope = wanted
    return attempts
  }

  return {
    recall: (sessionId: string, form: TypedForm, wordId: string): RememberedSpelling | undefined =>
      within(sessionId, form).get(wordId),
    keep(sessionId: string, remembered: RememberedSpelling): void {
      const { form, wordId } = remembered.attempt
      within(sessionId, form).set(wordId, remembered)
    },
  }
}
