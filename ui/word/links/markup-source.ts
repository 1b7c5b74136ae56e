import type { MarkupSource } from '@/shared/contracts/content/markup-source'
import { ROOT_FAMILY_SECTION_KINDS, ROOT_SECTION_KINDS } from '@/shared/contracts/content/morphemes'

/** The field of a word or root in which the links inside are read. */
export interface MarkupPlace {
  readonly type: 'word' | 'root'
  readonly id: string
  readonly field: string
}

/** Null when the server couldn't make sense of it. */
export function buildMarkupSource(
  { type, id, field }: Partial<MarkupPlace>,
  bookId: string | null,
): MarkupSource | null {
  if (!type || !id || !field || bookId === null) return null
  const where = { source_id: id, source_context_book_id: bookId }
  if (type === 'word') {
    const source_field = ROOT_SECTION_KINDS.find((known) => known === field)
    return source_field ? { source_type: type, ...where, source_field } : null
  }
  const source_field = ROOT_FAMILY_SECTION_KINDS.find((known) => known === field)
  return source_field ? { source_type: type, ...where, source_field } : null
}

/** Tells sources apart, in cache keys and in a chain of popovers. */
export function markupSourceKey(source: MarkupSource | null | undefined): string {
  if (!source) return ''
  if (source.source_type === 'sentence') return JSON.stringify(source)
  const { source_type, source_id, source_field, source_context_book_id } = source
  return [source_type, source_id, source_field, source_context_book_id].join(' ')
}
