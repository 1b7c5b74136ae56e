/*
 * Reads colour tokens as CSS text and, through that text, as hex for native windows; the hex form
 * exists only for tokens that resolve to an opaque hsl() colour, and others throw.
 */
import { DesignTokenConversionError, lookupDesignToken } from '@/shared/contracts/tokens/accessors'
import type { DesignTheme, DesignTokenName } from '@/shared/contracts/tokens/table'

export function tokenColor(name: DesignTokenName, theme: DesignTheme): string {
  const token = lookupDesignToken(name, theme)
  if (token.kind !== 'color') throw new DesignTokenConversionError(name, token.kind, 'color')
  return token.colorSyntax === 'hsl-channels' ? `hsl(${token.resolved})` : token.resolved
}

const OPAQUE_HSL = /^hsl\(\s*(\d+(?:\.\d+)?)(?:deg)?\s*,?\s+(\d+(?:\.\d+)?)%\s*,?\s+(\d+(?:\.\d+)?)%\s*\)$/

/** "#rrggbb", the form that a native window takes. */
export function tokenColorHex(name: DesignTokenName, theme: DesignTheme): string {
  const [, hue, saturation, lightness] = OPAQUE_HSL.exec(tokenColor(name, theme)) ?? []
  // Without a match all three are undefined; a colour with alpha ends here too.
  if (hue === undefined || saturation === undefined || lightness === undefined) {
    throw new DesignTokenConversionError(name, 'color', 'color')
  }
  return hslToHex(Number(hue), Number(saturation) / 100, Number(lightness) / 100)
}

/**
 * Takes the hue in degrees, the others from 0 to 1. For red, hsl(0 100% 50%), the reach is 0.5:
 * channel 0 gives 0.5 + 0.5 = 1, or ff, while channels 8 and 4 give 0, so the result is #ff0000.
 */
function hslToHex(hue: number, saturation: number, lightness: number): string {
  const reach = saturation * Math.min(lightness, 1 - lightness)
  const channel = (offset: number): string => {
    const place = (offset + hue / 30) % 12
    const value = lightness - reach * Math.max(-1, Math.min(place - 3, 9 - place, 1))
    return Math.round(value * 255)
      .toString(16)
      .padStart(2, '0')
  }
  return `#${channel(0)}${channel(8)}${channel(4)}`
}
