import type { WordTableProps, WordTableRowRecord } from './word-table'

export function WordTable<Row extends WordTableRowRecord>(_props: WordTableProps<Row>) {
  return null // NOT BUILT
}
