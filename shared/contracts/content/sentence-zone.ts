import { QuotaDeferral } from './quota-deferral'
import { answerObject, z } from './schema'

export const EXAM_TYPES = ['gaokao', 'cet4', 'cet6', 'kaoyan'] as const
export type ExamType = (typeof EXAM_TYPES)[number]

export const WordSentence = answerObject({
  id: z.string(),
  sentence: z.string(),
  translation: z.string(),
  difficulty_band: z.string().optional(),
  /** The form in which the word stands in the sentence. */
  matched_surface: z.string().optional(),
  origin: z.enum(['real_exam', 'reference']).optional().catch(undefined),
  exam_year: z.number().optional(),
  exam_type: z.enum(EXAM_TYPES).optional().catch(undefined),
  /** The grammar of a long sentence, still to be checked by `parseSentenceAnalysis`. */
  reader_parse: z.unknown().optional(),
})
export type WordSentence = z.infer<typeof WordSentence>

/** The sentences of a word in one book. */
export const SentenceZone = answerObject({
  /** Anything but "ready" comes without sentences. */
  status: z.string(),
  book_id: z.string(),
  examples: z.array(WordSentence),
  exam_examples: z.array(WordSentence),
  exam_level_examples: z.array(WordSentence),
  long_sentences: z.array(WordSentence),
  available_difficulty_bands: z.array(z.string()),
  requested_difficulty_band: z.string().nullable(),
  book_difficulty_band: z.string().nullable(),
  quota_deferrals: z.array(QuotaDeferral),
})
export type SentenceZone = z.infer<typeof SentenceZone>
