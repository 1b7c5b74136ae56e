/** Which words a session leaves out, as the page keeps the choice. */
export interface ExclusionFlags {
  readonly excludeJudged: boolean
  readonly excludeKnown: boolean
  readonly excludeFuzzy: boolean
  readonly excludeUnknown: boolean
  readonly excludeAnalysisMarked: boolean
  readonly excludeMnemonicMarked: boolean
}

/** Leaving out judged words means leaving out all three ratings, and the other way round. */
export function normalizeExclusionFlags(flags: Partial<ExclusionFlags>): ExclusionFlags {
  const known = flags.excludeKnown === true
  const fuzzy = flags.excludeFuzzy === true
  const unknown = flags.excludeUnknown === true
  const judged = flags.excludeJudged === true || (known && fuzzy && unknown)
  return {
    excludeJudged: judged,
    excludeKnown: judged || known,
    excludeFuzzy: judged || fuzzy,
    excludeUnknown: judged || unknown,
    excludeAnalysisMarked: flags.excludeAnalysisMarked === true,
    excludeMnemonicMarked: flags.excludeMnemonicMarked === true,
  }
}
