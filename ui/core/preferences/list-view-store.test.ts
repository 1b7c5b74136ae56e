/*
 * Checks the way from stored documents to remembered scopes, with a fake window in place of the
 * browser's storage. A test writes JSON documents for account 42, signs that account in so that
 * the store reads them, and compares the scopes. The signed-in account outlives a test, so it is
 * signed out afterwards.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { accountScopedStorage, switchStorageAccount } from '@/ui/core/storage/account-scope'
import { fakeStorageWindow } from '@/ui/core/storage/web-storage.fixture'
import { useListViewStateStore } from './list-view-store'

const NAME = 'list-view-state-memory'

let page: ReturnType<typeof fakeStorageWindow>

beforeEach(() => {
  page = fakeStorageWindow()
  vi.stubGlobal('window', page)
})
afterEach(() => {
  switchStorageAccount(null)
  vi.unstubAllGlobals()
})

/**
 * Names the account itself, so it can write while nobody is signed in.
 */
function store(name: string, document: unknown) {
  accountScopedStorage('42').setItem(name, JSON.stringify(document))
}

/** What the lists remember once the account is signed in. */
function scopesAfterSignIn() {
  // Signing out first makes the next line a change of account even when 42 was signed in already,
  // so the store reads its document again.
  switchStorageAccount(null)
  switchStorageAccount('42')
  return useListViewStateStore.getState().scopes
}

test('what older versions remembered is adopted once, and never over a newer choice', () => {
  // Without a version the document is read by the names from before version 1, hence sort_by and
  // sort_order.
  const legacy = {
    state: {
      filters: { filter_book_id: 'all', filter_is_mastered: false, filter_marked_count: 3 },
      sort: { sort_by: 'marked_count', sort_order: 'ASC' },
      statusFields: { mastered: true, markedCount: true },
      displayMode: 'grid',
    },
  }
  store('vocabulary-store', legacy)
  store('session-preview-list-preferences', {
    state: { hosts: { 'day-preview': { filters: { learned: 'yes' } }, 'fsrs-preview': 7 } },
  })
  // This is valid JSON but no document with a state: it must add nothing and not stop the others.
  store('recap-view-preferences', 'broken')
  // display_mode is already remembered as 'list' and must win over the older 'grid'.
  store(NAME, {
    state: { scopes: { 'vocabulary-list': { display_mode: 'list' } }, adoptedKeys: [] },
    version: 1,
  })
  const reads = vi.spyOn(page.localStorage, 'getItem')
  const readsOfLegacyStores = () =>
    reads.mock.calls.filter(([key]) => key.startsWith('acct:42:') && !key.endsWith(NAME)).length

  const adopted = {
    'vocabulary-list': {
      display_mode: 'list',
      mastered: ['unmastered'],
      unknown_count: ['3'],
      sort: { basis: 'unknown_count', direction: 'ASC' },
      status_fields: { mastered: true, reviewed: false, unknownCount: true },
    },
    'session-preview/day-preview': { learned: ['yes'] },
  }
  expect(scopesAfterSignIn()).toEqual(adopted)
  // One read for each document in the table, although vocabulary-store alone supplies nine
  // settings.
  expect(readsOfLegacyStores()).toBe(6)

  // Book '7' comes too late: its key was recorded as looked for at the first sign-in, though 'all'
  // gave no choice then.
  store('vocabulary-store', { state: { ...legacy.state, filters: { filter_book_id: '7' } } })
  expect(scopesAfterSignIn()).toEqual(adopted)
  expect(readsOfLegacyStores()).toBe(6)
  // The 27 settings of the table are recorded, including those that no document had.
  expect(useListViewStateStore.getState().adoptedKeys).toHaveLength(27)
})

test.each([2.5, 0, '3', null])('an older miss count of %j is no choice', (count) => {
  store('vocabulary-store', { state: { filters: { filter_unknown_count: count } }, version: 1 })
  expect(scopesAfterSignIn()).toEqual({})
})

test('smart review keeps the filter that was chosen under its former name', () => {
  const scope = 'session-preview/fsrs-preview'
  // As a key, schedule takes the place of due; the same word inside columns is a value and stays.
  const values = { schedule: ['overdue'], due: ['today'], columns: ['schedule'] }
  store(NAME, { state: { scopes: { [scope]: values }, adoptedKeys: [] }, version: 1 })
  expect(scopesAfterSignIn()).toEqual({ [scope]: { due: ['overdue'], columns: ['schedule'] } })
  useListViewStateStore.getState().setValue(scope, 'due', ['new'])
  expect(scopesAfterSignIn()).toMatchObject({ [scope]: { due: ['new'] } })
})

test('a document of another version is given up, one without a version is kept', () => {
  const state = { scopes: { 'root-browser': { conceal: true }, broken: 7 }, adoptedKeys: [] }
  store(NAME, { state })
  expect(scopesAfterSignIn()).toEqual({ 'root-browser': { conceal: true } })
  store(NAME, { state, version: 2 })
  expect(scopesAfterSignIn()).toEqual({})

  useListViewStateStore.getState().setValue('root-browser', 'sort', 'default')
  useListViewStateStore.getState().setValue('root-browser', 'conceal', false)
  // conceal was true in the document that was given up; what is written holds just the choices
  // made since, under version 1 again.
  expect(JSON.parse(accountScopedStorage('42').getItem(NAME) ?? '')).toEqual({
    state: {
      scopes: { 'root-browser': { sort: 'default', conceal: false } },
      adoptedKeys: useListViewStateStore.getState().adoptedKeys,
    },
    version: 1,
  })
})
