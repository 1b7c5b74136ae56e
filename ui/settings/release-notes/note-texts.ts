import type { ReleaseNoteSection } from './release-note'

/** Two digits are enough for the year. */
export function shortNoteDate(date: string): string {
  return /^\d{4}-\d{2}-\d{2}$/.test(date) ? date.slice(2) : date
}

interface SectionGroup {
  /** Empty for items without a heading. */
  readonly en: string
  readonly items: readonly string[]
}

/** Brings sections of one English heading together where the first of them stands. */
export function groupSectionsByHeading(sections: readonly ReleaseNoteSection[]): readonly SectionGroup[] {
  const groups = new Map<string, readonly string[]>()
  for (const { heading, items } of sections) {
    const en = englishPart(heading)
    groups.set(en, [...(groups.get(en) ?? []), ...items])
  }
  return [...groups].map(([en, items]) => ({ en, items }))
}

/** "NEW FEATURE 新功能 / 学习" is "NEW FEATURE"; what mixes the languages otherwise stays whole. */
function englishPart(heading: string): string {
  const text = heading.replace(/\/.*$/s, '').trim()
  return /^([A-Z][A-Z\s&]*?)\s+[\u4e00-\u9fff]/.exec(text)?.[1] ?? text
}
