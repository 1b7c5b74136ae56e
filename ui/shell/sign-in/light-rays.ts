import { isDrawnBySoftware } from '@/ui/kit/motion/software-graphics'
import { FRAGMENT_SHADER, VERTEX_SHADER } from './light-rays-shader'

const ORIGINS = {
  'top-right': [0, 0],
  'top-left': [1, 0],
  'bottom-right': [0, 1],
  'bottom-left': [1, 1],
} as const

export interface LightRays {
  /** How fast the first family of rays sways; the second is slower. */
  readonly speed: number
  /** "#rrggbb", as is the other colour. */
  readonly rayColor1: string
  readonly rayColor2: string
  readonly intensity: number
  /** How far the two families lie apart. */
  readonly spread: number
  /** The corner that the light stands behind. */
  readonly origin: keyof typeof ORIGINS
  /** In degrees. */
  readonly tilt: number
  readonly saturation: number
  /** The share of the second family. */
  readonly blend: number
  /** How soon the light fades. */
  readonly falloff: number
  readonly opacity: number
}

export const defaultLightRays: LightRays = {
  speed: 2.5,
  rayColor1: '#EAB308',
  rayColor2: '#96c8ff',
  intensity: 3,
  spread: 2.2,
  origin: 'top-right',
  tilt: 0,
  saturation: 1.5,
  blend: 0.68,
  falloff: 1,
  opacity: 1,
}

const MAX_PIXEL_RATIO = 2

const channelsOf = (color: string) =>
  [1, 3, 5].map((start) => Number.parseInt(color.slice(start, start + 2), 16) / 255)

function uniformsOf(rays: LightRays): Readonly<Record<string, readonly number[]>> {
  const { rayColor1, rayColor2, origin, tilt, ...numbers } = rays
  return {
    ...Object.fromEntries(Object.entries(numbers).map(([name, value]) => [name, [value]])),
    rayColor1: channelsOf(rayColor1),
    rayColor2: channelsOf(rayColor2),
    mirror: ORIGINS[origin],
    tilt: [(tilt * Math.PI) / 180],
  }
}

/** Null when the graphics card has just been taken away. */
function createProgram(gl: WebGLRenderingContext): WebGLProgram | null {
  const program = gl.createProgram()
  for (const [type, source] of [
    [gl.VERTEX_SHADER, VERTEX_SHADER],
    [gl.FRAGMENT_SHADER, FRAGMENT_SHADER],
  ] as const) {
    const shader = gl.createShader(type)
    if (!shader) return null
    gl.shaderSource(shader, source)
    gl.compileShader(shader)
    gl.attachShader(program, shader)
  }
  gl.linkProgram(program)
  // biome-ignore lint/correctness/useHookAtTopLevel: it is the graphics library's, and no hook
  gl.useProgram(program)
  return program
}

function coverSurface(gl: WebGLRenderingContext, program: WebGLProgram): void {
  gl.bindBuffer(gl.ARRAY_BUFFER, gl.createBuffer())
  gl.bufferData(gl.ARRAY_BUFFER, new Float32Array([-1, -1, 3, -1, -1, 3]), gl.STATIC_DRAW)
  const position = gl.getAttribLocation(program, 'position')
  gl.enableVertexAttribArray(position)
  gl.vertexAttribPointer(position, 2, gl.FLOAT, false, 0, 0)
}

/** Draws the rays into the container until stopped; with `still`, a single picture. */
export function drawLightRays(container: HTMLElement, rays: LightRays, still: boolean): () => void {
  const canvas = document.createElement('canvas')
  canvas.style.cssText = 'display: block; width: 100%; height: 100%'
  const gl = canvas.getContext('webgl', { premultipliedAlpha: false, antialias: false })
  const program = gl && createProgram(gl)
  if (!program) return () => {}
  container.replaceChildren(canvas)

  const set = (name: string, [x = 0, ...rest]: readonly number[]) => {
    const location = gl.getUniformLocation(program, name)
    const [y = 0, z = 0] = rest
    if (rest.length === 0) gl.uniform1f(location, x)
    else if (rest.length === 1) gl.uniform2f(location, x, y)
    else gl.uniform3f(location, x, y, z)
  }
  coverSurface(gl, program)
  for (const [name, value] of Object.entries(uniformsOf(rays))) set(name, value)

  let frame = 0
  function draw(now: number): void {
    set('time', [now * 0.001])
    gl?.drawArrays(gl.TRIANGLES, 0, 3)
  }
  function resize(): void {
    if (!gl) return
    const ratio = Math.min(devicePixelRatio, MAX_PIXEL_RATIO)
    canvas.width = container.clientWidth * ratio
    canvas.height = container.clientHeight * ratio
    gl.viewport(0, 0, canvas.width, canvas.height)
    set('resolution', [canvas.width, canvas.height])
    // A new size empties the surface.
    draw(performance.now())
  }
  function drawOn(now: number): void {
    if (!document.hidden) draw(now)
    frame = requestAnimationFrame(drawOn)
  }

  resize()
  window.addEventListener('resize', resize)
  if (!still && !isDrawnBySoftware(gl)) frame = requestAnimationFrame(drawOn)
  return () => {
    cancelAnimationFrame(frame)
    window.removeEventListener('resize', resize)
    // The browser keeps only a few of these contexts, and collects them late.
    gl.getExtension('WEBGL_lose_context')?.loseContext()
    canvas.remove()
  }
}
