/*
 * Runs the search on the word library with a fresh account and a clock fixed at zero. It checks
 * how queries are classified, which word comes first, and that small pages add up to one large
 * page.
 */
import { expect, test } from 'vitest'
import { freshAccount } from '../data/account'
import { seedProfile } from '../data/seed-profiles'
import { defaultSettings } from '../data/state'
import { search } from './search'

const learner = {
  account: freshAccount(seedProfile('start', { salt: '', hash: '' })),
  clock: { machineNow: () => 0, studyNow: () => 0 },
  settings: defaultSettings,
}
const find = (q: string, type: 'word' | 'root_family' = 'word') => search(learner, { q, type, limit: 100 })
const titles = (found: { items: readonly { title: string }[] }) => found.items.map((hit) => hit.title)

test.each([
  ['respect', 'spelling', 'respect'],
  [' RESPECT', 'spelling', 'respect'],
  ['尊重', 'meaning', 'respect'],
  ['respected', 'inflection', 'respect'],
  ['resqect', 'typo', 'respect'],
  ['respct', 'typo', 'respect'],
  ['v', 'spelling', 'vacation'],
  ['决定', 'meaning', 'decide'],
])('"%s" is read as %s', (query, intent, first) => {
  const found = find(query)
  expect(found.intent).toBe(intent)
  expect(titles(found.sections.words)[0]).toBe(first)
  // The intent must be the same whichever section is asked for, although only that section is
  // filled.
  expect(find(query, 'root_family').intent).toBe(intent)
})

test('the best fits come first, and pages join without a gap or a repeat', () => {
  const all = titles(find('re').sections.words)
  const beginnings = all.findIndex((title) => !title.startsWith('re'))
  // Everything before the first title that does not begin with the query must be the complete,
  // sorted set of those that do, so none may turn up further down.
  expect(all.slice(0, beginnings)).toEqual(all.filter((title) => title.startsWith('re')).toSorted())

  const paged: string[] = []
  let cursor: string | undefined
  // The first request has no cursor, so the body runs once before the cursor is tested.
  do {
    const { words } = search(learner, { q: 're', type: 'word', limit: 7, cursor }).sections
    paged.push(...titles(words))
    cursor = words.cursor ?? undefined
  } while (cursor)
  expect(paged).toEqual(titles(search(learner, { q: 're', type: 'word', limit: 1000 }).sections.words))
})
