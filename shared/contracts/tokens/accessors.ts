/*
 * Turns entries of the design token table into plain numbers and curve points. Each typed accessor
 * reaches its token through the one lookup, checks the kind and, for lengths, the unit, then
 * returns the value in the unit its name promises. A token that does not fit throws, so no caller
 * gets a number in the wrong unit.
 */
import { type DesignTheme, type DesignToken, type DesignTokenName, designTokenTable } from './table'

export class DesignTokenConversionError extends Error {
  override readonly name = 'DesignTokenConversionError'

  /**
   * Both kinds can be equal: a `rem` length asked for as fixed pixels reports length against
   * length, because the unit is not part of the error.
   */
  constructor(
    readonly tokenName: DesignTokenName,
    readonly actualKind: DesignToken['kind'],
    readonly expectedKind: DesignToken['kind'],
  ) {
    super(`design token ${tokenName} is ${actualKind}, expected ${expectedKind}`)
  }
}

/**
 * The accessors hand on their optional theme as it is; undefined becomes `light` here.
 */
export function lookupDesignToken(name: DesignTokenName, theme: DesignTheme = 'light'): DesignToken {
  return designTokenTable[theme][name]
}

export function tokenNumber(name: DesignTokenName, theme?: DesignTheme): number {
  const token = lookupDesignToken(name, theme)
  if (token.kind !== 'number') throw new DesignTokenConversionError(name, token.kind, 'number')
  return token.numeric
}

/** For lengths that must not follow the learner's font size: only `px` is taken. */
export function tokenFixedPx(name: DesignTokenName, theme?: DesignTheme): number {
  const token = lookupDesignToken(name, theme)
  if (token.kind === 'length' && token.unit === 'px') return token.numeric
  throw new DesignTokenConversionError(name, token.kind, 'length')
}

/**
 * `em` and `%` are refused, since they depend on more than the root font size. 1.5rem at a root of
 * 20 gives 30; 6px stays 6.
 */
export function tokenLengthPx(name: DesignTokenName, rootFontSize: number, theme?: DesignTheme): number {
  const token = lookupDesignToken(name, theme)
  if (token.kind === 'length' && token.unit === 'px') return token.numeric
  if (token.kind === 'length' && token.unit === 'rem') return token.numeric * rootFontSize
  throw new DesignTokenConversionError(name, token.kind, 'length')
}

export function tokenDurationMs(name: DesignTokenName, theme?: DesignTheme): number {
  const token = lookupDesignToken(name, theme)
  if (token.kind !== 'duration') throw new DesignTokenConversionError(name, token.kind, 'duration')
  return token.unit === 's' ? token.numeric * 1000 : token.numeric
}

export function tokenDurationSeconds(name: DesignTokenName, theme?: DesignTheme): number {
  return tokenDurationMs(name, theme) / 1000
}

export type BezierPoints = readonly [x1: number, y1: number, x2: number, y2: number]

export function tokenBezier(name: DesignTokenName, theme?: DesignTheme): BezierPoints {
  const token = lookupDesignToken(name, theme)
  // `cubic-bezier(0.4, 0, 1, 1)` gives [0.4, 0, 1, 1], as `Number` ignores the blanks. Text of
  // another form ends as an empty list, which the checks below refuse along with a fifth point or
  // NaN.
  const points = /^cubic-bezier\((.*)\)$/.exec(token.resolved)?.[1]?.split(',').map(Number)
  const [x1, y1, x2, y2, ...rest] = points ?? []
  if (
    token.kind !== 'bezier' ||
    x1 === undefined ||
    y1 === undefined ||
    x2 === undefined ||
    y2 === undefined ||
    rest.length > 0 ||
    !points?.every(Number.isFinite)
  )
    throw new DesignTokenConversionError(name, token.kind, 'bezier')
  return [x1, y1, x2, y2]
}
