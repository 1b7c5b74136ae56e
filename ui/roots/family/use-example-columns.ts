/*
 * Works out which columns the examples table shows and how wide its word and phonetic columns are.
 * The column preferences and the marks go into useInfoColumns, which asks for facts by row id,
 * while the widths are measured from the texts of all rows. Marks are known by word and rows by
 * their own id, so a map from row id to word id joins the two.
 */
import { useCallback, useMemo } from 'react'
import { useRootFontSize } from '@/ui/kit/theme/root-font-size'
import { measurePhoneticColumnWidth, measureTextColumnWidth } from '@/ui/word/columns/column-widths'
import type { FactsOf } from '@/ui/word/columns/list-cells'
import { useColumnPreferences } from '@/ui/word/columns/use-column-preferences'
import { useInfoColumns } from '@/ui/word/columns/use-info-columns'
import { useIsMnemonicMarked } from '@/ui/word/marks/mark-queries'
import type { useAnalysisSeenMarks } from '@/ui/word/marks/use-analysis-seen-marks'
import { type ExampleTableRow, wordExamplesColumns } from './example-rows'

/** The columns that the learner wants to see of the examples, each as wide as its texts need. */
export function useExampleColumns(
  rows: readonly ExampleTableRow[],
  wordIds: readonly string[],
  { isSeen }: Pick<ReturnType<typeof useAnalysisSeenMarks>, 'isSeen'>,
) {
  const preferences = useColumnPreferences(wordExamplesColumns)
  const { isMarked, isReady } = useIsMnemonicMarked(wordIds)
  const ids = useMemo(() => rows.map(({ id }) => id), [rows])
  const wordIdOf = useMemo(() => new Map(rows.map(({ id, example }) => [id, example.wordId])), [rows])
  const factsOf = useCallback<FactsOf>(
    (id) => {
      const wordId = wordIdOf.get(id)
      if (!wordId) return undefined
      // The mnemonic mark stays undefined until its query is ready, so that a mark not known yet
      // isn't taken for a missing one.
      return { marks: { analysis: isSeen(wordId), mnemonic: isReady ? isMarked(wordId) : undefined } }
    },
    [wordIdOf, isSeen, isMarked, isReady],
  )
  const { showPhonetic, showDefinition, infoColumns } = useInfoColumns({
    visible: preferences.visible,
    ids,
    factsOf,
  })

  const rootFontSizePx = useRootFontSize()
  const widths = useMemo(() => {
    const words = rows.map(({ word }) => ({ text: word }))
    // The empty array makes flatMap drop a row without a phonetic: '/a/', null and '' give just
    // ['/a/'].
    const phonetics = rows.flatMap(({ phonetic }) => phonetic || [])
    return {
      wordColumnWidth: measureTextColumnWidth('单词', words, rootFontSizePx),
      phoneticColumnWidth: measurePhoneticColumnWidth(phonetics, rootFontSizePx),
    }
  }, [rows, rootFontSizePx])

  return { preferences, tableColumns: { showPhonetic, showDefinition, infoColumns, ...widths } }
}
