/** Red, green, blue and opacity, from 0 to 1, as the browser paints a colour of any notation. */
export type PaintedColor = readonly [red: number, green: number, blue: number, alpha: number]

/**
 * One pixel serves all calls, and each call reads it back.
 */
const canvas = new OffscreenCanvas(1, 1).getContext('2d', { willReadFrequently: true })

/**
 * The browser itself parses the colour: it is painted, and its four bytes come back as shares of
 * 255.
 */
export function paintedColor(color: string): PaintedColor {
  if (!canvas) throw new Error('this browser has no canvas')
  // Otherwise a see-through colour would mix with the one painted before it.
  canvas.clearRect(0, 0, 1, 1)
  canvas.fillStyle = color
  canvas.fillRect(0, 0, 1, 1)
  const [red = 0, green = 0, blue = 0, alpha = 0] = canvas.getImageData(0, 0, 1, 1).data
  return [red / 255, green / 255, blue / 255, alpha / 255]
}

/**
 * The ground's own alpha is not read, so it has to be opaque. White at 0.25 over black gives 0.25
 * in each channel.
 */
export function layOver([red, green, blue, alpha]: PaintedColor, ground: PaintedColor): PaintedColor {
  const mix = (top: number, below: number) => top * alpha + below * (1 - alpha)
  return [mix(red, ground[0]), mix(green, ground[1]), mix(blue, ground[2]), 1]
}

/**
 * Alpha is not read: lay a see-through colour over its ground first.
 */
export function luminance([red, green, blue]: PaintedColor): number {
  const linear = (share: number) => (share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4)
  return 0.2126 * linear(red) + 0.7152 * linear(green) + 0.0722 * linear(blue)
}

/** 1 for two colours alike, 21 for black on white; text needs 4.5. */
export function contrastRatio(one: PaintedColor, other: PaintedColor): number {
  // Sorting makes the order of the arguments irrelevant.
  const [lighter, darker] = [luminance(one), luminance(other)].sort((a, b) => b - a)
  return ((lighter ?? 0) + 0.05) / ((darker ?? 0) + 0.05)
}
