import { answerObject, z } from './schema'

/** One page of a list that the server cuts. */
export const answerPage = <Item extends z.ZodType>(item: Item) =>
  answerObject({ items: z.array(item), cursor: z.string().nullable(), hasMore: z.boolean() })

/** What asks for the next page; null after the last. */
export function nextCursor({
  cursor,
  hasMore,
}: {
  readonly cursor: string | null
  readonly hasMore: boolean
}): string | null {
  return (hasMore && cursor) || null
}
