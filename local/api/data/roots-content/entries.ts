import type { RootType } from '../words/links'
import { bases } from './bases'
import { prefixes } from './prefixes'
import { roots as aToC } from './roots/a-c'
import { roots as dToF } from './roots/d-f'
import { roots as gToL } from './roots/g-l'
import { roots as mToO } from './roots/m-o'
import { roots as pToR } from './roots/p-r'
import { roots as sToZ } from './roots/s-z'
import { spect } from './spect'
import { suffixes } from './suffixes'
import type { RootEntry } from './types'

/** In the order in which the list of roots shows them. */
export const writtenRoots: Readonly<Record<RootType, readonly RootEntry[]>> = {
  root: [spect, aToC, dToF, gToL, mToO, pToR, sToZ].flat(),
  prefix: prefixes,
  suffix: suffixes,
  base: bases,
}
