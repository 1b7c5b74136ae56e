/** Whether the clipboard took the text: it may be missing, and it may refuse. */
export async function writeClipboardText(text: string): Promise<boolean> {
  const clipboard: Partial<Clipboard> | undefined = globalThis.navigator?.clipboard
  if (typeof clipboard?.writeText !== 'function') return false
  try {
    await clipboard.writeText(text)
    return true
  } catch {
    return false
  }
}
