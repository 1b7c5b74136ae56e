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

/** NOT BUILT */
export function parseReleaseNote(_text: string, _label: string): ReleaseNote | undefined {
  return undefined
}

/** NOT BUILT */
export function normalizeNoteVersion(version: string): string {
  return version
}

/** NOT BUILT */
export function findReleaseNote(_notes: readonly ReleaseNote[], _version: string): ReleaseNote | undefined {
  return undefined
}
