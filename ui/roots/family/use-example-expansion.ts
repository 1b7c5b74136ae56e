import { useMemo, useState } from 'react'
import { useLocalPreferencesStore } from '@/ui/core/preferences/preferences-store'
import type { ExampleTableRow } from './example-rows'

const hasAnalysis = ({ example }: ExampleTableRow) => example.analysis.trim() !== ''

/** Which analyses are open: all or none by the learner's setting, but for those opened or closed by hand. */
export function useExampleExpansion(rows: readonly ExampleTableRow[]) {
  const opensAll = useLocalPreferencesStore((state) => state.learning.expand_word_example_analysis)
  const [byHand, setByHand] = useState<ReadonlyMap<string, boolean>>(new Map())
  const expandedRowIds = useMemo(() => {
    const open = rows.filter((row) => hasAnalysis(row) && (byHand.get(row.id) ?? opensAll))
    return new Set(open.map(({ id }) => id))
  }, [rows, byHand, opensAll])
  return {
    expandMode: 'multiple',
    canExpandRow: hasAnalysis,
    expandedRowIds,
    onRowToggle: (id: string) => setByHand(new Map(byHand).set(id, !expandedRowIds.has(id))),
  } as const
}
