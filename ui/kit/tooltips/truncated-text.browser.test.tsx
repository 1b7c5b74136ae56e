import type { ReactNode } from 'react'
import { expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { ScrollView } from '@/ui/kit/surfaces/ScrollView'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { TruncatedText } from './TruncatedText'

const sentence = 'She was too candid to pretend that the plan had ever pleased her.'
const openTip = () => document.querySelector('[data-slot=tooltip-content][data-open]')?.textContent

function drawInBox(width: number, content: ReactNode) {
  drawOnPage(
    <div data-testid="box" style={{ width }}>
      {content}
    </div>,
  )
}

it.each(['ellipsis', 'fade'] as const)(
  'notices that a line (%s) is cut off, and when it fits',
  async (overflow) => {
    const isCutOff = () => document.querySelector('[data-truncated]') !== null
    const line = <TruncatedText text={sentence} overflow={overflow} />
    drawInBox(2000, <span className="w-fit">{sentence}</span>)
    await document.fonts.ready
    const width = Math.ceil(page.getByText(sentence).element().getBoundingClientRect().width)

    drawInBox(width, line)
    expect(isCutOff()).toBe(false)
    drawInBox(width - 3, line)
    await expect.poll(isCutOff).toBe(true)
    drawInBox(width, line)
    await expect.poll(isCutOff).toBe(false)

    document.documentElement.dataset.fontSize = 'large'
    await expect.poll(isCutOff).toBe(true)
    delete document.documentElement.dataset.fontSize
    await expect.poll(isCutOff).toBe(false)
  },
)

it('opens the whole text in its place without activating the row around it', async () => {
  const activate = vi.fn()
  drawInBox(
    200,
    <div role="option" aria-selected="false" tabIndex={-1} onClick={activate} onKeyDown={activate}>
      <TruncatedText text={sentence} />
    </div>,
  )
  const line = page.getByRole('button')
  await userEvent.click(line)
  await expect.element(line).toHaveAttribute('aria-expanded', 'true')
  expect(line.element().getBoundingClientRect().height).toBeGreaterThan(30)
  await userEvent.keyboard('{Enter}')
  await expect.element(line).toHaveAttribute('aria-expanded', 'false')
  expect(activate).not.toHaveBeenCalled()
})

it('pins the tip by a click until something scrolls', async () => {
  drawInBox(
    200,
    <>
      <TruncatedText text={sentence} triggerAs="toggletip" />
      <ScrollView height="fixed" aria-label="列表">
        <p style={{ height: 900 }}>很长的内容</p>
      </ScrollView>
      <p>别处</p>
    </>,
  )
  await userEvent.click(page.getByRole('button'))
  await expect.poll(openTip).toBe(sentence)
  await userEvent.hover(page.getByText('别处'))
  expect(openTip()).toBe(sentence)
  expect(document.querySelector('[data-full-text-tip=open]')).not.toBeNull()

  page.getByLabelText('列表').element().scrollTop = 20
  await expect.poll(openTip).toBeUndefined()
})

it('shows the whole text to the keyboard, which a control around the line would stop only once', async () => {
  drawInBox(
    200,
    <>
      <TruncatedText text={sentence} triggerAs="text" />
      <button type="button" style={{ width: 200 }}>
        <TruncatedText text="candid and too candid and far too candid to please" triggerAs="text" />
      </button>
      <button type="button">后</button>
    </>,
  )
  await expect.poll(() => document.querySelectorAll('[data-truncated]').length).toBe(2)
  await userEvent.keyboard('{Tab}')
  await expect.poll(openTip).toBe(sentence)
  await userEvent.keyboard('{Tab}{Tab}')
  await expect.element(page.getByRole('button', { name: '后' })).toHaveFocus()
})
