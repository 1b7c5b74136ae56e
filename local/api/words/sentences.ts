/*
 * Finds sentences by id and links a token of a sentence to a library word. The lookup tables are
 * built once, when the module loads.
 */
import type { SentenceWordAnswer } from '@/shared/contracts/content/sentence-word'
import { Refusal } from '../data/refusal'
import type { Served } from '../data/served'
import { type LibrarySentence, type LibraryWord, libraryWords } from '../data/words/library'

function sentencesOf(word: LibraryWord): readonly LibrarySentence[] {
  return [...word.examples, ...word.exam_examples, ...word.long_sentences]
}

const sentences = new Map(
  libraryWords.flatMap((word) => sentencesOf(word).map((sentence) => [sentence.id, sentence] as const)),
)

export function sentenceById(id: string): LibrarySentence {
  const sentence = sentences.get(id)
  if (!sentence) throw new Refusal('NOT_FOUND')
  return sentence
}

const bySpelling = new Map(libraryWords.map((word) => [word.spelling.toLowerCase(), word.id]))
/**
 * The last entry for a key wins in a Map, so reversing the library lets its earliest word keep a
 * form that several words share.
 */
const byForm = new Map(
  libraryWords.toReversed().flatMap((word) => word.inflected_forms.map((form) => [form, word.id] as const)),
)

/** The word of the library behind one token of a sentence, if there is one. */
export function wordInSentence(sentenceId: string, tokenIndex: number): Served<typeof SentenceWordAnswer> {
  const tokens = sentenceById(sentenceId).sentence.match(/[A-Za-z]+(?:'[A-Za-z]+)?/g) ?? []
  const token = tokens[tokenIndex]?.toLowerCase() ?? ''
  const word_id = bySpelling.get(token) ?? byForm.get(token) ?? null
  return { kind: word_id === null ? 'not_in_library' : 'word', word_id }
}
