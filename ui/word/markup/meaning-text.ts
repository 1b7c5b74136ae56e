/** A meaning as rows show it, on one line; empty when there is none. */
export function meaningText(meaning: string | null | undefined): string {
  return (meaning ?? '').trim().replace(/\s+/g, ' ')
}
