/*
 * Turns the learner's presses into moves of the shared walk, and answers each with whether they
 * went on, stayed, or ended the Day. Both ways forward meet in one decision that advances, reads
 * the attempt again, or settles. Settling goes through the run's one pending promise, and its
 * failures come back as an answer.
 */
import type { PlannedSettlement } from '@/ui/session/day-attempt/use-planned-settlement'
import type { AdvanceAnswer } from '@/ui/session/spelling-stage/word-advance'
import { isDayBusy, isPassed, moveTo } from './day-walk'
import { catchUp } from './follow-attempt'
import { nextStep } from './next-step'
import { passSeenWord, type SeenWordParts } from './seen-words'
import { clearStepNotices, tellNoNextWord, tellNotSettled } from './step-notices'

/**
 * Index 0 gives 5, index 1 gives 4 and index 2 gives 3, then index 3 gives 5 again: the stretch
 * ahead stays between 3 and 5 places.
 */
const GROUP = 3

/** Words are fetched ahead in groups, of which at least one is complete. Gives how many that are after the index. */
const wordsAhead = (index: number) => Math.ceil((index + 1 + GROUP) / GROUP) * GROUP - index - 1

type DayStepsParts = SeenWordParts & Pick<PlannedSettlement, 'settle'>

/** The learner's steps from word to word, and to the end of the Day. */
export function createDaySteps(parts: DayStepsParts) {
  const { run } = parts
  const { store, change } = run

  async function settleDay(): Promise<AdvanceAnswer> {
    try {
      await parts.settle()
      clearStepNotices()
      return 'completed'
    } catch (error) {
      console.error('结算失败:', error)
      tellNotSettled()
      return 'unavailable'
    }
  }

  const settle = () => run.settleOnce(settleDay)

  function finish(): Promise<AdvanceAnswer> {
    // Set before the answer is known, so that a press after a failed settlement settles again and
    // does not mark the last word anew.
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
    // Read afresh, since passing a word has just changed what is passed and answered.
    const { index, passed, answer } = store.getState()
    const step = nextStep({ index, passed, answer, words: run.words() })
    if (step === 'catch up') return followServer()
    if (step === 'complete') return finish()
    clearStepNotices()
    change((walk) => moveTo(walk, index + 1))
    // From place 0 the learner is now at 1, so this asks from place 2 for 4 words, up to place 5.
    run.shown().attempt.preloadWordsAndResources(index + 2, wordsAhead(index + 1))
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
      return (await passSeenWord(parts)) ? goOn() : 'blocked'
    },
    previous(): void {
      change((walk) => (walk.index > 0 && !isDayBusy(walk) ? moveTo(walk, walk.index - 1) : walk))
    },
  }
}
