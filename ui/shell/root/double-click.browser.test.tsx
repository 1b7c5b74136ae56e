/*
 * Tries the double click guard with real mouse input, since it relies on the browser's own click
 * count and text selection. First swaps a button for other content, where the second press must be
 * lost; Entries moves a like button into place, where it must count.
 */
import { type ReactNode, useState } from 'react'
import { expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { Button } from '@/ui/kit/buttons/Button'
import { TrashIcon } from '@/ui/kit/icons/icons'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { useDoubleClickGuard } from './use-double-click-guard'

/** A button in whose place the children stand once it is pressed. */
function First({ children }: { readonly children: ReactNode }) {
  useDoubleClickGuard()
  const [isPressed, setIsPressed] = useState(false)
  return isPressed ? children : <Button onClick={() => setIsPressed(true)}>下一个</Button>
}

it('keeps a double click from the text that it has brought, but not the next one', async () => {
  drawOnPage(
    <First>
      <p>每天的量</p>
    </First>,
  )
  const selected = () => String(getSelection())
  // The second press lands on a paragraph, which is no control, so it is swallowed before the
  // browser can select a word.
  await userEvent.dblClick(page.getByRole('button'))
  await expect.element(page.getByText('每天的量')).toBeVisible()
  expect(selected()).toBe('')
  await userEvent.dblClick(page.getByText('每天的量'))
  expect(selected()).not.toBe('')
})

// The key makes React build a new button. Without one it could keep the same element, and the
// guard lets a second press on the same control through.
it('keeps a double click from the button that it has brought: a word would be rated unread', async () => {
  const rate = vi.fn()
  drawOnPage(
    <First>
      <Button key="fuzzy" onClick={rate}>
        模糊
      </Button>
    </First>,
  )
  await userEvent.dblClick(page.getByRole('button'))
  await expect.element(page.getByText('模糊')).toBeVisible()
  expect(rate).not.toHaveBeenCalled()
  await userEvent.click(page.getByText('模糊'))
  expect(rate).toHaveBeenCalledOnce()
})

function Entries() {
  useDoubleClickGuard()
  const [entries, setEntries] = useState(['apple', 'pear', 'plum'])
  return entries.map((entry) => (
    <Button
      key={entry}
      aria-label={`移除 ${entry}`}
      onClick={() => setEntries(entries.filter((other) => other !== entry))}
    >
      <TrashIcon />
    </Button>
  ))
}

it('removes two entries by two quick clicks, though the second one had to move up first', async () => {
  drawOnPage(<Entries />)
  // The label is not part of the look the guard compares, only class and content are. So the press
  // on pear counts as the same kind, and of three entries just plum is left.
  await userEvent.dblClick(page.getByRole('button', { name: '移除 apple' }))
  await expect.element(page.getByRole('button')).toHaveAccessibleName('移除 plum')
})
