/*
 * Checks the real token table and the accessors that read it, without fixtures. The first group
 * covers how references are replaced and how a kind is read from the text; the second converts
 * tokens and compares the results with the table's own text, then asks for tokens of the wrong
 * kind or unit. Renaming a token used here, or changing its kind, therefore breaks these tests.
 */
import { describe, expect, it } from 'vitest'
import {
  DesignTokenConversionError,
  tokenBezier,
  tokenDurationMs,
  tokenDurationSeconds,
  tokenFixedPx,
  tokenLengthPx,
  tokenNumber,
} from './accessors'
import { designTokenNames, designTokenTable } from './table'

describe('the token table', () => {
  const { light, dark } = designTokenTable

  // Comparing a list of names with an empty one makes a failure show which tokens differ.
  it('gives every token one kind, whatever the theme', () => {
    expect(designTokenNames.filter((name) => light[name].kind !== dark[name].kind)).toEqual([])
  })

  it('replaces references within the theme and evaluates nothing else', () => {
    for (const tokens of [light, dark]) {
      expect(tokens['--accent-foreground'].raw).toBe('var(--foreground)')
      expect(tokens['--accent-foreground'].resolved).toBe(tokens['--foreground'].raw)
    }
    // If both themes had the same foreground, the loop above would also pass for references
    // resolved in the wrong theme.
    expect(light['--accent-foreground'].resolved).not.toBe(dark['--accent-foreground'].resolved)
    // `calc` and `env` stay as text; nothing is computed.
    expect(light['--dialog-max-height'].resolved).toMatch(/^calc\(100dvh - env\(.*\) \* 2 - \d/)
  })

  it('reads the kind from the resolved text', () => {
    expect(light['--radius-md']).toMatchObject({ kind: 'length', unit: 'px' })
    expect(light['--radius-lg'].kind).toBe('string')
    expect(light['--solid-hover-shade']).toMatchObject({ kind: 'length', unit: '%' })
    expect(light['--text-l0--letter-spacing']).toMatchObject({ kind: 'length', unit: 'em' })
    expect(light['--text-section--letter-spacing'].kind).toBe('number')
    expect(light['--monument-fill']).toMatchObject({ kind: 'color', colorSyntax: 'hsl-channels' })
    expect(light['--border']).toMatchObject({ kind: 'color', colorSyntax: 'css-color' })
  })
})

describe('typed accessors', () => {
  it('convert units', () => {
    const { resolved } = designTokenTable.light['--spacing-inset-page']
    // Works backwards: 1.5rem at a root of 20 is 30, and 30 / 20 gives `1.5rem` again. A root
    // other than the usual 16 exposes an accessor that ignores its argument.
    expect(`${tokenLengthPx('--spacing-inset-page', 20) / 20}rem`).toBe(resolved)
    expect(tokenLengthPx('--radius-md', 20)).toBe(tokenFixedPx('--radius-md'))
    expect(`${tokenFixedPx('--radius-md')}px`).toBe(designTokenTable.light['--radius-md'].resolved)
    const shimmerMs = tokenDurationMs('--motion-duration-skeleton-shimmer')
    expect(tokenDurationSeconds('--motion-duration-skeleton-shimmer') * 1000).toBe(shimmerMs)
    // A value in seconds returned unconverted, such as 1.5, would fail this bound.
    expect(shimmerMs).toBeGreaterThan(100)
    expect(String(tokenNumber('--monument-stroke-alpha', 'dark'))).toBe(
      designTokenTable.dark['--monument-stroke-alpha'].resolved,
    )
    // Holds only while the style sheet writes the points as JavaScript prints them, 0.4 and not
    // .4, with a comma and a blank between.
    expect(`cubic-bezier(${tokenBezier('--motion-ease-exit').join(', ')})`).toBe(
      designTokenTable.light['--motion-ease-exit'].resolved,
    )
  })

  // Each read is wrapped in a function so that it throws inside `expect`. The two rows with length
  // on both sides have a unit that the accessor refuses, `rem` and `em`.
  it.each([
    [() => tokenNumber('--text-body'), '--text-body', 'length', 'number'],
    [() => tokenFixedPx('--radius-sm'), '--radius-sm', 'string', 'length'],
    [() => tokenFixedPx('--spacing-inset-page'), '--spacing-inset-page', 'length', 'length'],
    [() => tokenLengthPx('--text-l0--letter-spacing', 16), '--text-l0--letter-spacing', 'length', 'length'],
    [() => tokenDurationMs('--radius'), '--radius', 'length', 'duration'],
    [() => tokenBezier('--radius'), '--radius', 'length', 'bezier'],
  ] as const)('refuse a token that they cannot convert (%#)', (read, name, actual, expected) => {
    expect(read).toThrow(new DesignTokenConversionError(name, actual, expected))
    // The wording is spelled out here because the error above is built by the same constructor and
    // would follow any change to it.
    expect(read).toThrow(`design token ${name} is ${actual}, expected ${expected}`)
  })
})
