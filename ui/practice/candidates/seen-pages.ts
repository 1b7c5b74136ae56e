interface SeenPage {
  /** Every word that has stood on it. */
  readonly wordIds: ReadonlySet<string>
  /** The word that stood first when the page was first seen: a session begins with it. */
  readonly anchor: string
}

/** What the pages of one list of words have shown. Once read anew, a page may lack the words that were judged on it. */
interface SeenPages {
  readonly chainKey: string
  readonly pages: ReadonlyMap<number, SeenPage>
}

export const nothingSeen: SeenPages = { chainKey: '', pages: new Map() }

/** The same object as long as there is nothing new. Another list begins anew. */
export function withSeenPage(
  seen: SeenPages,
  chainKey: string,
  page: number,
  wordIds: readonly string[],
): SeenPages {
  const pages = seen.chainKey === chainKey ? seen.pages : nothingSeen.pages
  const before = pages.get(page)
  const anchor = before?.anchor ?? wordIds[0]
  const isKnown = anchor === undefined || wordIds.every((id) => before?.wordIds.has(id))
  if (isKnown) return seen.chainKey === chainKey ? seen : { chainKey, pages }
  const all = new Set([...(before?.wordIds ?? []), ...wordIds])
  return { chainKey, pages: new Map(pages).set(page, { wordIds: all, anchor }) }
}
