import { isDrawnBySoftware } from '@/ui/kit/motion/software-graphics'
import { startFrames } from './frames'
import { drawMasks, layOutLabel } from './glyph-masks'
import { type InkRows, waterLevel } from './ink'
import { readPalette } from './palette'
import { flow, hasArrived, type Water, waveHeight } from './water'
import { createWaterPicture } from './water-picture'

const RESIZE_PAUSE_MS = 150
const MAX_PIXEL_RATIO = 2

export interface MonumentPlace {
  /** Gives the glyph its font and its size. */
  readonly box: HTMLElement
  readonly canvas: HTMLCanvasElement
  readonly label: string
  /** How much of the Day is done, from 0 to 1. */
  readonly share: number
  /** Whether the water rests, and is drawn only when something has changed. */
  readonly isStill: boolean
  /** This computer cannot draw it, or has no font for it. */
  onFailure(): void
}

export interface Monument {
  show(share: number): void
  stop(): void
}

export function startMonument({ box, canvas, label, isStill, onFailure, ...first }: MonumentPlace): Monument {
  const gl = canvas.getContext('webgl', {
    alpha: true,
    antialias: false,
    premultipliedAlpha: true,
    powerPreference: 'low-power',
  })
  let picture = gl && createWaterPicture(gl)
  /** On a slow computer the water stops once it has reached its level: the page's own work comes first. */
  const isSlow = gl !== null && isDrawnBySoftware(gl)
  let { share } = first
  let hasFont = false
  let ink: InkRows | null = null
  let builtFor = ''
  let water: Water = { level: 0, surge: 0 }
  const beganAt = performance.now()
  let drawnAt = beganAt
  let stopFrames: (() => void) | null = null
  let resizePause = 0

  function draw(now: number): void {
    const style = getComputedStyle(document.documentElement)
    const palette = readPalette((token) => style.getPropertyValue(token))
    if (!picture || !ink || !palette) return
    const target = waterLevel(ink, share)
    if (isStill) {
      picture.draw({ palette, seconds: 0, level: target, waves: 0 })
      return
    }
    water = flow(water, target, (now - drawnAt) / 1000)
    drawnAt = now
    const seconds = (now - beganAt) / 1000
    picture.draw({ palette, seconds, level: water.level, waves: waveHeight(seconds, water.surge) })
    if (isSlow && hasArrived(water, target)) rest()
  }

  function rest(): void {
    stopFrames?.()
    stopFrames = null
  }

  /** Shows what has changed, and from then on what moves. */
  function redraw(): void {
    if (stopFrames || !ink) return
    // The water has not moved while it was at rest.
    drawnAt = performance.now()
    if (!isStill) stopFrames = startFrames(draw)
    draw(drawnAt)
  }

  /** Fits the glyph to its box. A box that has no size yet gets its turn when it has one. */
  function build(): void {
    if (!picture || !hasFont) return
    const pixelRatio = Math.min(window.devicePixelRatio || 1, MAX_PIXEL_RATIO)
    const layout = layOutLabel(label, box, pixelRatio)
    if (!layout) return
    const { width, height, fontSize } = layout
    const wanted = [pixelRatio, Math.round(fontSize), width, height].join('|')
    if (wanted === builtFor) return
    builtFor = wanted
    Object.assign(canvas, { width, height })
    canvas.style.aspectRatio = `${width} / ${height}`
    const masks = drawMasks(label, box, layout)
    picture.setGlyph(masks)
    ink = masks.ink
    // A resized canvas is empty until it is drawn.
    rest()
    redraw()
    canvas.dataset.drawn = ''
  }

  const ended = new AbortController()
  const { signal } = ended
  const boxWatch = new ResizeObserver(() => {
    clearTimeout(resizePause)
    resizePause = window.setTimeout(build, RESIZE_PAUSE_MS)
  })
  const themeWatch = new MutationObserver(redraw)

  function stop(): void {
    ended.abort()
    rest()
    clearTimeout(resizePause)
    boxWatch.disconnect()
    themeWatch.disconnect()
    delete canvas.dataset.drawn
    picture?.dispose()
    picture = null
  }

  function giveUp(): void {
    if (signal.aborted) return
    stop()
    onFailure()
  }

  function takeFont(): void {
    hasFont = true
    build()
  }

  function loseContext(event: Event): void {
    // Otherwise it never comes back.
    event.preventDefault()
    picture = null
  }

  function restoreContext(): void {
    picture = gl && createWaterPicture(gl)
    builtFor = ''
    if (picture) build()
    else giveUp()
  }

  if (picture) {
    const { fontWeight, fontSize, fontFamily } = getComputedStyle(box)
    document.fonts.load(`${fontWeight} ${fontSize} ${fontFamily}`, label).then(takeFont, giveUp)
    boxWatch.observe(box, { box: 'device-pixel-content-box' })
    themeWatch.observe(document.documentElement, { attributeFilter: ['class'] })
    canvas.addEventListener('webglcontextlost', loseContext, { signal })
    canvas.addEventListener('webglcontextrestored', restoreContext, { signal })
  } else {
    giveUp()
  }

  return {
    show(newShare) {
      if (newShare === share) return
      share = newShare
      water = { ...water, surge: 1 }
      redraw()
    },
    stop,
  }
}
