import { MarkupLinkRecord } from './markup-block'
import { MORPHEME_KINDS } from './morphemes'
import { QuotaDeferral } from './quota-deferral'
import { answerObject, z } from './schema'

const address = z.string().nullable()

/** A root, prefix, suffix or base as other answers carry it. */
export const RootRecord = answerObject({
  id: z.string(),
  spelling: z.string(),
  root_type: z.enum(MORPHEME_KINDS),
  meaning: z.string(),
  memory_method: z.string().nullable(),
  markup_links: z.array(MarkupLinkRecord),
  vocabulary_id: z.string().nullable(),
  word_count: z.number(),
  quota_deferrals: z.array(QuotaDeferral),
  /** Of a base: the word that it is learned by. */
  meta_word: answerObject({
    memory_markup: z.string(),
    markup_links: z.array(MarkupLinkRecord),
    definitions: z.string(),
    pronunciation: z.string(),
    audio_url: address,
  }).optional(),
})
export type RootRecord = z.infer<typeof RootRecord>

export const RELATION_TYPES = ['near_synonym', 'synonym', 'antonym', 'derivative'] as const
export type RelationType = (typeof RELATION_TYPES)[number]

const relation = answerObject({
  relation_type: z.enum(RELATION_TYPES),
  words: z.array(
    answerObject({ id: z.string(), spelling: z.string(), display_text: z.string(), meaning: z.string() }),
  ),
})

/** What is taught about a word, without its sentences. */
export const WordDetail = answerObject({
  id: z.string(),
  spelling: z.string(),
  pronunciation: z.string(),
  pronunciation_us: z.string(),
  pronunciation_uk: z.string(),
  pronunciations: answerObject({ us: z.string(), uk: z.string() }),
  audio_url: address,
  audio_url_us: address,
  audio_url_uk: address,
  audio_urls: answerObject({ us: address, uk: address }),
  definition_cn: z.string().nullable(),
  memory_markup: z.string().nullable(),
  root_affix_accumulation: z.string().nullable(),
  etymology_markup: z.string().nullable(),
  markup_links: z.array(MarkupLinkRecord),
  root_markups: z.array(RootRecord),
  relations: z.array(relation),
  /** The roots under which its formation was already studied. */
  analysis_seen_marks: z.array(answerObject({ root_id: z.string(), root_spelling: z.string() })),
  from_root_seen: z.boolean(),
  /** Its entry in the notebook, while it is there. */
  vocabulary_id: z.string().nullable(),
  /** The book that its sentences and frequencies belong to. */
  content_book_id: z.string().nullable(),
  quota_deferrals: z.array(QuotaDeferral),
})
export type WordDetail = z.infer<typeof WordDetail>

export const WordFrequencies = z.array(answerObject({ level: z.string(), count: z.number() }))
export type WordFrequencies = z.infer<typeof WordFrequencies>

export const WordCollocations = z.array(
  answerObject({ id: z.string(), phrase: z.string(), meaning: z.string() }),
)
export type WordCollocations = z.infer<typeof WordCollocations>

/** Where a sound can be had. `degraded`: in a voice that stands in. */
export const SoundAnswer = answerObject({ audio_url: address, degraded: z.boolean() })
export type SoundAnswer = z.infer<typeof SoundAnswer>
