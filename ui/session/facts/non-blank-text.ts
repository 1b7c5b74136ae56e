export function isNonBlankText(text: string | null | undefined): text is string {
  return Boolean(text?.trim())
}
