const MARKUP = 'markup://'

export const isMarkupAddress = (address: unknown): address is string =>
  typeof address === 'string' && address.startsWith(MARKUP)

/** The address by which a link token passes through Markdown, where a bracket would end it. */
export function markupAddress(target: string): string {
  return MARKUP + encodeURIComponent(target).replaceAll('(', '%28').replaceAll(')', '%29')
}

/** No URL parser: it would take the target for a host, and put it in lower case. */
export function markupTarget(address: string): string {
  const target = address.slice(MARKUP.length)
  try {
    return decodeURIComponent(target)
  } catch {
    return target
  }
}

const readable = /^(?:markup:\/\/|https?:|mailto:|tel:|\/|#)/

/** Empties the addresses that no text of ours has a use for. */
export const markupUrlFilter = (address: string): string => (readable.test(address) ? address : '')
