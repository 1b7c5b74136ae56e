/*
 * Checks which rows move between two layouts, from how far and in which way. Short strings stand
 * for the lists: `order` makes the whole list of one, and `laidOut` the rows drawn from it. Each
 * comparison needs the layout that the call before it returned.
 */
import { expect, it } from 'vitest'
import { type DrawnRow, rowMovesBetween } from './row-moves'

/** `b*` is an open row; each is 40 px high, an open one 100. */
function laidOut(text: string) {
  // `a* b c` gives the starts 0, 100 and 140.
  let start = 0
  return text.split(' ').map((row): DrawnRow => {
    const drawn = { id: row.charAt(0), start, isExpanded: row.endsWith('*') }
    start += drawn.isExpanded ? 100 : 40
    return drawn
  })
}

const order = (ids: string) => [...ids].map((id) => ({ id }))

interface Change {
  readonly what: string
  /**
   * The whole list may hold rows that aren't drawn, such as `d` in `abcd` with `a b c`.
   */
  readonly from: readonly [order: string, drawn: string]
  readonly to: readonly [order: string, drawn: string]
  readonly reducedMotion?: boolean
  /** Undefined: whatever moves goes on. */
  readonly moves: readonly string[] | undefined
}

/**
 * An offset is the old start minus the new one. When `a b c` becomes `d c b`, `c` goes from 80 to
 * 40 and gives 40, `b` goes from 40 to 80 and gives -40, and `d` enters as it wasn't drawn before.
 */
const changes: readonly Change[] = [
  { what: 'nothing changed', from: ['abc', 'a b c'], to: ['abc', 'a b c'], moves: undefined },
  { what: 'the list was scrolled', from: ['abcd', 'a b c'], to: ['abcd', 'a b c d'], moves: undefined },
  { what: 'a page was added', from: ['ab', 'a b'], to: ['abcd', 'a b c d'], moves: undefined },
  {
    what: 'the order was turned',
    from: ['abcd', 'a b c'],
    to: ['dcba', 'd c b'],
    moves: ['d enters', 'c 40 cell', 'b -40 cell'],
  },
  {
    what: 'the last row went',
    from: ['abc', 'a b c'],
    to: ['ab', 'a b'],
    moves: undefined,
  },
  { what: 'a row went', from: ['abc', 'a b c'], to: ['bc', 'b c'], moves: ['b 40 cell', 'c 40 cell'] },
  {
    what: 'a row opened',
    from: ['abc', 'a b c'],
    to: ['abc', 'a* b c'],
    moves: ['b -60 disclose', 'c -60 disclose'],
  },
  { what: 'a row closed', from: ['ab', 'a* b'], to: ['ab', 'a b'], moves: ['b 60 disclose closing'] },
  { what: 'less movement is wanted', from: ['ab', 'a b'], to: ['ba', 'b a'], reducedMotion: true, moves: [] },
]

it.each(changes)('moves the rows when $what', ({ from, to, reducedMotion = false, moves: expected }) => {
  // With no layout before it, this call moves nothing and just gives the next one something to
  // compare with.
  const { layout } = rowMovesBetween(undefined, order(from[0]), laidOut(from[1]), false)
  const { moves } = rowMovesBetween(layout, order(to[0]), laidOut(to[1]), reducedMotion)
  const said =
    moves &&
    [...moves].map(([id, { y, transition, enter, closing }]) =>
      enter ? `${id} enters` : `${id} ${y} ${transition}${closing ? ' closing' : ''}`,
    )
  expect(said).toEqual(expected)
})

it('waits for the open row to be measured, and moves the others only once for it', () => {
  const rows = order('ab')
  const [closed, open] = [laidOut('a b'), laidOut('a* b')]
  const first = rowMovesBetween(undefined, rows, closed, false)
  // `a` is already open, but `b` still starts at 40, as if `a` were closed. The layout has to
  // remember the opening until `b` is seen to shift.
  const notMeasured = closed.map((row) => (row.id === 'a' ? { ...row, isExpanded: true } : row))
  const second = rowMovesBetween(first.layout, rows, notMeasured, false)
  expect(second.moves).toBeUndefined()
  const third = rowMovesBetween(second.layout, rows, open, false)
  expect(third.moves?.get('b')?.y).toBe(-60)
  // The opening was used up by the move before, so a further shift of 10 px is no reason to move.
  const grown = open.map((row) => ({ ...row, start: row.start + 10 }))
  expect(rowMovesBetween(third.layout, rows, grown, false).moves).toBeUndefined()
})
