/*
 * Checks how a change of entry 'a' reaches the cached lists, using a real `QueryClient` and no
 * server. The cases cover both cached shapes, paged and whole, then a list that doesn't hold the
 * entry, and last a read that was already under way when the change came.
 */
import { QueryClient } from '@tanstack/react-query'
import { expect, test, vi } from 'vitest'
import { later } from '@/ui/core/api/host.fixture'
import { queryKeys } from '@/ui/core/cache/query-keys'
import { type ListChange, patchVocabularyListCaches } from './list-caches'

const page = (total: number, ...ids: readonly string[]) => ({ items: ids.map((id) => ({ id })), total })

// Each row gives the change, the cache before it and the cache after it. In the first, the page
// with only 'c' also goes from 3 to 2, because `total` speaks of the whole list.
test.each<[string, ListChange, unknown, unknown]>([
  [
    'is gone from its page, and every page counts one less',
    { kind: 'remove' },
    { pages: [page(3, 'a', 'b'), page(3, 'c')], pageParams: [null, 'x'] },
    { pages: [page(2, 'b'), page(2, 'c')], pageParams: [null, 'x'] },
  ],
  ['is gone from a whole list, whose count never falls below 0', { kind: 'remove' }, page(0, 'a'), page(0)],
  [
    'is changed in place',
    { kind: 'patch', patch: { is_mastered: true } },
    page(2, 'a', 'b'),
    { items: [{ id: 'a', is_mastered: true }, { id: 'b' }], total: 2 },
  ],
])('an entry %s', (_name, change, before, after) => {
  const client = new QueryClient()
  client.setQueryData(queryKeys.vocabularyList({}), before)
  patchVocabularyListCaches(client, ['a'], change)
  expect(client.getQueryData(queryKeys.vocabularyList({}))).toEqual(after)
  // The patched data is shown but still counts as stale, so a later use can read it anew.
  expect(client.getQueryState(queryKeys.vocabularyList({}))?.isInvalidated).toBe(true)
})

test('a list without the entry stays the same object', () => {
  const client = new QueryClient()
  const list = { pages: [page(2, 'b', 'c')], pageParams: [null] }
  client.setQueryData(queryKeys.vocabularyList({}), list)
  patchVocabularyListCaches(client, ['a'], { kind: 'remove' })
  // `toBe` compares the reference, where `toEqual` would also accept a copy.
  expect(client.getQueryData(queryKeys.vocabularyList({}))).toBe(list)
})

test('a list asked for before the change does not bring the entry back', async () => {
  const client = new QueryClient()
  const queryKey = queryKeys.vocabularyList({})
  const old = later<ReturnType<typeof page>>()
  // The first read waits for `old`; any later one answers without 'a'.
  const queryFn = vi.fn(async () => page(1, 'b')).mockReturnValueOnce(old.promise)
  client.setQueryData(queryKey, page(2, 'a', 'b'))
  // The patch replaces this read, whose promise may then reject, hence the empty catch.
  const reading = client.fetchQuery({ queryKey, queryFn }).catch(() => {})
  patchVocabularyListCaches(client, ['a'], { kind: 'remove' })
  old.resolve(page(2, 'a', 'b'))
  await reading
  // The patch doesn't wait for its own refetch, so the test has to.
  await vi.waitFor(() => expect(client.isFetching()).toBe(0))
  expect(client.getQueryData(queryKey)).toEqual(page(1, 'b'))
})
