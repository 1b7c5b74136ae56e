import type { AdvanceAnswer } from '@/ui/session/spelling-stage/SpellingStage'
import type { DayRun } from './day-run'
import { isDayBusy, isPassed, moveTo } from './day-walk'
import { catchUp } from './follow-attempt'
import { nextStep } from './next-step'
import { passSeenWord } from './seen-words'
import { clearStepNotices, tellNoNextWord, tellNotSettled } from './step-notices'

const GROUP = 3

/** Words are fetched ahead in groups, of which at least one is complete. Gives how many that are after the index. */
export const wordsAhead = (index: number) => Math.ceil((index + 1 + GROUP) / GROUP) * GROUP - index - 1

/** The learner's steps from word to word, and to the end of the Day. */
export function createDaySteps(run: DayRun) {
  const { store, surroundings, change } = run
  let settling: Promise<AdvanceAnswer> | null = null

  async function settleDay(): Promise<AdvanceAnswer> {
    try {
      await surroundings().settle()
      clearStepNotices()
      return 'completed'
    } catch (error) {
      console.error('结算失败:', error)
      tellNotSettled()
      return 'unavailable'
    }
  }

  function settle(): Promise<AdvanceAnswer> {
    if (settling) return settling
    change((walk) => ({ ...walk, isSettling: true }))
    settling = settleDay().finally(() => {
      settling = null
      change((walk) => ({ ...walk, isSettling: false }))
    })
    return settling
  }

  function finish(): Promise<AdvanceAnswer> {
    change((walk) => ({ ...walk, isAtEnd: true }))
    return settle()
  }

  async function followServer(): Promise<AdvanceAnswer> {
    const [read] = await Promise.allSettled([catchUp(run)])
    if (read.status === 'rejected') {
      tellNoNextWord()
      return 'unavailable'
    }
    if (!read.value) return 'blocked'
    return read.value.current_index < read.value.total_words ? 'advanced' : finish()
  }

  async function goOn(): Promise<AdvanceAnswer> {
    const { index, passed, answer } = store.getState()
    const step = nextStep({ index, passed, answer, words: surroundings().words })
    if (step === 'catch up') return followServer()
    if (step === 'complete') return finish()
    clearStepNotices()
    change((walk) => moveTo(walk, index + 1))
    surroundings().preload(index + 2, wordsAhead(index + 1))
    return 'advanced'
  }

  return {
    /** From a word that is judged. */
    async next(): Promise<AdvanceAnswer> {
      const walk = store.getState()
      if (isDayBusy(walk)) return 'blocked'
      if (walk.isAtEnd) return settle()
      return isPassed(walk) ? goOn() : 'blocked'
    },
    /** Marks the word as seen, and goes on. */
    async seenNext(): Promise<AdvanceAnswer> {
      if (store.getState().isAtEnd) return settle()
      return (await passSeenWord(run)) ? goOn() : 'blocked'
    },
    previous(): void {
      change((walk) => (walk.index > 0 && !isDayBusy(walk) ? moveTo(walk, walk.index - 1) : walk))
    },
  }
}
