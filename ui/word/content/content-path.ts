import type { MarkupSource } from '@/shared/contracts/content/markup-source'
import { contentSourceQuery } from './content-source'

const CONTENT = '/api/v1/user/content'

interface Asked {
  readonly source?: MarkupSource | null | undefined
  readonly [parameter: string]: string | MarkupSource | null | undefined
}

/** An address of the content family, with where the word was opened from and the other parameters that are given. */
export function contentPath(steps: readonly string[], { source, ...parameters }: Asked = {}): string {
  const query = contentSourceQuery(source)
  for (const [name, value] of Object.entries(parameters)) {
    if (typeof value === 'string') query.set(name, value)
  }
  const path = [CONTENT, ...steps.map(encodeURIComponent)].join('/')
  return query.size > 0 ? `${path}?${query}` : path
}
