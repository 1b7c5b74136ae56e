/*
 * Serves what a learner reads and hears about words, sentences and roots, along with search and
 * the lists of roots. Most handlers hand the parsed query and path ids straight to a function
 * under `../words`; a few choose between inputs, check the path against the data or turn an empty
 * result into a refusal. Sound requests must name an accent, while descriptions fall back to a
 * usual one. Paged routes take a cursor and a limit, with the bounds set in the schemas, so the
 * functions behind them receive limits already in range.
 */
import { SENTENCE_KINDS } from '@/shared/contracts/content/markup-source'
import { MORPHEME_KINDS } from '@/shared/contracts/content/morphemes'
import {
  RootFamilyOutline,
  RootFamilySectionPage,
  RootsPageAnswer,
} from '@/shared/contracts/content/root-family'
import { z } from '@/shared/contracts/content/schema'
import { SearchResults } from '@/shared/contracts/content/search'
import { SentenceWordAnswer } from '@/shared/contracts/content/sentence-word'
import { SentenceZone } from '@/shared/contracts/content/sentence-zone'
import { ContentVersion, SuppliedWords } from '@/shared/contracts/content/supply'
import { ACCENTS, SENTENCE_VOICES } from '@/shared/contracts/content/voices'
import {
  RootRecord,
  SoundAnswer,
  WordCollocations,
  WordDetail,
  WordFrequencies,
} from '@/shared/contracts/content/word-detail'
import { PAGE_SIZE_10_OF_20, PAGE_SIZE_100_OF_500 } from '@/shared/contracts/learning/limits'
import { Refusal } from '../data/refusal'
import {
  noteOpenedFrom,
  sentenceSoundAnswer,
  sentenceZone,
  suppliedWords,
  wordDetail,
  wordSoundAnswer,
} from '../words/content'
import { wordById } from '../words/presented'
import { describeRoot, listRoots, ROOT_SORTS, rootById, rootOutline, sectionItems } from '../words/roots'
import { search } from '../words/search'
import { wordInSentence } from '../words/sentences'
import { type Endpoint, endpoint } from './endpoint'
import { flag, wholeNumber } from './query'

/**
 * An empty string passes, so `search` can be called with an empty `q`.
 */
const text = z.string()
/**
 * Has no default: a request for sounds or for a supply of words is refused if it does not name an
 * accent.
 */
const accent = z.enum(ACCENTS)
/**
 * For word details, root records and the items of a root family section, where leaving the accent
 * out means 'us'.
 */
const usualAccent = accent.default('us')
/**
 * Checks the digits but leaves the cursor a string: '20' passes, while '-1', '1.5' and an empty
 * value are refused. `sectionItems` and `listRoots` therefore receive text or undefined, not a
 * number.
 */
const offset = text.regex(/^\d+$/).optional()

/**
 * Path ids default to an empty string because reading them from an array may give undefined, and
 * the functions called take a string. A supply request names 1 to 10 words, and `token_index` may
 * be 0.
 */
export const contentEndpoints: readonly Endpoint[] = [
  endpoint(
    'GET',
    '/content/word/{id}',
    {
      query: z.object({ book_id: text.optional(), accent: usualAccent, source_type: text.optional() }),
      openedFrom: 'query',
      answer: WordDetail,
    },
    ({ learner, query, ids: [id = ''] }) => {
      // The detail is built before the opening is noted, so a word that cannot be described throws
      // first and leaves no note of having been opened. It also means the detail shows the state
      // from before this note.
      const detail = wordDetail(learner, id, query)
      noteOpenedFrom(learner, id, query.source_type)
      return detail
    },
  ),
  endpoint(
    'GET',
    '/content/word/{id}/sentence-zone',
    {
      query: z.object({ book_id: text, projection: z.enum(['full', 'free']) }),
      openedFrom: 'query',
      answer: SentenceZone,
    },
    ({ learner, query, ids: [id = ''] }) => sentenceZone(learner, id, query.book_id),
  ),
  endpoint(
    'GET',
    '/content/word/{id}/frequencies',
    { query: z.object({ book_id: text }), openedFrom: 'query', answer: WordFrequencies },
    ({ ids: [id = ''] }) => wordById(id).frequencies,
  ),
  endpoint(
    'GET',
    '/content/word/{id}/collocations',
    { openedFrom: 'query', answer: WordCollocations },
    ({ ids: [id = ''] }) => wordById(id).collocations,
  ),
  endpoint(
    'GET',
    '/content/word/{id}/audio',
    { query: z.object({ book_id: text, accent }), answer: SoundAnswer },
    ({ learner, query, ids: [id = ''] }) => wordSoundAnswer(learner, id, query.accent),
  ),
  endpoint(
    'GET',
    '/content/word/{id}/phonetic-audio',
    { query: z.object({ accent }), openedFrom: 'query', answer: SoundAnswer },
    ({ learner, query, ids: [id = ''] }) => {
      // Uses the same lookup as the `/audio` route but treats a missing sound differently: there a
      // null `audio_url` is passed on as an answer, here it becomes a refusal.
      const answer = wordSoundAnswer(learner, id, query.accent)
      // Keeps the rule that a successful reply from this route has a sound to play.
      if (answer.audio_url === null) throw new Refusal('NOT_FOUND')
      return answer
    },
  ),
  endpoint(
    'GET',
    '/content/sentence-audio',
    {
      query: z.object({
        book_id: text,
        sentence_kind: z.enum(SENTENCE_KINDS),
        sentence_id: text,
        accent,
        voice: z.enum(SENTENCE_VOICES),
      }),
      openedFrom: 'query',
      answer: SoundAnswer,
    },
    ({ learner, query }) => sentenceSoundAnswer(learner, query),
  ),
  endpoint(
    'GET',
    '/content/sentence-word',
    {
      query: z.object({
        sentence_kind: z.enum(SENTENCE_KINDS),
        sentence_id: text,
        token_index: wholeNumber(0),
      }),
      answer: SentenceWordAnswer,
    },
    ({ query }) => wordInSentence(query.sentence_id, query.token_index),
  ),
  endpoint(
    'POST',
    '/content/supply',
    {
      body: z.object({ book_id: text, word_ids: z.array(text).min(1).max(10), accent }),
      answer: SuppliedWords,
    },
    ({ learner, body, failItems }) => suppliedWords(learner, body, failItems),
  ),
  endpoint('GET', '/content/version', { answer: ContentVersion }, ({ learner }) => ({
    version: learner.settings.content_version,
  })),
  endpoint(
    'GET',
    '/content/root/{root_type}/{id}',
    { query: z.object({ accent: usualAccent }), answer: RootRecord },
    ({ learner, query, ids: [type, id = ''] }) => {
      // The type in the path is not limited by a schema, so this comparison is its only check. A
      // root asked for under another type is refused as NOT_FOUND, which leaves each root with one
      // valid path.
      if (rootById(id).root_type !== type) throw new Refusal('NOT_FOUND')
      return describeRoot(learner, id, query.accent)
    },
  ),
  endpoint(
    'GET',
    '/content/root-family/{id}/outline',
    { query: z.object({ book_id: text.optional() }), answer: RootFamilyOutline },
    ({ learner, query, ids: [id = ''] }) => rootOutline(learner, id, query.book_id),
  ),
  endpoint(
    'GET',
    '/content/root-family/{id}/sections/{section_id}/items',
    {
      query: z.object({
        accent: usualAccent,
        cursor: offset,
        limit: wholeNumber(1, PAGE_SIZE_10_OF_20.max).default(PAGE_SIZE_10_OF_20.default),
      }),
      answer: RootFamilySectionPage,
    },
    ({ learner, query, ids: [id = '', sectionId = ''] }) => sectionItems(learner, id, sectionId, query),
  ),
  endpoint(
    'GET',
    '/search',
    {
      query: z.object({
        q: text,
        type_filter: z.enum(['word', 'root_family']),
        words_cursor: text.optional(),
        root_families_cursor: text.optional(),
        words_limit: wholeNumber(1, 100).default(10),
        root_families_limit: wholeNumber(1, 100).default(10),
      }),
      answer: SearchResults,
    },
    ({ learner, query }) => {
      // Words and root families have separate cursors and limits in the query, but one search
      // covers one type, so the matching pair is picked and the other ignored. With `type_filter`
      // 'word', `words_limit` 20 and `root_families_limit` 5, the search gets a limit of 20.
      const { q, type_filter: type } = query
      const page =
        type === 'word'
          ? { cursor: query.words_cursor, limit: query.words_limit }
          : { cursor: query.root_families_cursor, limit: query.root_families_limit }
      // `page` holds just `cursor` and `limit`, so spreading it last cannot overwrite `q` or
      // `type`. An undefined cursor means the client gave none for this type.
      return search(learner, { q, type, ...page })
    },
  ),
  endpoint(
    'GET',
    '/roots',
    {
      query: z.object({
        type: z.enum(MORPHEME_KINDS),
        sort_by: z.enum(ROOT_SORTS).default('default'),
        shuffle_seed: text.default(''),
        book_id: text.optional(),
        include_zero: flag.default(false),
        cursor: offset,
        limit: wholeNumber(1, PAGE_SIZE_100_OF_500.max).default(PAGE_SIZE_100_OF_500.default),
      }),
      answer: RootsPageAnswer,
    },
    ({ query }) => listRoots(query),
  ),
]
