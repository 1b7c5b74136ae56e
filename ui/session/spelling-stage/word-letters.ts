import type { spellingCells } from '@/ui/session/spelling/spelling-word'

export type SpellingCells = ReturnType<typeof spellingCells>
type SpellingCell = SpellingCells[number]

export interface ShownLetter {
  readonly text: string
  readonly look: 'correct' | 'incorrect' | 'faint' | 'empty'
}

interface ShownWord {
  readonly phase: 'typing' | 'judging' | 'revealed'
  /** The expected letters may be seen from the start. */
  readonly isTraced: boolean
  /** As it is written, with its capitals. */
  readonly spelling: string
}

/** What stands in a cell. Capitals need no Shift, but are shown. */
export function shownLetter(cell: SpellingCell, { phase, isTraced, spelling }: ShownWord): ShownLetter {
  const written = spelling.charAt(cell.index)
  const expected = written.toLowerCase() === cell.expected.toLowerCase() ? written : cell.expected
  if (cell.status === 'correct') return { text: expected, look: 'correct' }
  if (phase === 'typing') {
    if (cell.typed !== null) return { text: cell.typed, look: 'incorrect' }
    return isTraced ? { text: expected, look: 'faint' } : { text: '', look: 'empty' }
  }
  return { text: expected, look: cell.status === 'incorrect' ? 'incorrect' : 'faint' }
}

/** The word as a screen reader tells it. */
export function spokenWord(
  cells: SpellingCells,
  { phase, spelling }: Pick<ShownWord, 'phase' | 'spelling'>,
  caretIndex: number,
): string {
  if (phase === 'revealed') return spelling
  if (phase === 'typing') return `已输入 ${Math.min(caretIndex, cells.length)} / ${cells.length} 位`
  const wrong = cells.filter(({ status }) => status !== 'correct').map(({ index }) => index + 1)
  return `正确拼写：${spelling}，${wrong.length > 0 ? `第 ${wrong.join('、')} 位有误` : '全部正确'}`
}
