/** The one way in which content is read, so that a rule for all of it has its place. */
export function contentQueryFn<Answer>(read: () => Promise<Answer>): () => Promise<Answer> {
  return read
}
