import { b30Words } from './b30/day-1'
import type { WordEntry } from './types'

export const writtenWords: readonly WordEntry[] = [...b30Words]
