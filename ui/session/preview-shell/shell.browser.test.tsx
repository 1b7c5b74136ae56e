/*
 * Draws the preview shell in a browser with a notice in place of the words, and measures that
 * notice.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { Empty } from '@/ui/kit/feedback/Empty'
import { CalendarCheckIcon } from '@/ui/kit/icons/icons'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { SessionPreviewShell } from './SessionPreviewShell'

test('what stands in place of the words has room for a line', async () => {
  await page.viewport(1280, 832)
  drawOnPage(
    <SessionPreviewShell
      header="智能复习"
      content={<Empty fill icon={CalendarCheckIcon} title="今天没有到期的词" />}
    />,
  )
  const { width, height } = page.getByText('今天没有到期的词').element().getBoundingClientRect()
  // Text squeezed into a narrow column grows taller than wide, which this ratio rules out.
  expect(width).toBeGreaterThan(height * 2)
})
