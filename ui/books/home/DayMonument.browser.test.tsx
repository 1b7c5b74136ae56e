/*
 * Renders DayMonument in a real browser and judges it by the pixels of its canvas: how many are
 * opaque, and how light they are. Each test mounts into a holder of its own, 900 pixels wide, and
 * asks for less motion unless it says otherwise. Levels are compared as shares of a full picture,
 * since the absolute count depends on fonts, width and pixel ratio.
 */
import '@/ui/kit/theme/theme.css'
import { flushSync } from 'react-dom'
import { createRoot, type Root } from 'react-dom/client'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { DayMonument } from './DayMonument'

/**
 * Taken before any test replaces it: the replacement calls it, and afterEach puts it back.
 */
const { getContext } = HTMLCanvasElement.prototype
let holder: HTMLElement
let root: Root

beforeEach(() => {
  holder = document.createElement('div')
  holder.style.width = '900px'
  document.body.append(holder)
  root = createRoot(holder)
  // Otherwise a picture cannot be read once the page has shown it.
  HTMLCanvasElement.prototype.getContext = function (
    this: HTMLCanvasElement,
    kind: string,
    options?: object,
  ) {
    return getContext.call(this, kind, { ...options, preserveDrawingBuffer: true })
  } as typeof getContext
  askForLessMotion(true)
})
afterEach(() => {
  flushSync(() => root.unmount())
  holder.remove()
  document.documentElement.classList.remove('dark')
  HTMLCanvasElement.prototype.getContext = getContext
  vi.unstubAllGlobals()
})

function askForLessMotion(matches: boolean): void {
  // The listeners do nothing, so a later change goes unheard; choose the motion before the first
  // show.
  const query = { matches, addEventListener: () => {}, removeEventListener: () => {} }
  vi.stubGlobal('matchMedia', () => query)
}

/** Fonts and graphics take their time on a busy machine. */
const becomes = (check: () => void) => vi.waitFor(check, 5_000)

const show = (progress: number) =>
  flushSync(() => root.render(<DayMonument label="Day 12" progress={progress} />))

function monument(): HTMLCanvasElement {
  const canvas = holder.querySelector('canvas')
  if (!canvas) throw new Error('The monument has no picture')
  return canvas
}

/** The water in the picture, in whole pixels, and how light it is. */
function water(): { readonly pixels: number; readonly lightness: number } {
  const { width, height } = monument()
  // The picture is drawn with WebGL, whose context has no getImageData, hence the copy into a 2D
  // one.
  const copy = new OffscreenCanvas(width, height).getContext('2d')
  copy?.drawImage(monument(), 0, 0)
  const data = copy?.getImageData(0, 0, width, height).data ?? []
  let [pixels, light] = [0, 0]
  for (let at = 0; at < data.length; at += 4) {
    // Four bytes make a pixel, the last being its alpha. Edge pixels less than half opaque don't
    // count, and the red byte stands for the lightness.
    if ((data[at + 3] ?? 0) < 128) continue
    pixels += 1
    light += data[at] ?? 0
  }
  return { pixels, lightness: light / pixels / 255 }
}

it('stands under water as far as the Day is done, whatever happens to its page', async () => {
  show(100)
  await becomes(() => expect(monument().dataset.drawn).toBeDefined())
  const whole = water().pixels
  expect(whole).toBeGreaterThan(20_000)
  const share = () => water().pixels / whole
  for (const progress of [-5, 40, 75]) {
    show(progress)
    // Read straight after the render, without waiting: with less motion the level must jump. At 40
    // the share has to be within 0.005 of 0.4, and -5 counts as 0.
    expect(share()).toBeCloseTo(Math.max(progress, 0) / 100, 2)
  }

  const { lightness } = water()
  document.documentElement.classList.add('dark')
  await becomes(() => expect(water().lightness).toBeLessThan(lightness - 0.2))

  const graphics = monument().getContext('webgl')?.getExtension('WEBGL_lose_context')
  const lost = vi.fn()
  monument().addEventListener('webglcontextlost', lost)
  graphics?.loseContext()
  await becomes(() => expect(lost).toHaveBeenCalled())
  expect(water().pixels).toBe(0)
  // Asked for while the context is lost, so the restored picture must come back at 50 and not at
  // the earlier 75.
  show(50)
  graphics?.restoreContext()
  await becomes(() => expect(share()).toBeCloseTo(0.5, 2))

  holder.style.width = '450px'
  await becomes(() => expect(monument().width).toBeLessThanOrEqual(450 * devicePixelRatio))
  // A narrower box has a smaller full picture, so the half is measured against a new whole and not
  // the first one.
  const narrow = water().pixels
  show(100)
  expect(narrow / water().pixels).toBeCloseTo(0.5, 2)
})

it('rises to its level where it may move', async () => {
  askForLessMotion(false)
  show(100)
  await becomes(() => expect(water().pixels).toBeGreaterThan(20_000))
  show(0)
  // Still mostly full right after the change, which shows that the level moves and doesn't jump.
  expect(water().pixels).toBeGreaterThan(15_000)
  await becomes(() => expect(water().pixels).toBeLessThan(2_000))
})

it('is built as soon as its box has a size', async () => {
  holder.style.display = 'none'
  show(60)
  await document.fonts.ready
  expect(monument().dataset.drawn).toBeUndefined()
  holder.style.display = ''
  await becomes(() => expect(water().pixels).toBeGreaterThan(10_000))
})

it('is an empty outline where nothing can be filled', async () => {
  // Without any context the monument can't start, and the component puts the outline in place of
  // the canvas.
  HTMLCanvasElement.prototype.getContext = () => null
  show(60)
  await becomes(() => expect(holder.textContent).toBe('Day 12'))
  expect(holder.querySelector('canvas')).toBeNull()
})
