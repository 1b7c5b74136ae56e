/**
 * Whether an address has the page's scheme, host and port.
 * Not by `origin`: outside the web's own schemes that is the text "null" for every host alike.
 */
export function isPageAddress(address: string, pageBaseUrl: URL): boolean {
  if (!URL.canParse(address)) return false
  const { protocol, host } = new URL(address)
  return protocol === pageBaseUrl.protocol && host === pageBaseUrl.host
}

export function isExternalHttpLink(address: string): boolean {
  return /^https?:\/\//i.test(address)
}

/** Whether the window may follow a link by itself; everything else leaves it on its page. */
export function mayNavigateTo(address: string, pageBaseUrl: URL): boolean {
  return address.startsWith(pageBaseUrl.protocol === 'app:' ? 'app://' : pageBaseUrl.href)
}
