import { stripMarkupText } from './link-tokens'

/** A meaning as rows show it, on one line and without markup; empty when there is none. */
export function meaningText(meaning: string | null | undefined): string {
  return stripMarkupText(meaning ?? '')
    .replace(/\s+/g, ' ')
    .trim()
}
