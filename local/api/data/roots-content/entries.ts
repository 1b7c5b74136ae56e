import type { RootType } from '../words/links'
import { spect } from './spect'
import type { RootEntry } from './types'

/** In the order in which the list of roots shows them. */
export const writtenRoots: Readonly<Record<RootType, readonly RootEntry[]>> = {
  root: [spect],
  prefix: [],
  suffix: [],
  base: [],
}
