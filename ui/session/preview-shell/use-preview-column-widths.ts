/*
 * Measures the words that the page holds and compares them with the widest phonetic reported
 * through `noteFetched`. The larger width goes through useGrowOnlyWidth, and another root font
 * size has everything measured again.
 */
import { useCallback, useMemo, useState } from 'react'
import { useRootFontSize } from '@/ui/kit/theme/root-font-size'
import { measurePhoneticColumnWidth, measureTextColumnWidth } from '@/ui/word/columns/column-widths'
import { useGrowOnlyWidth } from '@/ui/word/columns/use-grow-only-width'
import type { PreviewWord } from './preview-word'

/** The columns of the spellings and phonetics, as wide as the widest. Phonetics that come later only widen theirs. */
export function usePreviewColumnWidths(words: readonly PreviewWord[]) {
  const rootFontSizePx = useRootFontSize()
  // Holds the text and not its width, which would no longer fit after a change of the root font
  // size.
  const [widestFetched, setWidestFetched] = useState('')
  const own = useMemo(
    () => ({
      word: measureTextColumnWidth(
        '单词',
        words.map(({ spelling }) => ({ text: spelling })),
        rootFontSizePx,
      ),
      phonetic: measurePhoneticColumnWidth(
        words.flatMap(({ pronunciation }) => pronunciation || []),
        rootFontSizePx,
      ),
    }),
    [words, rootFontSizePx],
  )
  // Keeps the old text unless the new one is wider, so most reports of equal or shorter phonetics
  // leave the state as it is.
  const noteFetched = useCallback(
    (phonetic: string) =>
      setWidestFetched((widest) =>
        measurePhoneticColumnWidth([phonetic], rootFontSizePx) >
        measurePhoneticColumnWidth([widest], rootFontSizePx)
          ? phonetic
          : widest,
      ),
    [rootFontSizePx],
  )
  const fetched = measurePhoneticColumnWidth([widestFetched], rootFontSizePx)
  return {
    wordColumnWidth: own.word,
    phoneticColumnWidth: useGrowOnlyWidth(Math.max(own.phonetic, fetched), rootFontSizePx),
    noteFetched,
  }
}
