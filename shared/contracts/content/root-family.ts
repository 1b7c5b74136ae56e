import { MarkupTextBlock } from './markup-block'
import { MORPHEME_KINDS } from './morphemes'
import { QuotaDeferral } from './quota-deferral'
import { answerObject, z } from './schema'

/** A titled part of what is taught about a root; its items are read page by page. */
export const RootSection = answerObject({
  id: z.string(),
  heading: z.string(),
  /** The heading by which the client tells what the part is for. */
  normalized_heading: z.string(),
  heading_level: z.number(),
  item_count: z.number(),
})
export type RootSection = z.infer<typeof RootSection>

const rootLine = {
  id: z.string(),
  spelling: z.string(),
  root_type: z.enum(MORPHEME_KINDS),
  meaning: z.string(),
  /** Words of the family: in the book that was asked for, or in the whole library. */
  word_count: z.number(),
} as const

export const RootFamilyOutline = answerObject({
  content: answerObject({
    ...rootLine,
    vocabulary_id: z.string().nullable(),
    sections: z.array(RootSection),
  }),
})
export type RootFamilyOutline = z.infer<typeof RootFamilyOutline>

export const RootFamilySectionPage = answerObject({
  content: answerObject({
    items: z.array(answerObject(MarkupTextBlock.shape)),
    /** Asks for the next page; null on the last. */
    cursor: z.string().nullish(),
    total: z.number(),
  }),
  quota_deferrals: z.array(QuotaDeferral),
})
export type RootFamilySectionPage = z.infer<typeof RootFamilySectionPage>

export const RootListItem = answerObject(rootLine)
export type RootListItem = z.infer<typeof RootListItem>

export const RootsPageAnswer = answerObject({
  items: z.array(RootListItem),
  cursor: z.string().nullish(),
})
export type RootsPageAnswer = z.infer<typeof RootsPageAnswer>
