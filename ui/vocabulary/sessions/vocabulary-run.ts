import { randomUuid } from '@/shared/contracts/ids/uuid'
import type { Side } from '@/shared/contracts/learning/enumerations'
import { createWalkStore } from '@/ui/session/practice-run/walk-store'
import { beginVocabularyWalk, type ChosenBatch, type VocabularyWalk } from './vocabulary-walk'

export type VocabularyRun = ReturnType<typeof createVocabularyRun>

/** The sessions of one screen over words of the notebook, one after the other. */
export function createVocabularyRun(side: Side) {
  const begin = (isRestart: boolean, batch: ChosenBatch | null) =>
    beginVocabularyWalk({
      sessionId: `vocabulary:${randomUuid()}`,
      isRestart,
      batch,
    })
  const walks = createWalkStore<VocabularyWalk>(begin(false, null))

  return {
    mode: 'vocabulary' as const,
    side,
    ...walks,
    /** Other words are another session: the record and the study time of the one before are none of theirs. */
    begin(batch: ChosenBatch): void {
      walks.store.setState(begin(walks.walk().isRestart, batch), true)
    },
    /** The next session waits for its words. */
    restart(): void {
      walks.store.setState(begin(true, null), true)
    },
  }
}
