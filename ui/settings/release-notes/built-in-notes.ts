import type { ReleaseNote } from './release-note'

/** The newest first. NOT BUILT */
export const builtInReleaseNotes: readonly ReleaseNote[] = []
