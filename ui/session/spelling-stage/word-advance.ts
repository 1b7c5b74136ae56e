import { createStore } from 'zustand'
import type { SpellingWordResult } from '@/ui/session/spelling/typed-word'

/** `blocked` and `unavailable` keep the learner on the word. */
export type AdvanceAnswer = 'blocked' | 'unavailable' | 'advanced' | 'completed'

interface WordAdvance {
  readonly kind: 'here' | 'pending' | 'blocked' | 'gone'
}

/** The learner's way on from one word: one attempt at a time, and none once the session has moved on. */
export function createWordAdvance() {
  const store = createStore<WordAdvance>(() => ({ kind: 'here' }))

  return {
    store,
    /** A try after a refusal hands over the word as it is rated by then. */
    async run(
      finalize: () => SpellingWordResult | null,
      hand: (result: SpellingWordResult) => Promise<AdvanceAnswer>,
    ): Promise<void> {
      const { kind } = store.getState()
      const result = kind === 'pending' || kind === 'gone' ? null : finalize()
      if (!result) return
      store.setState({ kind: 'pending' })
      const answer = await hand(result).catch((error: unknown): AdvanceAnswer => {
        console.error('拼写没能进入下一个:', error)
        return 'unavailable'
      })
      if (answer === 'unavailable') store.setState({ kind: 'here' })
      else store.setState({ kind: answer === 'blocked' ? 'blocked' : 'gone' })
    },
  }
}
