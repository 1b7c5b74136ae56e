/*
 * Renders a title with digits in a real browser while forced colours are emulated through the
 * DevTools protocol, and expects the number to show up on the page.
 */
import { expect, test } from 'vitest'
import { cdp, page } from 'vitest/browser'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { TitleSlip } from './TitleSlip'

test('the page outlives a title with a number under a contrast theme of the system', async () => {
  const forceColors = (value: 'active' | '') =>
    cdp().send('Emulation.setEmulatedMedia', { features: [{ name: 'forced-colors', value }] })
  await forceColors('active')
  drawOnPage(<TitleSlip title="核心 30 词" isBlank={false} />)
  await expect.element(page.getByText('30')).toBeVisible()
  await forceColors('')
})
