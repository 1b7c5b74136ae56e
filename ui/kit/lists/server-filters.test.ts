/*
 * Checks how the server execution merges the query fields of several filters with the search text.
 */
import { expect, it } from 'vitest'
import { serverFilterExecution } from './server-filters'

const execution = serverFilterExecution({ searchParam: 'q' })
const field = (name: string) => ({
  dimension: {
    key: name,
    label: name,
    // Each field writes the shared `filter` key, so its value shows which came last.
    toQuery: ([value = '']: readonly string[]) => ({ filter: value, [name]: true }),
  },
  values: [name],
})

it('lays the fields of later filters over those of earlier ones, and adds the search', () => {
  expect(execution.run([field('book'), field('type')], 'ab')).toEqual({
    book: true,
    type: true,
    filter: 'type',
    q: 'ab',
  })
  expect(execution.run([], '')).toEqual({})
  // Without a search parameter the text is left out.
  expect(serverFilterExecution({}).run([], 'ab')).toEqual({})
})
