import { drawMasks, layOutLabel } from './glyph-masks'
import { type InkRows, waterLevel } from './ink'
import { readPalette } from './palette'
import { flow, type Water, waveHeight } from './water'
import { createWaterPicture } from './water-picture'

const FRAME_MS = 33
const RESIZE_PAUSE_MS = 150
const MAX_PIXEL_RATIO = 2

export interface MonumentPlace {
  /** Gives the glyph its font and its size. */
  readonly box: HTMLElement
  readonly canvas: HTMLCanvasElement
  readonly label: string
  /** How much of the Day is done, from 0 to 1. */
  readonly share: number
  /** Whether it is drawn only when something has changed. */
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
  let share = first.share
  let hasFont = false
  let ink: InkRows | null = null
  let builtFor = ''
  let water: Water = { level: 0, surge: 0 }
  let beganAt = 0
  let drawnAt = 0
  let nextFrame = 0
  let resizePause = 0

  function drawAt(now: number): void {
    const style = getComputedStyle(document.documentElement)
    const palette = readPalette((token) => style.getPropertyValue(token))
    if (!picture || !ink || !palette) return
    const target = waterLevel(ink, share)
    if (isStill) {
      picture.draw({ palette, seconds: 0, level: target, waves: 0 })
      return
    }
    if (drawnAt === 0) beganAt = drawnAt = now
    water = flow(water, target, (now - drawnAt) / 1000)
    drawnAt = now
    const seconds = (now - beganAt) / 1000
    picture.draw({ palette, seconds, level: water.level, waves: waveHeight(seconds, water.surge) })
  }

  function animate(now: number): void {
    nextFrame = requestAnimationFrame(animate)
    if (!document.hidden && now - drawnAt >= FRAME_MS) drawAt(now)
  }

  /** Fits the glyph to its box. A box that has no size yet gets its turn when it has one. */
  function build(): void {
    if (!picture || !hasFont) return
    const pixelRatio = Math.min(window.devicePixelRatio || 1, MAX_PIXEL_RATIO)
    const layout = layOutLabel(label, box, pixelRatio)
    if (!layout) return
    const { width, height, fontSize } = layout
    const wanted = [pixelRatio, Math.round(fontSize), width, height].join('|')
    if (wanted !== builtFor) {
      Object.assign(canvas, { width, height })
      canvas.style.aspectRatio = `${width} / ${height}`
      const masks = drawMasks(label, box, layout)
      picture.setGlyph(masks)
      ink = masks.ink
      builtFor = wanted
    }
    // A resized canvas is empty until it is drawn.
    drawAt(performance.now())
    if (!isStill && nextFrame === 0) nextFrame = requestAnimationFrame(animate)
  }

  const ended = new AbortController()
  const { signal } = ended
  const boxWatch = new ResizeObserver(() => {
    clearTimeout(resizePause)
    resizePause = window.setTimeout(build, RESIZE_PAUSE_MS)
  })
  const themeWatch = new MutationObserver(() => drawAt(performance.now()))

  if (gl && picture) {
    const { fontWeight, fontSize, fontFamily } = getComputedStyle(box)
    document.fonts.load(`${fontWeight} ${fontSize} ${fontFamily}`, label).then(
      () => {
        hasFont = true
        if (!signal.aborted) build()
      },
      () => signal.aborted || onFailure(),
    )
    boxWatch.observe(box, { box: 'device-pixel-content-box' })
    if (isStill) themeWatch.observe(document.documentElement, { attributeFilter: ['class'] })
    canvas.addEventListener(
      'webglcontextlost',
      (event) => {
        // Otherwise it never comes back.
        event.preventDefault()
        picture = null
      },
      { signal },
    )
    canvas.addEventListener(
      'webglcontextrestored',
      () => {
        picture = createWaterPicture(gl)
        builtFor = ''
        if (picture) build()
        else onFailure()
      },
      { signal },
    )
  } else {
    onFailure()
  }

  return {
    show(newShare) {
      if (newShare === share) return
      share = newShare
      water = { ...water, surge: 1 }
      if (isStill) drawAt(performance.now())
    },
    stop() {
      ended.abort()
      cancelAnimationFrame(nextFrame)
      clearTimeout(resizePause)
      boxWatch.disconnect()
      themeWatch.disconnect()
      picture?.dispose()
      picture = null
    },
  }
}
