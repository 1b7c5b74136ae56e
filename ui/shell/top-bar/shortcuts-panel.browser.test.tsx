/*
 * Opens the panel with the ? key in a real browser and checks its columns and size, then that
 * filtering, closing and reopening work. offer registers made-up shortcuts, and the length of
 * their names decides between one column and two.
 */
import { expect, it } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import type { KeyAction } from '@/shared/contracts/keys/catalog'
import { registerLiveBindings } from '@/ui/core/keys/live-shortcuts'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { ShortcutsPanel } from './ShortcutsPanel'

const actions: readonly KeyAction[] = ['browse.move', 'speak', 'search.open']

/** A page on which the keys do something in so many groups. */
function offer(...labels: string[]) {
  // With a dialog in the page nothing is offered, so the list is filled only if the panel asked
  // before it opened.
  return registerLiveBindings(() =>
    document.querySelector('[role=dialog]')
      ? []
      : labels.map((label, index) => ({ action: actions[index] ?? 'speak', label, chords: [{ key: 'a' }] })),
  )
}

const panel = page.getByRole('dialog', { name: '快捷键' })
const columns = () => panel.element().querySelector<HTMLElement>('[data-columns]')?.dataset.columns

it.each([
  ['short names in two columns', ['切词', '朗读', '打开'], 'two', '2xl'],
  [
    'one long name in one',
    ['切词', '朗读这个单词和它下面的例句，然后接着朗读下一个单词', '打开'],
    'one',
    'md',
  ],
  ['few groups in one', ['切词'], 'one', 'md'],
])('shows %s', async (_, labels, expected, size) => {
  // The columns depend on measured widths, so the window needs a fixed size.
  await page.viewport(1280, 832)
  const withdraw = offer(...labels)
  drawOnPage(<ShortcutsPanel />)
  await userEvent.keyboard('?')
  await expect.element(panel).toBeVisible()
  expect([columns(), panel.element().dataset.size]).toEqual([expected, size])
  // What the page offered stays listed, although its keys rest behind the panel.
  await expect.element(panel.getByText('切词')).toBeVisible()

  await expect.element(panel.getByRole('searchbox')).toHaveFocus()
  await userEvent.keyboard('没有')
  await expect.element(panel.getByText('没有名称相符的动作')).toBeVisible()
  await userEvent.keyboard('{Escape}')
  await expect.element(panel).not.toBeInTheDocument()
  // The new opening starts with an empty filter; with the old query still in place this action
  // would stay hidden.
  await userEvent.keyboard('?')
  await expect.element(panel.getByText('切词')).toBeVisible()
  withdraw()
})
