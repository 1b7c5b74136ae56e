import { parseReleaseNote, type ReleaseNote } from './release-note'

const files = import.meta.glob<string>('./notes/*.[mM][dD]', {
  query: '?raw',
  import: 'default',
  eager: true,
})

/** The notes among the texts of a folder, the newest first. Its README is for those who write them. */
export function readNotes(texts: Readonly<Record<string, string>>): readonly ReleaseNote[] {
  return Object.entries(texts)
    .flatMap(([path, text]) => {
      const label = path.replace(/^.*\//, '').replace(/\.md$/i, '')
      return label.toLowerCase() === 'readme' ? [] : (parseReleaseNote(text, label) ?? [])
    })
    .toSorted((a, b) => latestFirst(a.date, b.date) || latestFirst(a.version, b.version))
}

/** By character code: of one day, 1.9.0 stands before 1.10.0. */
function latestFirst(a: string, b: string): number {
  if (a === b) return 0
  return a > b ? -1 : 1
}

export const builtInReleaseNotes = readNotes(files)
