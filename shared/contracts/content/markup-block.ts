import { MORPHEME_KINDS } from './morphemes'
import { answerObject, z } from './schema'

export const MARKUP_TARGET_TYPES = ['word', ...MORPHEME_KINDS] as const
export type MarkupTargetType = (typeof MARKUP_TARGET_TYPES)[number]

/** Ties a link in a text to what it opens. A type that this version doesn't know leaves the link plain text. */
export const MarkupLinkRecord = answerObject({
  target_identifier: z.string(),
  target_type: z.string(),
  target_id: z.string().nullable().default(null),
})
export type MarkupLinkRecord = z.infer<typeof MarkupLinkRecord>

/** A piece of word content in light markup. */
export const MarkupTextBlock = z.strictObject({
  id: z.string(),
  display_text: z.string().nullable().default(null),
  pronunciation: z.string().nullable().default(null),
  audio_url: z.string().nullable().optional(),
  raw_markup: z.string(),
  order_index: z.int(),
  markup_links: z.array(MarkupLinkRecord).default([]),
})
export type MarkupTextBlock = z.infer<typeof MarkupTextBlock>
