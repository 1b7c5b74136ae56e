/*
 * Turns the monument's design tokens into numbers that a shader can take. The caller passes in the
 * function that reads a token, so nothing here depends on the page. Colours are parsed from HSL
 * one by one, and a palette exists only if all its parts could be read.
 */
import type { DesignTokenName } from '@/shared/contracts/tokens/table'

/** Red, green and blue from 0 to 1. */
export type Color = readonly [red: number, green: number, blue: number]

export interface MonumentPalette {
  /** The water near its surface. */
  readonly fill: Color
  readonly deep: Color
  readonly crest: Color
  readonly stroke: Color
  readonly strokeAlpha: number
}

/**
 * Both percent signs are required, and a colour with an alpha part does not match.
 */
const HSL_CHANNELS = /^(?:hsl\()?\s*([\d.]+)(?:\s*,\s*|\s+)([\d.]+)%(?:\s*,\s*|\s+)([\d.]+)%\s*\)?$/i

export function parseHslChannels(text: string): Color | null {
  // Without a match the list is empty, and all three are undefined.
  const [hue, saturation, lightness] = (HSL_CHANNELS.exec(text.trim()) ?? []).slice(1).map(Number)
  if (hue === undefined || saturation === undefined || lightness === undefined) return null
  const light = lightness / 100
  const reach = (saturation / 100) * Math.min(light, 1 - light)
  // For `120 100% 25%` both `light` and `reach` are 0.25. Red and blue come to 0.25 - 0.25 = 0,
  // green to 0.25 + 0.25 = 0.5.
  const channel = (offset: number): number => {
    const place = (offset + hue / 30) % 12
    return light - reach * Math.max(-1, Math.min(place - 3, 9 - place, 1))
  }
  const color: Color = [channel(0), channel(8), channel(4)]
  // The pattern accepts digits and dots in any order, so `1.2.3` gets this far and ends as NaN.
  return color.every(Number.isFinite) ? color : null
}

/** Null when a token is no colour that this picture can mix: better no water than a wrong one. */
export function readPalette(read: (token: DesignTokenName) => string): MonumentPalette | null {
  const fill = parseHslChannels(read('--monument-fill'))
  const deep = parseHslChannels(read('--monument-fill-deep'))
  const crest = parseHslChannels(read('--monument-crest'))
  const stroke = parseHslChannels(read('--monument-stroke'))
  const strokeAlpha = Number.parseFloat(read('--monument-stroke-alpha'))
  if (!fill || !deep || !crest || !stroke || Number.isNaN(strokeAlpha)) return null
  return { fill, deep, crest, stroke, strokeAlpha }
}
