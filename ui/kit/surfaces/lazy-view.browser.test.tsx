/*
 * Checks in a real browser how a lazily loaded component is drawn: at once after a preload, with
 * its state kept when loading finishes late, and after a failed first attempt. The click count in
 * the button shows whether the component was mounted anew.
 */
import { useState } from 'react'
import { expect, it, vi } from 'vitest'
import { page } from 'vitest/browser'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { createLazyView, Lazy } from './lazy-view'

function Counter({ label }: { readonly label: string }) {
  const [count, setCount] = useState(0)
  return (
    <button type="button" onClick={() => setCount(count + 1)}>
      {label} {count}
    </button>
  )
}

it('draws at once what is loaded, and keeps what was done in what had to be loaded first', async () => {
  const [early, late] = [createLazyView(async () => Counter), createLazyView(async () => Counter)]
  await early.preload()
  drawOnPage(<Lazy view={early} props={{ label: '早' }} />)
  expect(document.body.textContent).toContain('早 0')

  drawOnPage(<Lazy key="late" view={late} props={{ label: '晚' }} />)
  await page.getByRole('button', { name: '晚 0' }).click()
  // By now the view has its loaded component, but the same key keeps the one chosen at mount, so
  // the count stays 1.
  drawOnPage(<Lazy key="late" view={late} props={{ label: '更晚' }} />)
  expect(document.body.textContent).toContain('更晚 1')
})

it('loads again when it is drawn what could not be loaded before', async () => {
  // The preload uses up the one rejection and swallows it; drawing then calls `load` a second
  // time, which succeeds.
  const load = vi.fn(async () => Counter).mockRejectedValueOnce(new TypeError('offline'))
  const view = createLazyView(load)
  await view.preload()
  drawOnPage(<Lazy view={view} props={{ label: '又' }} />)
  await expect.element(page.getByRole('button', { name: '又 0' })).toBeVisible()
})
