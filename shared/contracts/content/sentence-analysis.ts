import { count, withRules, z } from './schema'

export const SENTENCE_SECTION_KINDS = ['structure', 'difficulty', 'target', 'transfer', 'culture'] as const
export type SentenceSectionKind = (typeof SENTENCE_SECTION_KINDS)[number]

const text = z.string().min(1)

const segment = z.object({
  text,
  /** Part of the sentence's main line. */
  spine: z.boolean().optional(),
  role: z.enum(['subj', 'pred', 'obj', 'scomp', 'ocomp', 'attr', 'adv', 'appos']).optional(),
  roleLabel: z.string().optional(),
  structure: z.enum(['clause', 'quotation', 'parenthetical']).optional(),
  gloss: z.string().optional(),
  /** How deep the segment is nested. */
  level: count.optional(),
})

const item = z.object({
  dimension: text,
  keyword: z.string().optional(),
  /** The segments that the item speaks about. */
  refs: z.array(count).optional(),
  text,
  /** English sentences with their translations. */
  examples: z.array(z.tuple([z.string(), z.string()])).optional(),
})

/** The grammar of a sentence, segment by segment in reading order, with remarks in sections. */
const SentenceAnalysisV2 = withRules(
  z.object({
    version: z.literal(2),
    segments: z.array(segment).min(1),
    /** The segment that holds the word being learned. */
    targetRef: count,
    sections: z.array(z.object({ kind: z.enum(SENTENCE_SECTION_KINDS), items: z.array(item).min(1) })),
  }),
  ({ segments, targetRef, sections }, report) => {
    if (targetRef >= segments.length) report(['targetRef'], 'targetRef 超出 segments 范围')
    sections.forEach((section, sectionIndex) => {
      section.items.forEach(({ refs = [] }, itemIndex) => {
        refs.forEach((ref, refIndex) => {
          if (ref >= segments.length) {
            report(
              ['sections', sectionIndex, 'items', itemIndex, 'refs', refIndex],
              'refs 超出 segments 范围',
            )
          }
        })
      })
    })
    if (!sections.some((section) => section.kind === 'target')) report(['sections'], '缺少目标词分区')
  },
)
export type SentenceAnalysisV2 = z.infer<typeof SentenceAnalysisV2>

export function parseSentenceAnalysis(value: unknown): SentenceAnalysisV2 | null {
  return SentenceAnalysisV2.safeParse(value).data ?? null
}

/** Whether an analysis belongs to the sentence beside it: its segments join to exactly that text. */
export function analysisMatchesSentence(analysis: SentenceAnalysisV2, sentence: string): boolean {
  return analysis.segments.map((part) => part.text).join('') === sentence
}
