export const FILTERED = '[Filtered]'

/**
 * Read one after the other. The upper bounds are longer than any real scheme or mailbox; without them a long
 * unbroken run (a file as text) would be read anew from each of its characters.
 */
const RULES: readonly (readonly [pattern: RegExp, replacement: string])[] = [
  // The query or fragment of an address, of any other path, and one that stands alone.
  [/(\b[a-z][a-z0-9+.-]{0,63}:\/\/[^\s?#"'<>]*)[?#][^\s"'<>]*/gi, `$1?${FILTERED}`],
  [/((?:^|[\s"'(])[^\s?#"'<>]+)[?#][^\s"'<>]+/g, `$1?${FILTERED}`],
  [/(^|[\s"'(])\?[^\s"'<>]+/g, `$1?${FILTERED}`],
  // E-mail addresses, mainland mobile numbers, bearer credentials, signed tokens.
  [/[A-Za-z0-9._%+-]{1,255}@[A-Za-z0-9.-]+\.[A-Za-z]{2,}/g, FILTERED],
  [/(?<![A-Za-z0-9])(?:\+?86[- ]?)?1[3-9][0-9]{9}(?![A-Za-z0-9])/g, FILTERED],
  [/bearer\s+[A-Za-z0-9._~+/=-]+/gi, FILTERED],
  [/eyJ[A-Za-z0-9_-]+(?:\.[A-Za-z0-9_-]+)*/g, FILTERED],
]

function redactOnce(text: string): string {
  return RULES.reduce((rest, [pattern, replacement]) => rest.replace(pattern, replacement), text)
}

/**
 * The text without query strings, e-mail addresses, mobile numbers and credentials. A removal can lay bare
 * what stood beside it (a number that had a token for a neighbour), so the text is read until nothing changes.
 */
export function redactText(text: string): string {
  const redacted = redactOnce(text)
  return redacted === text ? text : redactText(redacted)
}
