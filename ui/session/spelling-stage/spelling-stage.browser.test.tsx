/*
 * Runs the whole stage in a real browser, with real key events and spies in place of the session's
 * callbacks. Each test draws the stage through draw, sends keys or clicks, and then reads the page
 * back through the small helpers for letters, status and phase. What is checked is mostly how
 * parts work together: focus, key order, input methods, layout and the handing over of the rating.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { cdp, page, userEvent } from 'vitest/browser'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import type { SpellingWordResult } from '@/ui/session/spelling/typed-word'
import { SpellingStage, type SpellingStageProps } from './SpellingStage'
import type { AdvanceAnswer } from './word-advance'

afterEach(() => vi.restoreAllMocks())

const cat = { id: 'w1', word: 'Cat', sense: '猫' }

/**
 * The advance spy answers "blocked" unless a test says otherwise, so that a finished word stays on
 * the screen.
 */
function draw(fields: Partial<SpellingStageProps> = {}) {
  const spies = {
    onPlayAudio: vi.fn(),
    onReveal: vi.fn(),
    onWordPrev: vi.fn(),
    onExitSession: vi.fn(),
    onWordAdvance: vi.fn(async (_: SpellingWordResult): Promise<AdvanceAnswer> => 'blocked'),
  }
  // Later changes win over the fields of the first drawing, which win over the spies. Changes of
  // an earlier show are not kept, so each call must repeat what should still hold.
  const show = (changes: Partial<SpellingStageProps> = {}) =>
    drawOnPage(
      <>
        <div style={{ width: 560, height: 620 }}>
          <SpellingStage word={cat} form="tracing" errorMode="free" {...spies} {...fields} {...changes} />
        </div>
        <button type="button">outside</button>
      </>,
    )
  show()
  return { ...spies, show }
}

const input = () => page.getByRole('textbox', { name: '拼写输入' })
const status = () => document.querySelector('[data-slot="spelling-status"]')?.textContent
/**
 * Joins the text of the typed cells alone; cells still open add nothing.
 */
const letters = () =>
  [...document.querySelectorAll('[data-typed]')].map((letter) => letter.textContent).join('')
const phase = () => document.querySelector<HTMLElement>('[data-slot="spelling-stage"]')?.dataset.phase

it('takes a word from its first letter to the next word, by keyboard only', async () => {
  const { onWordAdvance, onWordPrev, onReveal } = draw()
  // The first Enter has nothing to send and leaves the word as it is. In free mode "q" and "t"
  // both land, the two Backspaces take them out again, and "AT" is shown in the word's own case as
  // "at".
  await userEvent.keyboard('{Enter}cqt{Backspace}{Backspace}AT')
  expect([letters(), phase()]).toEqual(['Cat', 'judging'])
  await expect.element(page.getByRole('heading')).toHaveTextContent('拼写')
  await userEvent.keyboard('{Enter}')
  expect(status()).toBe('先按 1/2/3 记录这个词的判断')
  const readOut = page.getByRole('status').element()
  // The hint has the key before the way back.
  await userEvent.keyboard('{ArrowLeft}1')
  expect(onWordPrev).not.toHaveBeenCalled()
  expect(status()).toBe('已记为认识，已展开详情')
  // A new element with its text in it would not be read.
  expect(page.getByRole('status').element()).toBe(readOut)
  expect(readOut.textContent).toBe(status())
  // One call for each phase reached; judging again later stays within "revealed" and adds none.
  expect(onReveal.mock.calls.map(([, { stage }]) => stage)).toEqual(['judging', 'revealed'])
  await userEvent.keyboard('r')
  expect(status()).toBe('重新判断，目前为认识')
  // The same grade again is no revision, which is why the first call below still has null for
  // revisedFrom.
  await userEvent.keyboard('1')

  await userEvent.keyboard('{Enter}')
  await expect.poll(status).toBe('还没能进入下一个，请再按一次回车重试')
  // After a blocked try the word can be graded again, here from known to fuzzy.
  await userEvent.keyboard('r2')
  onWordAdvance.mockResolvedValue('advanced')
  // The second Enter comes while the word is under way or already accepted, so two calls are
  // expected in all, not three.
  await userEvent.keyboard('{Enter}{Enter}')
  // Each try hands over the rating that the screen shows by then, and an accepted word is not sent again.
  const ratings = onWordAdvance.mock.calls.map(([{ userJudgment, revisedFrom }]) => [
    userJudgment,
    revisedFrom,
  ])
  expect(ratings).toEqual([
    ['known', null],
    ['fuzzy', 'known'],
  ])
})

it('does not move anything while letters come in and when the word is complete', async () => {
  draw({ errorMode: 'strictstop' })
  const places = () =>
    [
      '.spelling-cell',
      '[data-key="q"]',
      '[data-slot="session-judgment-row"]',
      '[data-slot="spelling-status"]',
    ]
      .flatMap((selector) => [...document.querySelectorAll(selector)])
      .map((element) => element.getBoundingClientRect())
      .map(({ x, y, width }) => [x, y, width])
  // A font that arrives after the first measurement would shift the cells and look like a failure.
  await document.fonts.ready
  const before = places()
  // In strictstop the "x" is rejected and not entered, so the word stays at "C" and "at" is enough
  // to finish it.
  await userEvent.keyboard('cx')
  expect([letters(), status()]).toEqual(['C', '这一位不对，拼对才能继续'])
  expect(places()).toEqual(before)
  await userEvent.keyboard('at')
  expect(phase()).toBe('judging')
  expect(places()).toEqual(before)
})

it('takes the letters of an input method once they are composed', async () => {
  draw()
  // Goes through the browser's debugging protocol, since plain key events start no composition.
  await cdp().send('Input.imeSetComposition', { text: 'ca', selectionStart: 2, selectionEnd: 2 })
  await expect.poll(status).toBe('当前是中文输入法，请切换到英文输入法后再拼')
  expect(letters()).toBe('')
  // The composed text comes in one piece; "c" and "a" count and the Chinese character is dropped.
  await cdp().send('Input.insertText', { text: 'ca擦' })
  await expect.poll(letters).toBe('Ca')
  await userEvent.keyboard('t')
  expect([phase(), status()]).toEqual(['judging', '已完成拼写，先按 1/2/3 记录这个词的判断'])
})

it('keeps the focus where letters are typed, but not from an overlay', async () => {
  const { onPlayAudio } = draw()
  await expect.element(input()).toHaveFocus()
  await page.getByRole('button', { name: 'outside' }).click()
  await expect.element(input()).toHaveFocus()
  await page.getByRole('button', { name: '重听' }).click()
  expect(onPlayAudio).toHaveBeenCalledOnce()

  // With the focus on nothing, the letter takes the path over the window: it must bring the focus
  // back and still count just once.
  if (document.activeElement instanceof HTMLElement) document.activeElement.blur()
  await userEvent.keyboard('c')
  await expect.element(input()).toHaveFocus()
  expect(letters()).toBe('C')

  // An element with the role dialog is enough to count as an open overlay, which keeps its focus
  // and its letters.
  const dialog = document.body.appendChild(document.createElement('div'))
  dialog.role = 'dialog'
  dialog.innerHTML = '<button type="button">inside</button>'
  await page.getByRole('button', { name: 'inside' }).click()
  await userEvent.keyboard('a')
  await expect.element(page.getByRole('button', { name: 'inside' })).toHaveFocus()
  expect(letters()).toBe('C')
})

it('has no keys without a connection, while letters still land', async () => {
  const { onPlayAudio, show } = draw({ isOffline: true })
  // Space would replay and Escape would skip, but offline there are no bindings. The "c" lands
  // because letters do not need one.
  await userEvent.keyboard(' {Escape}c{Enter}')
  expect([letters(), phase(), onPlayAudio.mock.calls.length]).toEqual(['C', 'typing', 0])
  show({ isOffline: false })
  await userEvent.keyboard('{Escape}')
  expect(status()).toBe('已跳过，记为模糊，已展开详情')
  // The earlier rating comes in together with a new word, as the stage reads that flag only when
  // it mounts.
  show({ word: { id: 'w2', word: 'dog' }, isOffline: false, isRatedBefore: true })
  await userEvent.keyboard('{Escape}')
  expect(status()).toBe('已跳过，保留之前的判断，已展开详情')
  show({ isOffline: true })
  expect(document.querySelector('[data-slot="session-nav-row"]')).toBeNull()
})

it('draws the keys that are held, until the window is left', async () => {
  await moveMouseAway()
  draw()
  const held = () =>
    [...document.querySelectorAll<HTMLElement>('[data-pressed]')].map(({ dataset }) => dataset.key)
  await userEvent.keyboard('{Shift>}{a>}')
  // In the order of the keyboard's rows, not in the order of pressing.
  expect(held()).toEqual(['a', 'shift-left'])
  // No keyup has been sent at this point, so the blur alone has to clear both keys.
  window.dispatchEvent(new Event('blur'))
  await expect.poll(held).toEqual([])
  await userEvent.keyboard('{/a}{/Shift}')
})
