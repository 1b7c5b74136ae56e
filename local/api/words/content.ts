/*
 * Assembles what is shown about a word: its details, its sentences and the addresses of its
 * sounds. wordDetail and sentenceZone each ask deferralsOf whether a quota holds something back,
 * and they blank the affected texts while reporting the deferrals beside them. suppliedWords runs
 * both for several words, feeding the content book chosen by the first into the second, and turns
 * a refusal into a failed item.
 */
import type { SentenceKind } from '@/shared/contracts/content/markup-source'
import type { WordSentence } from '@/shared/contracts/content/sentence-zone'
import type { SuppliedWords } from '@/shared/contracts/content/supply'
import type { Accent, SentenceVoice } from '@/shared/contracts/content/voices'
import { bookById, books } from '../data/catalogue'
import { marksOf } from '../data/facts'
import type { Learner } from '../data/learner'
import { liveEntryId } from '../data/notebook'
import { Refusal } from '../data/refusal'
import type { Served } from '../data/served'
import { DIFFICULTY_BAND, type LibrarySentence, type LibraryWord } from '../data/words/library'
import { deferralsOf } from './deferrals'
import { fromRootSeen, shownMeaning, soundAddress, wordById, wordSound } from './presented'
import { describeRoot, rootById } from './roots'
import { sentenceById } from './sentences'

/** The book whose sentences belong to the word: the one asked for, the active one, or any that holds it. */
function contentBookId({ account }: Learner, wordId: string, askedBookId: string | undefined): string | null {
  // The order is the preference. Books that hold the word are tried as asked, active, then the
  // rest; an id that finds no book drops out through the optional chaining, and null means that no
  // book holds the word.
  const candidates = [bookById(askedBookId), bookById(account.active_book_id), ...books]
  return candidates.find((book) => book?.origin.has(wordId))?.id ?? null
}

/** The texts that a quota may hold back. */
function heldBackTexts(word: LibraryWord) {
  return {
    memory_markup: word.memory_markup,
    root_affix_accumulation: word.root_affix_accumulation,
    etymology_markup: word.etymology_markup,
    markup_links: word.markup_links,
    relations: word.relations,
  }
}

/**
 * Has the same keys as heldBackTexts, so an answer keeps its shape when texts are held back. A
 * text added there needs its empty value here, or the field would vanish from withheld answers.
 */
const withheld = {
  memory_markup: null,
  root_affix_accumulation: null,
  etymology_markup: null,
  markup_links: [],
  relations: [],
}

interface AskedDetail {
  readonly book_id?: string | undefined
  readonly accent: Accent
}

export function wordDetail(learner: Learner, wordId: string, { book_id, accent }: AskedDetail) {
  const word = wordById(wordId)
  // Both accents are fetched whichever was asked for, because the answer carries both next to the
  // chosen one.
  const us = wordSound(learner, word, 'us')
  const uk = wordSound(learner, word, 'uk')
  // A single deferral is enough to blank all the held back texts. Spelling, meaning, sounds and
  // roots are still given.
  const quota_deferrals = deferralsOf(learner, 'full_word', wordId)
  return {
    id: word.id,
    spelling: word.spelling,
    pronunciation: word.pronunciations[accent],
    pronunciation_us: word.pronunciations.us,
    pronunciation_uk: word.pronunciations.uk,
    pronunciations: word.pronunciations,
    audio_url: accent === 'us' ? us : uk,
    audio_url_us: us,
    audio_url_uk: uk,
    audio_urls: { us, uk },
    definition_cn: shownMeaning(word.definition_cn, learner.settings),
    ...(quota_deferrals.length > 0 ? withheld : heldBackTexts(word)),
    root_markups: word.root_ids.map((rootId) => describeRoot(learner, rootId, accent)),
    analysis_seen_marks: [...marksOf(learner.account, wordId).analysis.keys()].map((root_id) => ({
      root_id,
      root_spelling: rootById(root_id).spelling,
    })),
    from_root_seen: fromRootSeen(learner, wordId),
    vocabulary_id: liveEntryId(learner.account, wordId),
    content_book_id: contentBookId(learner, wordId, book_id),
    quota_deferrals,
  }
}

/** Remembers that the word was met through a root. */
export function noteOpenedFrom({ account }: Learner, wordId: string, sourceType: string | undefined): void {
  // The second test keeps the list free of duplicates when a word is opened from a root again.
  if (sourceType !== 'root' || account.seen_from_root.includes(wordId)) return
  account.seen_from_root.push(wordId)
}

/** An analysis may be held back from the learner. */
function shownSentence(sentence: LibrarySentence, withAnalysis = true): Served<typeof WordSentence> {
  // The undefined fields stand before the spread, so the sentence's own values win where it has
  // them. reader_parse stands after it, because there the choice made here must win over the
  // sentence.
  return {
    matched_surface: undefined,
    origin: undefined,
    exam_type: undefined,
    exam_year: undefined,
    ...sentence,
    reader_parse: withAnalysis ? sentence.reader_parse : undefined,
  }
}

const noSentences = { examples: [], exam_examples: [], exam_level_examples: [], long_sentences: [] }

export function sentenceZone(learner: Learner, wordId: string, bookId: string) {
  const word = wordById(wordId)
  const holdsWord = bookById(bookId)?.origin.has(wordId) ?? false
  // A book that is unknown or lacks the word reports no deferrals, since no sentences are served
  // for it.
  const quota_deferrals = holdsWord ? deferralsOf(learner, 'sentence_analysis', wordId) : []
  const exams = word.exam_examples.map((sentence) => shownSentence(sentence))
  // A quota affects only the long sentences, and of those only the analysis; the sentences
  // themselves stay. Examples and exam sentences keep their analysis.
  const sentences = {
    examples: word.examples.map((sentence) => shownSentence(sentence)),
    exam_examples: exams,
    exam_level_examples: exams,
    long_sentences: word.long_sentences.map((sentence) =>
      shownSentence(sentence, quota_deferrals.length === 0),
    ),
  }
  // Without the word in the book, the answer has the same fields but empty lists, and its status
  // tells this apart from a word that simply has no sentences.
  return {
    status: holdsWord ? 'ready' : 'context_missing',
    book_id: bookId,
    ...(holdsWord ? sentences : noSentences),
    available_difficulty_bands: holdsWord ? [DIFFICULTY_BAND] : [],
    requested_difficulty_band: null,
    book_difficulty_band: null,
    quota_deferrals,
  }
}

interface AskedSupply {
  readonly book_id: string
  readonly word_ids: readonly string[]
  readonly accent: Accent
}

/** Everything about several words at once; one that cannot be had does not keep back the others. */
export function suppliedWords(
  learner: Learner,
  { book_id, word_ids, accent }: AskedSupply,
  failItems: number,
): Served<typeof SuppliedWords> {
  return word_ids.map((word_id, index) => {
    try {
      // Makes the first failItems words fail: with 2, the words at index 0 and 1 are refused and
      // the rest go on. With 0 none fails here.
      if (index < failItems) throw new Refusal('SERVICE_UNAVAILABLE')
      const detail = wordDetail(learner, word_id, { book_id, accent })
      // When no book holds the word, content_book_id is null and the asked book stands in, so the
      // zone comes out as 'context_missing'.
      const sentence_zone = sentenceZone(learner, word_id, detail.content_book_id ?? book_id)
      const { frequencies, collocations } = wordById(word_id)
      const quota_deferrals = [...detail.quota_deferrals, ...sentence_zone.quota_deferrals]
      return { word_id, status: 'ok', detail, sentence_zone, frequencies, collocations, quota_deferrals }
    } catch (failure) {
      // Only a Refusal becomes a failed item. Any other error is thrown on and ends the whole
      // answer, so that a programming error is not passed off as a word that cannot be had.
      if (!(failure instanceof Refusal)) throw failure
      const { code, message } = failure
      return { word_id, status: 'failed', error: { code, message, detail: null } }
    }
  })
}

export function wordSoundAnswer(learner: Learner, wordId: string, accent: Accent) {
  return {
    audio_url: wordSound(learner, wordById(wordId), accent),
    degraded: learner.settings.audio_degraded,
  }
}

interface AskedSentence {
  readonly sentence_id: string
  readonly sentence_kind: SentenceKind
  readonly accent: Accent
  readonly voice: SentenceVoice
}

export function sentenceSoundAnswer(learner: Learner, asked: AskedSentence) {
  const sentence: LibrarySentence = sentenceById(asked.sentence_id)
  // Id, accent and voice are joined in the order in which soundOf in media.ts takes a sound name
  // apart, so the two must change together.
  return {
    audio_url: soundAddress(learner, `sentence/${sentence.id}-${asked.accent}-${asked.voice}`),
    degraded: learner.settings.audio_degraded,
  }
}
