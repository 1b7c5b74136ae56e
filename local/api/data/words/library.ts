/*
 * Turns each written entry into the full word that learners share, once, while the module loads.
 * An entry gains its sounds and frequencies from the phonetics table, its inflected forms from
 * those sounds and its meaning, and its links from the bracketed texts. The forms then serve to
 * find the word in each of its sentences. The result is offered as a list and as a map by id, the
 * latter being how the ids in a book's study Days lead back to words.
 */
import { namedId } from '../ids'
import { analysisOf, type SentenceAnalysis } from './analysis'
import { writtenWords } from './entries'
import { inflectedForms } from './inflections'
import { type MarkupLink, markupLinks, wordId } from './links'
import { phonetics } from './phonetics'
import { type Exam, type Pair, RELATION_TYPES, type RelationType, type WordEntry } from './types'

export interface LibrarySentence {
  readonly id: string
  readonly sentence: string
  readonly translation: string
  readonly difficulty_band: string
  /**
   * Spelled as in the sentence, capitals included; absent when no known form occurs there.
   */
  readonly matched_surface?: string
  /**
   * Exam sentences alone have an origin, and the exam type and year go with 'real_exam' only.
   */
  readonly origin?: 'real_exam' | 'reference'
  readonly exam_type?: Exam
  readonly exam_year?: number
  readonly reader_parse?: SentenceAnalysis
}

/** A word with all that is the same for every learner. */
export interface LibraryWord {
  readonly id: string
  readonly spelling: string
  readonly pronunciations: { readonly us: string; readonly uk: string }
  readonly has_sound: boolean
  readonly definition_cn: string | null
  readonly fixed_short_definition?: string
  readonly memory_markup: string | null
  readonly root_affix_accumulation: string | null
  readonly etymology_markup: string | null
  readonly markup_links: readonly MarkupLink[]
  /** The word parts that its etymology names: the word belongs to their families. */
  readonly root_ids: readonly string[]
  readonly relations: readonly {
    readonly relation_type: RelationType
    readonly words: readonly {
      readonly id: string
      readonly spelling: string
      readonly display_text: string
      readonly meaning: string
    }[]
  }[]
  readonly collocations: readonly { readonly id: string; readonly phrase: string; readonly meaning: string }[]
  readonly frequencies: readonly { readonly level: Exam; readonly count: number }[]
  readonly examples: readonly LibrarySentence[]
  readonly exam_examples: readonly LibrarySentence[]
  readonly long_sentences: readonly LibrarySentence[]
  /** Lower case, without the spelling itself. */
  readonly inflected_forms: readonly string[]
}

export const DIFFICULTY_BAND = 'gaokao1700_extra'

/** Millions of words in the papers of each exam since 2000. */
const PAPER_MILLIONS: Readonly<Record<Exam, number>> = { gaokao: 2.4, cet4: 1.1, cet6: 1.3, kaoyan: 0.6 }

/**
 * Has to be filled before `libraryWords` below, whose construction looks up the meanings of
 * related words, including words that come later in the list.
 */
const meanings = new Map(writtenWords.map((entry) => [entry.spelling, entry.meaning]))

/**
 * The sounds between slashes, or '' for a word that the table lacks. Keeping '' free of slashes
 * lets callers test for a missing sound.
 */
export function pronunciationsOf(spelling: string) {
  const [us = '', uk = ''] = phonetics[spelling] ?? []
  return { us: us && `/${us}/`, uk: uk && `/${uk}/` }
}

/**
 * Estimates how often a word occurs in each exam's papers: occurrences per million words times the
 * millions of words. At 50 per million that gives 120 for gaokao, 55 for cet4, 65 for cet6 and 30
 * for kaoyan. A rare or unlisted word still counts as 1, never 0.
 */
function frequenciesOf(spelling: string) {
  const perMillion = phonetics[spelling]?.[2] ?? 0
  return (Object.keys(PAPER_MILLIONS) as Exam[]).map((level) => ({
    level,
    count: Math.max(1, Math.round(perMillion * PAPER_MILLIONS[level])),
  }))
}

/** The form in which a word first stands in a sentence. */
export function surfaceIn(sentence: string, spelling: string, forms: readonly string[]): string | undefined {
  // The dots of "a.m." are escaped, or they would match any character.
  const known = [spelling, ...forms].join('|').replaceAll('.', '\\.')
  // Letters are ruled out on both sides instead of using word boundaries, because no boundary lies
  // between the last dot of "a.m." and a space. The check also makes the search go past "run" in
  // "runs" and settle on the longer form.
  return new RegExp(`(?<![A-Za-z])(?:${known})(?![A-Za-z])`, 'i').exec(sentence)?.[0]
}

function sentenceOf(
  name: string,
  [sentence, translation]: Pair,
  surface: string | undefined,
): LibrarySentence {
  return {
    id: namedId(`sentence:${name}`),
    sentence,
    translation,
    difficulty_band: DIFFICULTY_BAND,
    ...(surface && { matched_surface: surface }),
  }
}

/**
 * Derives all parts of a word from its entry. The order matters: the sounds give the forms, and
 * the forms are needed for every sentence.
 */
function toLibraryWord(entry: WordEntry): LibraryWord {
  const { spelling, meaning } = entry
  const pronunciations = pronunciationsOf(spelling)
  // The sound goes in with its slashes, since the rule for doubling a final consonant looks for
  // the closing one.
  const forms = inflectedForms(spelling, meaning, pronunciations.us)
  // Sentence ids are named by spelling and role, as in "decide/example" or "decide/exam-0". Moving
  // an exam sentence within its entry therefore changes its id.
  const sentence = (name: string, text: Pair) =>
    sentenceOf(`${spelling}/${name}`, text, surfaceIn(text[0], spelling, forms))
  // Read apart from the other texts, because only the etymology makes a word a member of a word
  // part's family. Links in the memory or accumulation text are offered as links and no more.
  const etymologyLinks = markupLinks(entry.etymology)
  const { long } = entry
  // A sentence written out in the entry wins over the joined pieces. Without one, the pieces of
  // `decide` give "She decided to leave before the rain began."
  const longText = long && (long.sentence ?? long.pieces.map(([text]) => text).join(''))
  return {
    id: wordId(spelling),
    spelling,
    pronunciations,
    has_sound: !entry.silent,
    definition_cn: meaning,
    ...(entry.shortMeaning !== undefined && { fixed_short_definition: entry.shortMeaning }),
    memory_markup: entry.memory ?? null,
    root_affix_accumulation: entry.accumulation ?? null,
    etymology_markup: entry.etymology ?? null,
    markup_links: markupLinks(entry.memory, entry.accumulation, entry.etymology),
    root_ids: etymologyLinks.flatMap((link) =>
      link.target_type !== 'word' && link.target_id ? [link.target_id] : [],
    ),
    relations: RELATION_TYPES.flatMap((type) => {
      // A related word that has no entry, or a null meaning, gets '' here, which the library test
      // reports.
      const words = (entry.relations?.[type] ?? []).map((related) => ({
        id: wordId(related),
        spelling: related,
        display_text: related,
        meaning: meanings.get(related) ?? '',
      }))
      // Types without words are dropped, so `remember`, with two types given, has two relations
      // and `distance` has none.
      return words.length > 0 ? [{ relation_type: type, words }] : []
    }),
    collocations: (entry.collocations ?? []).map(([phrase, meaning]) => ({
      id: namedId(`collocation:${spelling}/${phrase}`),
      phrase,
      meaning,
    })),
    frequencies: frequenciesOf(spelling),
    examples: entry.example ? [sentence('example', entry.example)] : [],
    exam_examples: (entry.exams ?? []).map(({ text, paper }, index) => ({
      ...sentence(`exam-${index}`, text),
      ...(paper
        ? { origin: 'real_exam' as const, exam_type: paper[0], exam_year: paper[1] }
        : { origin: 'reference' as const }),
    })),
    long_sentences:
      long && longText !== undefined
        ? [
            {
              ...sentence('long', [longText, long.translation]),
              reader_parse: analysisOf(long, surfaceIn(longText, spelling, forms) ?? spelling),
            },
          ]
        : [],
    inflected_forms: forms,
  }
}

/** Every word once, whatever books hold it. */
export const libraryWords: readonly LibraryWord[] = writtenWords.map(toLibraryWord)

/**
 * Ids come from the spelling, so of two entries with the same spelling the later one would win
 * here while the list kept both.
 */
export const wordsById: ReadonlyMap<string, LibraryWord> = new Map(
  libraryWords.map((word) => [word.id, word]),
)
