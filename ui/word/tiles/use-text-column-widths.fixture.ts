/*
 * Measures how wide the word and phonetic columns of the sample list must be, with a separate
 * measuring function for phonetics.
 */
import { useMemo } from 'react'
import { useRootFontSize } from '@/ui/kit/theme/root-font-size'
import { measurePhoneticColumnWidth, measureTextColumnWidth } from '@/ui/word/columns/column-widths'
import type { ListedWord } from './list.fixture'

export interface SampleColumnWidths {
  readonly wordColumnWidth: number
  readonly phoneticColumnWidth: number
}

/** As wide as the longest word and phonetic need. */
export function useTextColumnWidths(words: readonly ListedWord[]): SampleColumnWidths {
  const rootFontSizePx = useRootFontSize()
  // Measures all words again when the array or the root font size changes, so callers should keep
  // the array stable between renders.
  return useMemo(() => {
    const spellings = words.map(({ word }) => ({ text: word }))
    return {
      wordColumnWidth: measureTextColumnWidth('单词', spellings, rootFontSizePx),
      phoneticColumnWidth: measurePhoneticColumnWidth(
        words.map(({ phonetic }) => phonetic),
        rootFontSizePx,
      ),
    }
  }, [words, rootFontSizePx])
}
