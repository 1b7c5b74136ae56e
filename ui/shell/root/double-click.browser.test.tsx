import { useState } from 'react'
import { expect, it } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { drawOnPage } from '@/ui/kit/theme/drawn-page'
import { useDoubleClickGuard } from './use-double-click-guard'

function Steps() {
  useDoubleClickGuard()
  const [isBegun, setIsBegun] = useState(false)
  if (isBegun) return <p>每天的量</p>
  return (
    <button type="button" onClick={() => setIsBegun(true)}>
      开始
    </button>
  )
}

it('selects no text with the double click that has brought it, but with the next one', async () => {
  drawOnPage(<Steps />)
  const selected = () => String(getSelection())
  await userEvent.dblClick(page.getByRole('button'))
  await expect.element(page.getByText('每天的量')).toBeVisible()
  expect(selected()).toBe('')
  await userEvent.dblClick(page.getByText('每天的量'))
  expect(selected()).not.toBe('')
})
