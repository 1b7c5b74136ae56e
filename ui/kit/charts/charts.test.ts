/*
 * Checks which colours may enter a chart's rules, what rules come out for each theme, and how a
 * hovered item leads to its series. The colour cases run against the real design table, so they
 * depend on the tokens it holds.
 */
import { expect, test } from 'vitest'
import { chartColorRules, isChartColorToken } from './chart-colors'
import { chartPayloadConfig } from './chart-config'

// `--toString` fails the pattern by its capital letter, while `--no-such-token` fits the pattern
// and fails at the lookup in the table.
test.each([
  ['var(--chart-1)', true],
  [' var(--primary) ', true],
  ['#1a7f5a', false],
  ['var(--spacing-attach)', false],
  ['var(--qv-primary)', false],
  ['var(--no-such-token)', false],
  ['var(--chart-1), red', false],
  ['var(--toString)', false],
])('the colour %s is taken: %s', (color, isTaken) => {
  expect(isChartColorToken(color)).toBe(isTaken)
})

test('a chart declares the colours of its own series, and nothing else gets into its rules', () => {
  const rules = chartColorRules('chart-r1', {
    words: { color: 'var(--chart-1)' },
    reviews: { theme: { dark: 'var(--chart-2)' } },
    time_spent: { color: 'var(--chart-3)' },
    raw: { color: 'red;} body {display:none' },
  })
  // The light selector is empty, so its line starts with a space. `reviews` has no light colour
  // and appears only under `.dark`; `time_spent` drops out by its underscore, `raw` by its value.
  expect(rules.split('\n').filter(Boolean)).toEqual([
    ' [data-chart="chart-r1"] {',
    '  --color-words: var(--chart-1);',
    '}',
    '.dark [data-chart="chart-r1"] {',
    '  --color-words: var(--chart-1);',
    '  --color-reviews: var(--chart-2);',
    '}',
  ])
  expect(chartColorRules('chart-r1', { raw: { color: '#fff' } })).toBe('')
  expect(chartColorRules('chart"]', { words: { color: 'var(--chart-1)' } })).toBe('')
})

test('a hovered item finds its series by what it or its row says', () => {
  const config = { minutes: { label: '时长' }, latest: { label: '最近' } }
  const label = (item: unknown, key: string) => chartPayloadConfig(config, item, key)?.label
  expect(label({ payload: { kind: 'latest' } }, 'kind')).toBe('最近')
  expect(label({ name: 'minutes', payload: { name: 'latest' } }, 'name')).toBe('时长')
  expect(label({ payload: {} }, 'minutes')).toBe('时长')
  // Plain objects inherit `toString`; the `Object.hasOwn` check keeps it from passing for a
  // series.
  expect([label({}, 'toString'), label(null, 'minutes')]).toEqual([undefined, undefined])
})
