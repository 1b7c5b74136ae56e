import type { FactWord, FactWordGroup } from './session-fact'

type GroupedWord = Pick<FactWord, 'id' | 'spelling' | 'meaning' | 'wordId'>

/** The groups stand in the order in which the words first name them. */
export function groupWordsBy<Word extends GroupedWord>(
  words: readonly Word[],
  keyOf: (word: Word) => string,
): readonly FactWordGroup[] {
  const groups = new Map<string, FactWord[]>()
  for (const word of words) {
    const { id, spelling, meaning, wordId } = word
    const key = keyOf(word)
    const group = groups.get(key) ?? []
    groups.set(key, group)
    group.push({ id, spelling, meaning, ...(wordId !== undefined && { wordId }) })
  }
  return [...groups].map(([key, grouped]) => ({ key, label: key, words: grouped }))
}
