import type { MarkupSource } from '@/shared/contracts/content/markup-source'

/** The fields of a body that say where a word was opened from. */
export function contentSourceFields(source: MarkupSource | null | undefined): Partial<MarkupSource> {
  return source ?? {}
}

/** The same for an address: the owner of a sentence travels as JSON text. */
export function contentSourceQuery(source: MarkupSource | null | undefined): URLSearchParams {
  const query = new URLSearchParams()
  for (const [name, value] of Object.entries(contentSourceFields(source))) {
    if (value === undefined || value === null) continue
    query.set(name, typeof value === 'object' ? JSON.stringify(value) : String(value))
  }
  return query
}
