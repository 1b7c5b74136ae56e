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

  it('gives every token one kind, whatever the theme', () => {
    expect(designTokenNames.filter((name) => light[name].kind !== dark[name].kind)).toEqual([])
  })

  it('replaces references within the theme and evaluates nothing else', () => {
    expect(light['--dialog-max-height'].resolved).toBe(
      'calc(100dvh - env(titlebar-area-height, 40px) * 2 - 1rem)',
    )
    expect(dark['--accent-foreground']).toMatchObject({
      raw: 'var(--foreground)',
      resolved: 'hsl(240 6.7% 97.1%)',
    })
  })

  it('reads the kind from the resolved text', () => {
    expect(light['--radius-md']).toMatchObject({ kind: 'length', numeric: 8, unit: 'px' })
    expect(light['--radius-lg'].kind).toBe('string')
    expect(light['--solid-hover-shade']).toMatchObject({ kind: 'length', numeric: 12, unit: '%' })
    expect(light['--text-l0--letter-spacing']).toMatchObject({ kind: 'length', numeric: -0.02, unit: 'em' })
    expect(light['--text-section--letter-spacing']).toMatchObject({ kind: 'number', numeric: 0 })
    expect(light['--monument-fill']).toMatchObject({ kind: 'color', colorSyntax: 'hsl-channels' })
    expect(light['--border']).toMatchObject({ kind: 'color', colorSyntax: 'css-color' })
  })
})

describe('typed accessors', () => {
  it('convert units', () => {
    expect(tokenLengthPx('--spacing-inset-page', 20)).toBe(30)
    expect(tokenLengthPx('--sidebar-width-default', 20)).toBe(160)
    expect(tokenFixedPx('--radius-md')).toBe(8)
    expect(tokenDurationMs('--motion-duration-skeleton-shimmer')).toBe(1500)
    expect(tokenDurationSeconds('--motion-duration-fast')).toBe(0.12)
    expect(tokenNumber('--monument-stroke-alpha', 'dark')).toBe(0.15)
    expect(tokenBezier('--motion-ease-exit')).toEqual([0.4, 0, 1, 1])
  })

  it.each([
    [() => tokenNumber('--text-body'), '--text-body', 'length', 'number'],
    [() => tokenFixedPx('--radius-sm'), '--radius-sm', 'string', 'length'],
    [() => tokenFixedPx('--spacing-inset-page'), '--spacing-inset-page', 'length', 'length'],
    [() => tokenLengthPx('--text-l0--letter-spacing', 16), '--text-l0--letter-spacing', 'length', 'length'],
    [() => tokenDurationMs('--radius'), '--radius', 'length', 'duration'],
    [() => tokenBezier('--radius'), '--radius', 'length', 'bezier'],
  ] as const)('refuse a token that they cannot convert (%#)', (read, name, actual, expected) => {
    expect(read).toThrow(new DesignTokenConversionError(name, actual, expected))
    expect(read).toThrow(`design token ${name} is ${actual}, expected ${expected}`)
  })
})
