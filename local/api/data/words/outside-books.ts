/*
 * Holds word entries written by hand, here one whose etymology links to its parts.
 */
import type { WordEntry } from './types'

export const wordsOutsideBooks: readonly WordEntry[] = [
  {
    spelling: 'scissors',
    meaning: 'n. 剪刀',
    example: ['Hand me the scissors with the handles toward me, please.', '请把剪刀柄朝着我递过来。'],
    etymology: '[[-cid-|-cis-]] 切 + [[-or]] 物 → 切东西的工具 → 剪刀',
  },
]
