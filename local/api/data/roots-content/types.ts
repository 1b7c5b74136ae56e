/** Word parts as they are written by hand; markup as in the entries of words. */
export interface RootEntry {
  /** "re-" for a prefix, "-tion" for a suffix; a root or a word base stands without hyphens. */
  readonly spelling: string
  readonly meaning: string
  readonly memory?: string
  /** For a base: its memory text begins with the head of its word, as some texts of long ago do. */
  readonly memoryWithHead?: true
  /** For a base: further words that are learned together with its own, each with its memory text. */
  readonly moreMetaWords?: readonly (readonly [spelling: string, memory: string])[]
  readonly source?: string
  /** Example words beyond those of the library, which are found by their etymology. */
  readonly examples?: readonly (readonly [spelling: string, meaning: string, analysis: string])[]
  readonly sections?: readonly SectionEntry[]
}

export interface SectionEntry {
  readonly heading: string
  readonly items: readonly string[]
  /** Where the outline promises more than there is. */
  readonly itemCount?: number
}
