import type { ContentDemand } from './content-demand'

type PlainDemand = ContentDemand & { readonly bookId: string }

/** Can wait, and is like others of its book: such words are asked for together. */
export function isPlain(demand: ContentDemand): demand is PlainDemand {
  const { priority, bookId, source, sentenceProjection = 'full' } = demand
  return priority === 'later' && Boolean(bookId) && !source && sentenceProjection === 'full'
}

/** Which words are asked for in one call: first, each alone, those on the screen. */
export function arrangeCalls(
  demands: readonly ContentDemand[],
  batchSize: number,
): readonly (readonly ContentDemand[])[] {
  const calls: ContentDemand[][] = []
  const urgent = demands.filter(({ priority }) => priority === 'now')
  const others = demands.filter(({ priority }) => priority !== 'now')
  for (const demand of [...urgent, ...others]) {
    const last = calls.at(-1)
    const isLike = (other: ContentDemand) => isPlain(other) && other.bookId === demand.bookId
    if (last && last.length < batchSize && isPlain(demand) && last.every(isLike)) last.push(demand)
    else calls.push([demand])
  }
  return calls
}
