/*
 * Checks in a browser that turning on a pill, which makes its text heavier, doesn't move the one
 * beside it.
 */
import { expect, it } from 'vitest'
import { page } from 'vitest/browser'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { Toggle } from './Toggle'

it('leaves the neighbours of a pill where they are when it turns on', async () => {
  drawOnPage(
    <>
      <Toggle variant="pill">adjective</Toggle>
      <Toggle variant="pill">noun</Toggle>
    </>,
  )
  // A font arriving between the two measurements would shift the text by itself.
  await document.fonts.ready
  const pill = page.getByRole('button', { name: 'adjective' })
  const place = () => page.getByRole('button', { name: 'noun' }).element().getBoundingClientRect().left
  const before = place()
  await pill.click()
  await expect.element(pill).toHaveAttribute('aria-pressed', 'true')
  expect(place()).toBe(before)
})
