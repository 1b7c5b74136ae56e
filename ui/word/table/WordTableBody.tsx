import type { WordTableBodyProps, WordTableRowRecord } from './word-table'

export function WordTableBody<Row extends WordTableRowRecord>(_props: WordTableBodyProps<Row>) {
  return null // NOT BUILT
}
