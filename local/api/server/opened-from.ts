import { SENTENCE_KINDS } from '@/shared/contracts/content/markup-source'
import { count, id, z } from '@/shared/contracts/content/schema'
import { isRecord } from '@/shared/contracts/values/record'
import type { Issue } from '../data/refusal'
import { readBy } from './validation'

const markupPlace = { source_id: id, source_field: z.string(), source_context_book_id: id }

/** Where a word was opened from; a sentence may itself have been read somewhere. */
const OpenedFrom: z.ZodType = z.discriminatedUnion('source_type', [
  z.object({ source_type: z.literal('word'), ...markupPlace }),
  z.object({ source_type: z.literal('root'), ...markupPlace }),
  z.object({
    source_type: z.literal('sentence'),
    source_id: id,
    source_sentence_kind: z.enum(SENTENCE_KINDS),
    source_token_index: count,
    source_zone_book_id: id,
    source_owner: z.lazy(() => OpenedFrom).optional(),
  }),
])

function parsed(text: unknown): unknown {
  try {
    return JSON.parse(String(text))
  } catch {
    return text
  }
}

/** In a query a number is a text, and so is the owner of a sentence. */
function fromQuery(query: Readonly<Record<string, unknown>>): unknown {
  const { source_token_index, source_owner, ...texts } = query
  return {
    ...texts,
    source_token_index: parsed(source_token_index),
    ...(source_owner !== undefined && { source_owner: parsed(source_owner) }),
  }
}

/** These fields stand among the others of a query or body, all of them or none. */
export function checkOpenedFrom(sent: unknown, where: 'query' | 'body', issues: Issue[]): void {
  if (!isRecord(sent) || sent.source_type === undefined) return
  readBy(OpenedFrom, where === 'query' ? fromQuery(sent) : sent, where, issues)
}
