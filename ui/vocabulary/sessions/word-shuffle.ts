import type { VocabularyItem } from '@/ui/word/notebook/vocabulary-item'

/** A copy in random order, every order as likely as any other. */
export function shuffleWords<Word>(words: readonly Word[], random: () => number = Math.random): Word[] {
  const left = [...words]
  return words.flatMap(() => left.splice(Math.floor(random() * left.length), 1))
}

/** Puts the same words into the same random order again, until it forgets it. */
export function createWordShuffle(random?: () => number) {
  let places: ReadonlyMap<string, number> = new Map()

  return {
    apply(words: readonly VocabularyItem[]): readonly VocabularyItem[] {
      const isSameSet = words.length === places.size && words.every(({ id }) => places.has(id))
      if (!isSameSet) places = new Map(shuffleWords(words, random).map(({ id }, place) => [id, place]))
      const placeOf = ({ id }: VocabularyItem) => places.get(id) ?? 0
      return words.toSorted((one, other) => placeOf(one) - placeOf(other))
    },
    forget(): void {
      places = new Map()
    },
  }
}
