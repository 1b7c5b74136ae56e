/*
 * Measures both text columns with one function, each from its heading and its texts.
 */
import { useMemo } from 'react'
import { useRootFontSize } from '@/ui/kit/theme/root-font-size'
import { measureTextColumnWidth } from '@/ui/word/columns/column-widths'
import type { ListedWord } from './sample-list'

export interface TextColumnWidths {
  readonly wordColumnWidth: number
  readonly phoneticColumnWidth: number
}

/** As wide as the longest word and phonetic need. */
export function useTextColumnWidths(words: readonly ListedWord[]): TextColumnWidths {
  const rootFontSizePx = useRootFontSize()
  // The memo compares the array by identity: a new array with the same words is measured again,
  // and so is a new root font size.
  return useMemo(() => {
    const spellings = words.map(({ word }) => ({ text: word }))
    const phonetics = words.map(({ phonetic }) => ({ text: phonetic }))
    return {
      wordColumnWidth: measureTextColumnWidth('单词', spellings, rootFontSizePx),
      phoneticColumnWidth: measureTextColumnWidth('音标', phonetics, rootFontSizePx, 400),
    }
  }, [words, rootFontSizePx])
}
