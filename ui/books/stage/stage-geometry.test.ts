/*
 * Checks the numbers behind the card layout, together with the spoken card label and the route
 * taken after a book switch. A pose gives a card's top left corner relative to the stage centre,
 * so symmetry and bounds are checked with the card's width taken into account.
 */
import { expect, test } from 'vitest'
import { bookSelectionState, examTagLabel } from '@/ui/core/books/book'
import { sampleBook } from '@/ui/core/books/books.fixture'
import { bookCardLabel } from './book-texts'
import { postSwitchRoute } from './post-switch-route'
import { CARD, cardPose, fanPose } from './stage-geometry'

const fan = (count: number, stageWidth = 1280) =>
  Array.from({ length: count }, (_, index) => fanPose({ index, count, stageWidth }))

test('a single book stands upright in the middle', () => {
  // x is half of 128 to the left. y is -192 / 2 - 40 = -136, without any drop because a lone card
  // is its own middle.
  expect(fan(1)).toEqual([{ x: -64, y: -136, rotate: 0, scale: 1, opacity: 1 }])
})

test.each([
  [6, 96],
  [7, 72],
])('%i books stand %i pixels apart, as far out on either side', (count, step) => {
  const cards = fan(count)
  expect(Number(cards[1]?.x) - Number(cards[0]?.x)).toBe(step)
  const [first, last] = [cards[0], cards.at(-1)]
  // The middles of the outer cards cancel out, which leaves half a width from each corner: -64 -
  // 64 = -128.
  expect(Number(first?.x) + Number(last?.x)).toBe(-CARD.width)
  expect([first?.y, first?.rotate]).toEqual([last?.y, -Number(last?.rotate)])
  // y grows downwards, so the greater value is the lower card.
  expect(Number(first?.y)).toBeGreaterThan(Number(cards[Math.floor(count / 2)]?.y))
})

test('however many there are, every book is on the stage', () => {
  const shelved = { isFocused: false, isShelved: true, isHovered: false, hasKeyboardFocus: false }
  for (const { x } of [...fan(30, 1024), cardPose({ index: 0, count: 30, stageWidth: 1024 }, shelved)]) {
    // Thirty cards 72 pixels apart would span 2088 pixels, so this holds only because the step
    // shrinks.
    expect(Math.abs(x + CARD.width / 2)).toBeLessThanOrEqual(512 - CARD.width / 2)
  }
})

test('a card says what book it is and how it stands', () => {
  const label = (fields: Parameters<typeof sampleBook>[1], activeId = 'b') => {
    const book = sampleBook('b', { name: '托福词汇', ...fields })
    return bookCardLabel(bookSelectionState(book, activeId), book)
  }
  expect(label({ target_exam: 'cet6' })).toBe('托福词汇，大学英语六级，当前词书，点击查看详情')
  expect(label({ target_exam: 'sat' }, 'other')).toBe('托福词汇，SAT，点击查看详情')
  // The id still matches the active one, yet the lifecycle is what the label tells.
  expect(label({ lifecycle_status: 'preparing', expected_launch_at: '明年春季' })).toBe(
    '托福词汇，通用，整理中，预计上线 明年春季，点击查看详情',
  )
  expect(label({ lifecycle_status: 'presale' })).toBe('托福词汇，通用，预售中，点击查看详情')
  expect(examTagLabel('')).toBe('通用')
})

test.each([
  ['/learn/study/b/3', '/book-plan'],
  ['/recap/sweep', '/book-plan'],
  ['/vocabulary/batch-study', '/vocabulary'],
  ['/dashboard', null],
])('after a switch on %s the learner goes to %s', (pathname, route) => {
  expect(postSwitchRoute(pathname)).toBe(route)
})
