/*
 * Builds the table of design tokens for both themes once, when the module is loaded. For each name
 * the raw text of the theme is picked, its references are replaced by the text they lead to, and
 * the result is matched against patterns that decide the kind and extract number and unit. Readers
 * share this one result, so a bad reference fails at import and not at first use.
 */
import { designTokenValues } from './values'

export type DesignTokenName = keyof typeof designTokenValues
export type DesignTheme = 'light' | 'dark'

/** `raw` is the text that the style sheet declares; in `resolved` every reference to another token is replaced. */
interface TokenText {
  readonly raw: string
  readonly resolved: string
}

export type DesignToken = TokenText &
  (
    | { readonly kind: 'color'; readonly colorSyntax: 'css-color' | 'hsl-channels' }
    | { readonly kind: 'length'; readonly numeric: number; readonly unit: 'px' | 'rem' | 'em' | '%' }
    | { readonly kind: 'number'; readonly numeric: number }
    | { readonly kind: 'duration'; readonly numeric: number; readonly unit: 'ms' | 's' }
    | { readonly kind: 'bezier' }
    | { readonly kind: 'string' }
  )

export type DesignTokenTheme = Readonly<Record<DesignTokenName, DesignToken>>

/**
 * Own keys only, so that an inherited name such as `toString` is not taken for a token.
 */
const isTokenName = (name: string): name is DesignTokenName => Object.hasOwn(designTokenValues, name)

const tokenNames = Object.keys(designTokenValues).filter(isTokenName).sort()

/**
 * A single string serves both themes; otherwise the light value stands first and the dark one
 * second.
 */
function rawValue(name: DesignTokenName, theme: DesignTheme): string {
  const value = designTokenValues[name]
  if (typeof value === 'string') return value
  return theme === 'light' ? value[0] : value[1]
}

/**
 * Follows chains, as each replacement is itself resolved in the same theme, so references must not
 * form a circle. A `var()` with a fallback does not match the pattern and stays as written.
 */
function resolveReferences(raw: string, theme: DesignTheme): string {
  return raw.replace(/var\((--[a-z0-9-]+)\)/g, (_, name: string) => {
    if (!isTokenName(name)) throw new Error(`design token ${name} is referenced but not defined`)
    return resolveReferences(rawValue(name, theme), theme)
  })
}

/**
 * Accepts `12`, `-0.02` and `.5`, but neither `1.` nor `+1`. These patterns must stand above the
 * table, which uses them while the module loads.
 */
const NUMBER = String.raw`-?\d*\.?\d+`
const DURATION = new RegExp(`^(${NUMBER})(ms|s)$`)
const LENGTH = new RegExp(`^(${NUMBER})(px|rem|em|%)$`)
const PLAIN_NUMBER = new RegExp(`^${NUMBER}$`)
const HSL_CHANNELS = new RegExp(`^${NUMBER} ${NUMBER}% ${NUMBER}%$`)

function readToken(raw: string, theme: DesignTheme): DesignToken {
  const resolved = resolveReferences(raw, theme)
  const value = { raw, resolved }

  const duration = DURATION.exec(resolved)
  if (duration)
    return {
      kind: 'duration',
      ...value,
      numeric: Number(duration[1]),
      unit: duration[2] === 's' ? 's' : 'ms',
    }
  const length = LENGTH.exec(resolved)
  if (length) return { kind: 'length', ...value, numeric: Number(length[1]), unit: lengthUnit(length[2]) }
  // A bare `0` has no unit and ends here as a number, not as a length.
  if (PLAIN_NUMBER.test(resolved)) return { kind: 'number', ...value, numeric: Number(resolved) }
  if (resolved.startsWith('cubic-bezier(')) return { kind: 'bezier', ...value }
  if (HSL_CHANNELS.test(resolved)) return { kind: 'color', ...value, colorSyntax: 'hsl-channels' }
  if (/^(hsl|color-mix)\(/.test(resolved)) return { kind: 'color', ...value, colorSyntax: 'css-color' }
  // Whatever no pattern knows, such as a `calc()` expression, keeps its text and has no number to
  // offer.
  return { kind: 'string', ...value }
}

function lengthUnit(unit: string | undefined): 'px' | 'rem' | 'em' | '%' {
  // LENGTH lets four units through, so what is left here is `px`.
  return unit === 'rem' || unit === 'em' || unit === '%' ? unit : 'px'
}

function readTheme(theme: DesignTheme): DesignTokenTheme {
  const tokens = tokenNames.map((name) => [name, readToken(rawValue(name, theme), theme)])
  return Object.freeze(Object.fromEntries(tokens))
}

/** The one table of design values, in the order of their names. */
export const designTokenTable: Readonly<Record<DesignTheme, DesignTokenTheme>> = {
  light: readTheme('light'),
  dark: readTheme('dark'),
}

export const designTokenNames: readonly DesignTokenName[] = tokenNames
