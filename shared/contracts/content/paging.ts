import { answerObject, z } from './schema'

/** One page of a list that the server cuts. */
export const answerPage = <Item extends z.ZodType>(item: Item) =>
  answerObject({ items: z.array(item), cursor: z.string().nullable(), hasMore: z.boolean() })

interface PageEnd {
  readonly cursor?: string | null | undefined
  readonly hasMore?: boolean | null | undefined
}

/**
 * What asks for the next page; null after the last. `asked` holds what the pages so far were asked for with: a server
 * that repeats itself would be asked without end.
 */
export function nextCursor({ cursor, hasMore }: PageEnd, asked: readonly unknown[]): string | null {
  return hasMore && cursor && !asked.includes(cursor) ? cursor : null
}
