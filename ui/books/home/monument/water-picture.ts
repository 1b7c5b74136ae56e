/*
 * Paints the water and the outline of the letters with one WebGL program on a rectangle that
 * covers the canvas. Creating the picture compiles the program and binds its buffer and textures,
 * which then stay bound, so the context must not be shared with other drawing. `setGlyph` has to
 * come before the first `draw`, and again after each change of size: it uploads the masks and sets
 * what depends on their size. A context that was lost and restored needs a new picture.
 */
import type { GlyphMasks } from './glyph-masks'
import type { Color, MonumentPalette } from './palette'

/**
 * Turns corners from -1 to 1 into places from 0 to 1, with 0 at the left and at the bottom.
 */
const CORNERS = `
  attribute vec2 corner;
  varying vec2 place;
  void main() {
    place = corner * 0.5 + 0.5;
    gl_Position = vec4(corner, 0.0, 1.0);
  }`

/**
 * The weights in `swell` add up to 1, so the surface stays within `waves` of `level`. Water gets
 * only the opacity that the outline leaves, so the two never exceed 1 together. Colours leave
 * multiplied by their opacity, as the canvas was set up with `premultipliedAlpha`. The deep colour
 * grows over 0.6 of the height and stops at 80%.
 */
const WATER = `
  precision highp float;
  varying vec2 place;
  uniform sampler2D body, outline;
  uniform float aspect, edge, time, level, waves, strokeAlpha;
  uniform vec3 fill, deep, crest, stroke;

  float swell(float x) {
    return 0.55 * sin(5.3 * x + 0.62 * time)
      + 0.30 * sin(9.1 * x - 0.48 * time + 1.7)
      + 0.15 * sin(17.7 * x + 0.85 * time + 4.1);
  }

  void main() {
    float line = texture2D(outline, place).a * strokeAlpha;
    float surface = level + waves * swell(place.x * aspect);
    float isUnder = 1.0 - smoothstep(surface - edge, surface + edge, place.y);
    float water = texture2D(body, place).a * isUnder * (1.0 - line);
    float depth = clamp((surface - place.y) / 0.6, 0.0, 1.0);
    vec3 color = mix(fill, deep, depth * 0.8);
    color = mix(color, crest, exp(-abs(place.y - surface) * 90.0) * 0.5);
    gl_FragColor = vec4(color * water + stroke * line, water + line);
  }`

/**
 * Slows the swell: ten seconds on the clock move it by six.
 */
const TIME_SPEED = 0.6
/** In pixels: the surface is as soft as the edges of the letters. */
const SOFT_EDGE = 1.5

interface WaterScene {
  readonly palette: MonumentPalette
  readonly seconds: number
  /**
   * In heights of the picture from the bottom, and `waves` in the same unit.
   */
  readonly level: number
  readonly waves: number
}

/** The filled glyph on its canvas. */
export interface WaterPicture {
  setGlyph(masks: GlyphMasks): void
  draw(scene: WaterScene): void
  dispose(): void
}

/** A program without its shaders does not link, so whether it links is all there is to ask. */
function compile(gl: WebGLRenderingContext): WebGLProgram | null {
  const program = gl.createProgram()
  const addShader = (kind: number, source: string): void => {
    const shader = gl.createShader(kind)
    // Left out here, the shader is missed when the program links, and the caller gets null.
    if (!shader) return
    gl.shaderSource(shader, source)
    gl.compileShader(shader)
    gl.attachShader(program, shader)
    // It is only marked for now, and goes for good together with the program.
    gl.deleteShader(shader)
  }
  addShader(gl.VERTEX_SHADER, CORNERS)
  addShader(gl.FRAGMENT_SHADER, WATER)
  gl.linkProgram(program)
  // biome-ignore lint/correctness/useHookAtTopLevel: a call of the graphics library, not of React
  gl.useProgram(program)
  return gl.getProgramParameter(program, gl.LINK_STATUS) ? program : null
}

/** Null when the graphics of this computer cannot draw it. */
export function createWaterPicture(gl: WebGLRenderingContext): WaterPicture | null {
  const program = compile(gl)
  if (!program) return null
  // `draw` sets eight uniforms for each frame, so their places are remembered by name.
  const locations = new Map<string, WebGLUniformLocation | null>()
  const locate = (name: string): WebGLUniformLocation | null => {
    const location = locations.get(name) ?? gl.getUniformLocation(program, name)
    locations.set(name, location)
    return location
  }
  const setNumber = (name: string, value: number): void => gl.uniform1f(locate(name), value)
  const setColor = (name: string, color: Color): void => gl.uniform3fv(locate(name), color)

  const corners = gl.createBuffer()
  gl.bindBuffer(gl.ARRAY_BUFFER, corners)
  // Four points in the order of a strip: two triangles that fill the whole canvas.
  gl.bufferData(gl.ARRAY_BUFFER, new Float32Array([-1, -1, 1, -1, -1, 1, 1, 1]), gl.STATIC_DRAW)
  const corner = gl.getAttribLocation(program, 'corner')
  gl.enableVertexAttribArray(corner)
  gl.vertexAttribPointer(corner, 2, gl.FLOAT, false, 0, 0)

  // Heights count from the bottom, as the water does.
  gl.pixelStorei(gl.UNPACK_FLIP_Y_WEBGL, true)
  // The index is the texture unit, body 0 and outline 1. `setGlyph` uploads in the same order.
  const textures = ['body', 'outline'].map((name, unit) => {
    const texture = gl.createTexture()
    gl.activeTexture(gl.TEXTURE0 + unit)
    gl.bindTexture(gl.TEXTURE_2D, texture)
    // A mask has the pixels of its canvas, so there is nothing to blend between them.
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MIN_FILTER, gl.NEAREST)
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MAG_FILTER, gl.NEAREST)
    // In WebGL 1 a texture whose sides are no powers of two can only be read when clamped and
    // without mipmaps.
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_WRAP_S, gl.CLAMP_TO_EDGE)
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_WRAP_T, gl.CLAMP_TO_EDGE)
    // Goes to the program in use, which `compile` has already selected.
    gl.uniform1i(locate(name), unit)
    return texture
  })

  return {
    setGlyph({ body, outline }) {
      for (const [unit, mask] of [body, outline].entries()) {
        gl.activeTexture(gl.TEXTURE0 + unit)
        gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA, gl.RGBA, gl.UNSIGNED_BYTE, mask)
      }
      gl.viewport(0, 0, body.width, body.height)
      // At 1024 by 260 this is about 3.94. A wider label gets more waves, not longer ones.
      setNumber('aspect', body.width / body.height)
      // Pixels become heights of the picture: 1.5 of 260 is about 0.006.
      setNumber('edge', SOFT_EDGE / body.height)
    },
    draw({ palette, seconds, level, waves }) {
      setNumber('time', seconds * TIME_SPEED)
      setNumber('level', level)
      setNumber('waves', waves)
      setColor('fill', palette.fill)
      setColor('deep', palette.deep)
      setColor('crest', palette.crest)
      setColor('stroke', palette.stroke)
      setNumber('strokeAlpha', palette.strokeAlpha)
      // Nothing is cleared first: blending is off, so the rectangle replaces each pixel of the
      // canvas.
      gl.drawArrays(gl.TRIANGLE_STRIP, 0, 4)
    },
    // The picture cannot draw after this, so its owner has to let go of it.
    dispose() {
      for (const texture of textures) gl.deleteTexture(texture)
      gl.deleteBuffer(corners)
      gl.deleteProgram(program)
    },
  }
}
