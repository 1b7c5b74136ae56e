/*
 * Holds sample words in state and derives ids and facts from them, so an edit reaches all three
 * together. The length counts only at the first render.
 */
import { useCallback, useMemo, useState } from 'react'
import type { FactsOf } from '@/ui/word/columns/list-cells'
import { factsOfWord, type ListedWord, sampleList } from './list.fixture'

export interface WordEdits {
  markKnown(ids: ReadonlySet<string>): void
  remove(ids: ReadonlySet<string>): void
}

/** A learner's list in memory, with the changes that the learner makes to it. */
export function useSampleWords(length: number) {
  const [words, setWords] = useState(() => sampleList(length))
  // Updates work from the previous list, so the edits need no dependencies and stay the same
  // object throughout.
  const edits = useMemo<WordEdits>(() => {
    const known = (word: ListedWord): ListedWord => ({ ...word, judgment: 'recognized' })
    return {
      markKnown: (ids) => setWords((before) => before.map((word) => (ids.has(word.id) ? known(word) : word))),
      remove: (ids) => setWords((before) => before.filter(({ id }) => !ids.has(id))),
    }
  }, [])
  const ids = useMemo(() => words.map(({ id }) => id), [words])
  const facts = useMemo(() => new Map(words.map((word) => [word.id, factsOfWord(word)])), [words])
  // Changes whenever the words do; a removed id yields undefined.
  const factsOf = useCallback<FactsOf>((id) => facts.get(id), [facts])
  return { words, ids, factsOf, edits }
}
