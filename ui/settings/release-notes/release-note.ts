export interface ReleaseNoteSection {
  /** Empty for what stands before the first heading. */
  readonly heading: string
  readonly items: readonly string[]
}

/** What a version brought, in words for learners. */
export interface ReleaseNote {
  readonly version: string
  readonly date: string
  readonly eyebrow: string
  readonly title: string
  readonly description: string
  readonly sections: readonly ReleaseNoteSection[]
}

const FENCE = '---'
const requiredKeys = ['version', 'date', 'eyebrow', 'title'] as const

/** Reads a note as its README describes it. An invalid one is left out; the label names it in the warning. */
export function parseReleaseNote(text: string, label: string): ReleaseNote | undefined {
  const end = text.indexOf(`\n${FENCE}`)
  if (!text.startsWith(`${FENCE}\n`) || end < 0) {
    console.warn(`[changelog] ${label}: missing or unterminated frontmatter`)
    return undefined
  }
  const fields = parseFields(text.slice(FENCE.length, end))
  const field = (key: string) => fields.get(key) ?? ''
  const missing = requiredKeys.find((key) => !field(key))
  if (missing) {
    console.warn(`[changelog] ${label}: missing required key "${missing}"`)
    return undefined
  }
  return {
    version: field('version'),
    date: field('date'),
    eyebrow: field('eyebrow'),
    title: field('title'),
    description: field('description'),
    sections: parseNoteSections(text.slice(end + 1 + FENCE.length)),
  }
}

function parseFields(frontMatter: string): ReadonlyMap<string, string> {
  const fields = new Map<string, string>()
  for (const line of frontMatter.split('\n')) {
    const colon = line.indexOf(':')
    if (colon < 0 || line.trim().startsWith('#')) continue
    fields.set(line.slice(0, colon).trim(), line.slice(colon + 1).trim())
  }
  return fields
}

/** Headings of the second level and bullets count, whatever stands around them; all else is ignored. */
export function parseNoteSections(body: string): readonly ReleaseNoteSection[] {
  const sections: { readonly heading: string; readonly items: string[] }[] = []
  for (const line of body.split('\n')) {
    const [, mark, text = ''] = /^(##|[-*])\s+(.+)$/.exec(line.trim()) ?? []
    if (mark === '##') sections.push({ heading: text, items: [] })
    else if (mark) {
      if (sections.length === 0) sections.push({ heading: '', items: [] })
      sections.at(-1)?.items.push(text)
    }
  }
  return sections.filter(({ items }) => items.length > 0)
}

export function normalizeNoteVersion(version: string): string {
  return version.trim().replace(/^v/i, '')
}

export function findReleaseNote(notes: readonly ReleaseNote[], version: string): ReleaseNote | undefined {
  const wanted = normalizeNoteVersion(version)
  return notes.find((note) => normalizeNoteVersion(note.version) === wanted)
}
