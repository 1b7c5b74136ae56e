/*
 * Checks the finished library and books against the rules that the hand-written entries must keep.
 * The first tests run over all words: unique spellings, links that resolve, sentences that contain
 * their word and analyses that fit. The later ones pin down particular books, whose sizes,
 * overlaps and order of words are relied on elsewhere. Most checks collect the spellings that fail
 * and compare them with an expected list, so a failure names the words to mend.
 */
import { expect, test } from 'vitest'
import { rootsById } from '../roots-content/library'
import { libraryBooks } from './books'
import { type LibraryWord, libraryWords, surfaceIn, wordsById } from './library'
import { RELATION_TYPES } from './types'

/**
 * A spelling written twice takes up one key here, so the map ends up smaller than the list; the
 * first test rests on that.
 */
const bySpelling = new Map(libraryWords.map((word) => [word.spelling, word]))

/**
 * The words of a book in study order, its Days run together. An unknown key gives an empty list.
 */
function booksWords(key: string): readonly LibraryWord[] {
  const ids = libraryBooks.find((book) => book.key === key)?.study_days.flat() ?? []
  // An id without an entry is dropped silently. The test of the Days makes up for it by comparing
  // this length with the number of distinct ids.
  return ids.flatMap((id) => wordsById.get(id) ?? [])
}

function spellings(words: readonly LibraryWord[], fails: (word: LibraryWord) => boolean) {
  return words.filter(fails).map((word) => word.spelling)
}

const sentencesOf = (word: LibraryWord) => [...word.examples, ...word.exam_examples, ...word.long_sentences]

// A missing sound arrives as an empty string and not as a pair of bare slashes, which is why a
// plain truth test finds it.
test('no word is written twice, and each can be read aloud', () => {
  expect(bySpelling.size).toBe(libraryWords.length)
  expect(spellings(libraryWords, (word) => !word.pronunciations.us || !word.pronunciations.uk)).toEqual([])
})

// Links may lead to a word or to a word part, related words to words alone. A related word without
// a meaning of its own has '' there, so it fails as well, and so does a word related to itself.
test('every link and every related word leads somewhere', () => {
  const broken = libraryWords.flatMap((word) => [
    ...word.markup_links
      .filter(({ target_id: id }) => !id || !(wordsById.has(id) || rootsById.has(id)))
      .map((link) => `${word.spelling} → ${link.target_identifier}`),
    ...word.relations
      .flatMap((relation) => relation.words)
      .filter((related) => !wordsById.has(related.id) || related.meaning === '' || related.id === word.id)
      .map((related) => `${word.spelling} ~ ${related.spelling}`),
  ])
  expect(broken).toEqual([])
})

// The field is left off when neither the spelling nor a derived form is found. The cure is a form
// in the table of irregular ones or another sentence.
test('every sentence holds its word in a form that search knows', () => {
  expect(spellings(libraryWords, (word) => sentencesOf(word).some((item) => !item.matched_surface))).toEqual(
    [],
  )
})

test('an analysis spells its sentence and marks the word, but for the one that is meant to fail', () => {
  const broken = spellings(libraryWords, (word) =>
    word.long_sentences.some(({ sentence, reader_parse: parse }) => {
      // A long sentence without an analysis counts as broken, just like one with a wrong analysis.
      if (!parse) return true
      // Each index that the analysis uses, for the word itself and for the notes; one beyond the
      // last segment finds nothing and fails below.
      const places = [
        parse.targetRef,
        ...parse.sections.flatMap((section) => section.items).flatMap((item) => item.refs ?? []),
      ]
      // The segments must give back the sentence character by character, spaces and punctuation
      // included, and there must be a section on the word itself.
      return (
        parse.segments.map((segment) => segment.text).join('') !== sentence ||
        places.some((place) => !parse.segments[place]) ||
        !parse.sections.some((section) => section.kind === 'target')
      )
    }),
  )
  // `direction` has a comma in its sentence that its pieces leave out, so joining them gives
  // another text. Mending that entry would make this test fail.
  expect(broken).toEqual(['direction'])
})

test('the words of b30 have everything, their long sentence a known word and an unknown name', () => {
  const words = booksWords('b30')
  expect(words).toHaveLength(30)
  // Types of relation without words are left out of a word, so the comparison of lengths asks for
  // every type. Two origins mean at least one sentence from a real paper and one from elsewhere.
  const incomplete = spellings(words, (word) => {
    const origins = new Set(word.exam_examples.map((item) => item.origin))
    return (
      !word.definition_cn ||
      !word.memory_markup ||
      !word.root_affix_accumulation ||
      word.root_ids.length === 0 ||
      word.collocations.length === 0 ||
      word.relations.length < RELATION_TYPES.length ||
      word.examples.length === 0 ||
      origins.size < 2 ||
      word.long_sentences.length === 0
    )
  })
  expect(incomplete).toEqual([])
  expect(words.filter((word) => word.memory_markup?.includes('](/media/img/'))).toHaveLength(3)

  // The spellings and forms of the whole library, not of this book alone. Forms are in lower case,
  // hence the lowering of each token before the lookup.
  const forms = new Set(libraryWords.flatMap((word) => [word.spelling, ...word.inflected_forms]))
  const known = (token: string) => forms.has(token.toLowerCase())
  const plain = spellings(words, (word) => {
    // The first token goes, since its capital marks the start of the sentence and says nothing
    // about a name.
    const tokens = word.long_sentences[0]?.sentence.match(/[A-Za-z]+/g)?.slice(1) ?? []
    // The word under study and its forms do not count as the known word; another word of the
    // library has to stand beside it.
    const others = tokens.filter((token) => !surfaceIn(token, word.spelling, word.inflected_forms))
    return !others.some(known) || !others.some((token) => /^[A-Z]/.test(token) && !known(token))
  })
  expect(plain).toEqual([])
})

test('the books have the Days and the shared words that the accounts rely on', () => {
  // Writes the Days of a book as one string of sizes: 38 words at 5 a Day give seven fives and a
  // 3, an empty Day shows as 0, and a book without Days gives ''.
  const sizes = Object.fromEntries(
    libraryBooks.map((book) => [book.key, book.study_days.map((day) => day.length).join(' ')]),
  )
  // The 36 Days of 20 make 720 words, of which 12 are shared with `b30`; the lists of `b720`
  // itself must thus hold 708.
  expect(sizes).toEqual({
    b30: '6 6 6 6 6',
    b38: '5 5 5 5 5 5 5 3',
    b720: Array(36).fill(20).join(' '),
    cards: '12',
    oral: '5 5 0 5 5',
    kaoyan: '5 5',
    toefl: '',
    ielts: '',
    old: '10 10 10',
  })
  for (const book of libraryBooks) {
    // A word repeated within a book makes the Set smaller, and an id without an entry makes the
    // list of words shorter; either one upsets the balance.
    expect(new Set(book.study_days.flat()).size, book.key).toBe(booksWords(book.key).length)
  }
  // Comparing objects works because both books take their words from the same map, so a shared
  // word is one and the same object.
  const b30 = new Set(booksWords('b30'))
  const shared = new Set(booksWords('b720').filter((word) => b30.has(word)))
  expect(shared.size).toBe(12)
  // Places 6 to 11 are the second Day of `b30`, at six words a Day. Three of them must also be in
  // `b720`.
  expect(
    booksWords('b30')
      .slice(6, 12)
      .filter((word) => shared.has(word)),
  ).toHaveLength(3)
  expect(booksWords('old').filter((word) => b30.has(word))).toHaveLength(4)
})

test('each card shows the case that it stands for', () => {
  const cards = booksWords('cards')
  const card = (place: number) => cards[place]
  // Arrays must agree in length even in a partial match, so the empty object stands for exactly
  // one structure note. The target is segment 1, "decided ".
  expect(card(0)?.long_sentences[0]?.reader_parse).toMatchObject({
    segments: [
      { text: 'She ' },
      { text: 'decided ' },
      { text: 'to leave ' },
      { text: 'before the rain began.' },
    ],
    targetRef: 1,
    sections: [
      { kind: 'structure', items: [{}] },
      { kind: 'difficulty', items: [{ refs: [1, 2] }, { refs: [3] }] },
      { kind: 'target', items: [{ refs: [1] }] },
    ],
  })
  // Later cards lack exam sentences too; what counts is that the second card is the first to do
  // so.
  expect(spellings(cards, (word) => word.exam_examples.length === 0)[0]).toBe(card(1)?.spelling)
  expect(card(1)?.long_sentences).toHaveLength(1)
  expect(card(2)).toMatchObject({ long_sentences: [], exam_examples: [{}, {}] })
  expect(card(3)?.spelling).toBe('direction')
  // From here on, a list with one spelling proves both that the card shows its case and that no
  // other card in the book does.
  expect(spellings(cards, (word) => !word.has_sound)).toEqual([card(4)?.spelling])
  expect(card(5)?.spelling).toMatch(/^\w+ \w+$/)
  expect(card(6)?.spelling).toBe('a.m.')
  expect(card(7)?.spelling).toHaveLength(45)
  expect(card(8)?.root_ids).toHaveLength(6)
  expect(spellings(cards, (word) => word.fixed_short_definition !== undefined)).toEqual([card(9)?.spelling])
  expect(spellings(cards, (word) => word.examples.length === 0)).toEqual([card(10)?.spelling])
  expect(spellings(cards, (word) => word.definition_cn === null)).toEqual([card(11)?.spelling])

  const inBooks = new Set(libraryBooks.flatMap((book) => book.study_days.flat()))
  const outside = libraryWords.filter((word) => !inBooks.has(word.id))
  // The one word that no book holds must be reachable by a link from the first card, so a word can
  // be opened from a link without belonging to a book.
  expect(card(0)?.markup_links.map((link) => link.target_id)).toContain(outside[0]?.id)
  expect(outside).toHaveLength(1)
})
