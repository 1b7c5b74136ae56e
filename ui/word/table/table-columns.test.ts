/*
 * Checks which columns a table has at each step, and the grid track that each one gets. All cases
 * vary one input, which has a selection column, one info column and actions.
 */
import { expect, it } from 'vitest'
import type { DegradeStep } from './degrade-ladder'
import { naturalTrackTemplate, type TableColumnsInput, tableColumns } from './table-columns'

const input: TableColumnsInput = {
  leading: 'selection',
  step: 'full',
  showPhonetic: true,
  showDefinition: true,
  widths: { word: 90, phonetic: 80 },
  preferredWidths: { word: 128, phonetic: 99.6 },
  headerLabels: { word: '单词', phonetic: '音标', definition: '释义' },
  sortable: ['word'],
  infoColumns: [{ id: 'status', header: '状态', widthPx: 70 }],
  hasActions: true,
}

/** The tracks between the checkboxes and the spacer. */
function textTracks(step: DegradeStep, change: Partial<TableColumnsInput> = {}) {
  const columns = tableColumns({ ...input, step, ...change })
  expect(columns.map(({ id }) => id).slice(-3)).toEqual(['spacer', 'info:status', 'actions'])
  // Keeps the upper bound of a track: `minmax(0, 90px)` becomes `90px`. The lower bound, which
  // differs for a wrapped word, isn't compared.
  return columns.slice(1, -3).map(({ id, track }) => `${id} ${track.slice(track.indexOf(' ') + 1, -1)}`)
}

it('gives the definition the free width, and shares it by preference where there is none', () => {
  expect(textTracks('full')).toEqual(['word 90px', 'phonetic 80px', 'definition 1fr'])
  expect(textTracks('without-phonetic')).toEqual(['word 90px', 'definition 1fr'])
  expect(textTracks('without-definition')).toEqual(['word 128fr'])
  expect(textTracks('wrap-word')).toEqual(['word 1fr'])
  // Shares are rounded to whole numbers, so 99.6 becomes 100fr.
  expect(textTracks('full', { showDefinition: false })).toEqual(['word 128fr', 'phonetic 100fr'])
})

// The step and the hidden definition passed in are overridden. The definition has to be there
// while the columns are made, or the others would get shares in place of px, and is taken out
// afterwards. Fixed tracks aren't rounded, so 99.6 stays.
it('would have every column but the definition at its full width', () => {
  expect(naturalTrackTemplate({ ...input, showDefinition: false, step: 'wrap-word' })).toBe(
    [
      'minmax(0, var(--selection-leading-track))',
      'minmax(0, 128px)',
      'minmax(0, 99.6px)',
      'minmax(0, 0px)',
      'minmax(0, 70px)',
      'minmax(0, var(--wt-actions-track-width))',
    ].join(' '),
  )
})
