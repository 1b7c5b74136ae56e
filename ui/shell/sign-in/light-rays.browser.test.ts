/*
 * Draws the rays in a real browser and reads the pixels back, to check the lit corner, the single
 * still frame and the clean-up. A spy on getContext collects the contexts, because drawLightRays
 * does not hand out its own.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { defaultLightRays, drawLightRays } from './light-rays'

/**
 * Kept from before the spy is set, which calls it to get a real context; calling the spied method
 * there would never end.
 */
const getContext = HTMLCanvasElement.prototype.getContext

function rememberContexts() {
  const contexts: WebGLRenderingContext[] = []
  vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockImplementation(function (
    this: HTMLCanvasElement,
    ...options
  ) {
    const context = getContext.apply(this, options)
    if (context instanceof WebGLRenderingContext) contexts.push(context)
    return context
  })
  return contexts
}

function container() {
  const element = document.body.appendChild(document.createElement('div'))
  // The canvas takes its pixel size from the container, so an empty one without a size would leave
  // nothing to read.
  element.style.cssText = 'width: 60px; height: 40px'
  return element
}

/** Red, green and blue of the picture, which can be read only until the browser has shown it. */
function colorAt(gl: WebGLRenderingContext, x: number, y: number): number[] {
  const pixel = new Uint8Array(4)
  // x and y are fractions of the surface, counted from the lower left, as WebGL does: 0.02, 0.02
  // lies by the bottom left corner.
  gl.readPixels(x * gl.drawingBufferWidth, y * gl.drawingBufferHeight, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel)
  return [...pixel.slice(0, 3)]
}

afterEach(() => {
  vi.restoreAllMocks()
  document.body.replaceChildren()
})

test('a still picture is lit from its corner, needs no further frame, and lets go of its context', () => {
  const contexts = rememberContexts()
  const nextFrame = vi.spyOn(window, 'requestAnimationFrame')
  const stop = drawLightRays(container(), { ...defaultLightRays, origin: 'bottom-left' }, true)
  const [gl] = contexts
  if (!gl) throw new Error('This browser draws no 3D graphics at all')
  const brightness = (x: number, y: number) => Math.max(...colorAt(gl, x, y))
  expect(brightness(0.02, 0.02)).toBeGreaterThan(2 * brightness(0.98, 0.98))
  expect(nextFrame).not.toHaveBeenCalled()

  stop()
  expect(gl.isContextLost()).toBe(true)
  expect(document.querySelector('canvas')).toBeNull()
})

test('without graphics the panel stays plain', () => {
  // With no context drawLightRays returns before it touches the container, and its stop function,
  // called at once below, does nothing.
  vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue(null)
  drawLightRays(container(), defaultLightRays, false)()
  expect(document.querySelector('canvas')).toBeNull()
})
