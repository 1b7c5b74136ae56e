/*
 * Checks in a real browser what depends on layout and on image loading: when ShowMore offers its
 * button, how ContentImage goes from waiting to shown, and how loadImage rejects.
 */
import { expect, it } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { ContentImage } from './ContentImage'
import { loadImage } from './load-image'
import { ShowMore } from './ShowMore'

const fades = () => document.querySelectorAll('[data-slot="show-more-fade"]').length

it('offers more only where more than a pixel is hidden, and stays open when the content shrinks', async () => {
  const draw = (height: number) =>
    drawOnPage(
      <ShowMore maxHeight="sm">
        <div style={{ height }} />
      </ShowMore>,
    )
  // With a root font size of 16 px, sm is 64 px plus one of tolerance, so 65 shows no button and
  // 66 does.
  draw(65)
  expect(page.getByRole('button').elements()).toEqual([])
  draw(66)
  await expect.element(page.getByRole('button', { name: '展开更多' })).toBeVisible()
  expect(fades()).toBe(1)
  await userEvent.click(page.getByRole('button'))
  await expect.element(page.getByRole('button', { name: '收起' })).toHaveAttribute('aria-expanded', 'true')
  expect(fades()).toBe(0)
  // At 20 px nothing would be cut, yet the button has to stay for as long as the content is open.
  draw(20)
  await expect.element(page.getByRole('button', { name: '收起' })).toBeVisible()
})

/**
 * The picture is contained in its address, so no network is needed, and its size gives the ratio
 * 40 / 20.
 */
const square = 'data:image/svg+xml,%3Csvg xmlns="http://www.w3.org/2000/svg" width="40" height="20"/%3E'

it('shows a picture once it is there, in its own proportions, and then lets it be enlarged', async () => {
  drawOnPage(<ContentImage src={square} alt="山坡" />)
  const image = page.getByRole('img', { name: '山坡' })
  // Read straight after drawing, before the load has reported back.
  expect(image.element().getAttribute('src')).toBeNull()
  await expect.element(image).toHaveAttribute('src', square)
  expect(getComputedStyle(image.element().parentElement ?? document.body).aspectRatio).toBe('40 / 20')
  await expect.element(page.getByRole('button', { name: '放大查看山坡' })).toBeVisible()
})

it('stops a download that nobody waits for', async () => {
  const loading = new AbortController()
  const image = loadImage(square, loading.signal)
  loading.abort()
  await expect(image).rejects.toMatchObject({ name: 'AbortError' })
  // This signal was aborted beforehand, so the call rejects without starting a download.
  await expect(loadImage(square, loading.signal)).rejects.toMatchObject({ name: 'AbortError' })
  // This address holds empty text and no picture, so the load itself fails.
  await expect(loadImage('data:,', new AbortController().signal)).rejects.toThrow('image load failed')
})
