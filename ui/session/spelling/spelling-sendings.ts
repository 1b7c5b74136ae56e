import { randomUuid } from '@/shared/contracts/ids/uuid'
import type { Judgment } from '@/shared/contracts/learning/enumerations'
import { judgmentOfRating } from './spelling-word'
import type { SpellingWordResult } from './typed-word'

interface SentRating {
  readonly eventId: string
  readonly judgment: Judgment
}

/** Under which ids a word's rating goes out. What may have arrived already keeps its id. */
export interface SpellingSending {
  readonly spellingEventId: string
  /** The first judgment of the word in this session. */
  readonly original: SentRating
  /** What the learner thinks by now, where that is something else. */
  readonly correction: SentRating | null
}

type RatedWord = Pick<SpellingWordResult, 'wordId' | 'userJudgment' | 'revisedFrom'>

const finalJudgmentOf = ({ original, correction }: SpellingSending) => (correction ?? original).judgment

/** Knows for one session what was sent of each typed word, whichever form it was typed in. */
export function createSpellingSendings(newEventId: () => string = randomUuid) {
  const latest = new Map<string, SpellingSending>()
  const saved = new Set<SpellingSending>()

  function firstSending(first: Judgment, final: Judgment): SpellingSending {
    const original = { eventId: newEventId(), judgment: first }
    const correction = final === first ? null : { eventId: newEventId(), judgment: final }
    return { spellingEventId: newEventId(), original, correction }
  }

  return {
    /**
     * How to send what the learner thinks of the word; null when that is saved. A rating that was refused goes out again
     * as it was, a changed one as a correction. A rated word that is skipped when it comes again keeps its rating. What
     * was saved of a word that the session doesn't count as judged it has dropped since then: the word is said anew.
     */
    next({ wordId, userJudgment, revisedFrom }: RatedWord, isJudged: boolean): SpellingSending | null {
      const final = judgmentOfRating[userJudgment ?? 'fuzzy']
      const last = latest.get(wordId)
      const sent = last && saved.has(last) && !isJudged ? undefined : last
      if (sent && saved.has(sent) && userJudgment === null) return null
      if (sent && finalJudgmentOf(sent) === final) return saved.has(sent) ? null : sent
      const next = sent
        ? { ...sent, correction: { eventId: newEventId(), judgment: final } }
        : firstSending(revisedFrom ? judgmentOfRating[revisedFrom] : final, final)
      latest.set(wordId, next)
      return next
    },

    /** The session took it, be it to send it later. */
    confirm(sending: SpellingSending): void {
      saved.add(sending)
    },
  }
}
