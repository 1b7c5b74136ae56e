/*
 * Checks which blocks the tooltip draws, as the text of its direct children in order, for a table
 * of props.
 */
import { expect, it } from 'vitest'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { ChartTooltipContent, type ChartTooltipContentProps } from './ChartTooltipContent'
import { ChartConfigContext } from './chart-config'

const item = (name: string, value: number, type?: 'none') => ({
  name,
  value,
  ...(type && { type }),
  dataKey: name,
  graphicalItemId: name,
})
/**
 * `words` has a config entry and is shown as 新词, with 1280 grouped to 1,280; `hidden` is of type
 * `none`, so no row may appear for it.
 */
const [words, hidden] = [item('words', 1280), item('reviews', 5, 'none')]

it.each<[string, ChartTooltipContentProps, string[]]>([
  ['heads a tooltip with dots', { payload: [words] }, ['3/5', '新词1,280']],
  ['nests the label beside one line', { payload: [words], indicator: 'line' }, ['3/5新词1,280']],
  ['leaves out items that are not to be shown', { payload: [words, hidden] }, ['3/5', '新词1,280']],
  [
    'lets the caller draw a row',
    { payload: [words], formatter: (value) => <p>{value} 个</p> },
    ['3/5', '1280 个'],
  ],
  [
    'lets the caller word the label',
    { payload: [words], labelFormatter: () => '今天' },
    ['今天', '新词1,280'],
  ],
  ['shows nothing when inactive', { payload: [words], active: false }, []],
])('%s', (_, props, blocks) => {
  drawOnPage(
    <ChartConfigContext value={{ words: { label: '新词' } }}>
      <ChartTooltipContent active label="3/5" {...props} className="tooltip" />
    </ChartConfigContext>,
  )
  // A nested label counts as part of its row, so that case expects one block, not two.
  expect([...document.querySelectorAll('.tooltip > *')].map((block) => block.textContent)).toEqual(blocks)
})
