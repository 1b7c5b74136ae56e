/*
 * Checks what becomes of stored preferences: how odd documents are made usable, how accounts are
 * kept apart, how older documents and the server's copy are taken over, and when a word plays by
 * itself. The store is one object shared by all tests here, while the storage beneath it is a new
 * fake window for each. Switching the account is what loads other contents into the store, so
 * tests write a document first and switch afterwards.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { accountScopedStorage, switchStorageAccount } from '@/ui/core/storage/account-scope'
import { fakeStorageWindow } from '@/ui/core/storage/web-storage.fixture'
import { resolveAutoPlay } from './auto-play'
import { defaultLocalPreferences, normalizeLocalPreferences } from './local-preferences'
import { dropLocalMemoryStrength, localMemoryStrength } from './memory-strength'
import {
  applyUserSettingsPatch,
  dropLocalDailyLimits,
  localDailyLimits,
  settingsSnapshot,
  useLocalPreferencesStore,
} from './preferences-store'

/**
 * Kept outside the hooks so that a test can look at the raw storage keys.
 */
let page: ReturnType<typeof fakeStorageWindow>

beforeEach(() => {
  page = fakeStorageWindow()
  vi.stubGlobal('window', page)
})
afterEach(() => {
  // The switch comes first so that it still runs against the fake window.
  switchStorageAccount(null)
  vi.unstubAllGlobals()
})

/**
 * Writes the envelope of state and version directly, past the store, so that the state can have a
 * shape the store would not produce.
 */
function store(account: string, key: string, state: unknown) {
  accountScopedStorage(account).setItem(key, JSON.stringify({ state, version: 0 }))
}

/**
 * With nothing stored, the text null is parsed instead, and the result is null.
 */
function storedPreferences(account: string) {
  return JSON.parse(accountScopedStorage(account).getItem('local-preferences') ?? 'null')
}

// Each row gives a name, the stored value and the members that must come out. A fraction is cut,
// so 45.9 gives 45, but a limit out of range is not moved to the nearest bound: 301 gives the
// default of 60. Unknown names inside learning are kept.
describe('a stored document of any shape gives usable preferences', () => {
  test.each([
    ['no record at all', 'broken', {}],
    [
      'a limit with a fraction',
      { learning: { fsrs_daily_review_limit: 45.9 } },
      { learning: { fsrs_daily_review_limit: 45 } },
    ],
    [
      'a limit out of range',
      { learning: { fsrs_daily_review_limit: 301 } },
      { learning: { fsrs_daily_review_limit: 60 } },
    ],
    [
      'a limit as text',
      { learning: { new_words_daily_limit: '100' } },
      { learning: { new_words_daily_limit: 80 } },
    ],
    [
      'the older single accent',
      { learning: { pronunciation: 'uk' } },
      { learning: { pronunciation: 'uk', word_accent: 'uk' } },
    ],
    [
      'one broken spelling member',
      {
        learning: {
          spelling: { enabled: true, error_mode: 'shout', contexts: { rage: { form: 'tracing' } } },
        },
      },
      {
        learning: {
          spelling: { enabled: true, error_mode: 'free_correction', contexts: { rage: { form: 'tracing' } } },
        },
      },
    ],
    [
      'names it does not know, and names given up',
      { learning: { from_the_future: [1], auto_play_audio: true, memory_strength: 'firm' } },
      { learning: { from_the_future: [1] } },
    ],
    [
      'a hidden column that may not be hidden',
      { canvasColumns: { hidingAllowed: false, rootHidden: true, singlePercent: 40 } },
      { canvasColumns: { rootHidden: false, singlePercent: 40 } },
    ],
    ['an older example setting', { exampleAutoPlay: 'session' }, { exampleAutoPlay: true }],
    [
      'list members of the wrong kind',
      {
        sessionStartFooters: { day: 'record', rage: 'wide' },
        homeStageShape: { phase: 'task', secondaryActions: ['sweep', 7, 'assault'] },
      },
      {
        sessionStartFooters: { day: 'record' },
        homeStageShape: { phase: 'task', secondaryActions: ['sweep', 'assault'] },
      },
    ],
  ])('%s', (_, stored, expected) => {
    const preferences = normalizeLocalPreferences(stored)
    expect(preferences).toMatchObject(expected)
    // Arrays are compared in order, so the top-level names must match the defaults in number,
    // spelling and sequence.
    expect(Object.keys(preferences)).toEqual(Object.keys(defaultLocalPreferences))
    // The names given up must be absent for all rows, not just for the one that stores them.
    expect(preferences.learning).not.toHaveProperty('auto_play_audio')
    expect(preferences.learning).not.toHaveProperty('memory_strength')
  })
})

test('each account has its own preferences, and a load writes nothing', () => {
  // This width is set before an account is chosen. It must not reach account 42, whose own
  // document says 200.
  useLocalPreferencesStore.getState().setSidebarWidth(300)
  store('42', 'local-preferences', { sidebarWidth: 200, learning: { kept: 'as is' } })
  const before = accountScopedStorage('42').getItem('local-preferences')
  switchStorageAccount('42')
  expect(useLocalPreferencesStore.getState().sidebarWidth).toBe(200)
  // The raw text is compared, so even writing the same preferences back with defaults filled in
  // would fail here.
  expect(accountScopedStorage('42').getItem('local-preferences')).toBe(before)

  // The first real change writes the document in full, and the learning member that nobody knows
  // goes along with it.
  useLocalPreferencesStore.getState().setTwoGradeJudgment(true)
  expect(storedPreferences('42')).toMatchObject({
    state: { twoGradeJudgment: true, sidebarWidth: 200, learning: { kept: 'as is' } },
    version: 0,
  })
  expect(Object.keys(storedPreferences('42').state)).toEqual(Object.keys(defaultLocalPreferences))

  switchStorageAccount('43')
  expect(useLocalPreferencesStore.getState()).toMatchObject({ sidebarWidth: null, twoGradeJudgment: false })
  // The defaults are shown for account 43, but nothing is stored for it until something changes.
  expect(storedPreferences('43')).toBeNull()
})

test('what older versions kept in documents of their own is adopted once', () => {
  store('42', 'session-plans', { twoGradeJudgment: true })
  store('42', 'expand-word-materials', { expandByDefault: false })
  // Text that cannot be parsed must not stop the other documents from being adopted.
  accountScopedStorage('42').setItem('local-audio-preferences', 'not JSON')
  switchStorageAccount('42')
  expect(useLocalPreferencesStore.getState()).toMatchObject({
    twoGradeJudgment: true,
    expandWordMaterials: false,
  })
  // No setter was called, so the adoption itself has written the new document.
  expect(storedPreferences('42').state).toMatchObject({ twoGradeJudgment: true })
  // The documents for word materials and audio are gone, the unreadable one included, while
  // session-plans stays although its value was adopted.
  expect([...page.localStorage.items.keys()]).toEqual(['acct:42:session-plans', 'acct:42:local-preferences'])
})

test('the server’s copy fills in what was not changed on this computer', () => {
  switchStorageAccount('42')
  applyUserSettingsPatch({
    ui: { theme: 'light' },
    learning: { word_accent: 'uk', rage: { word_order: 'frequency' } },
  })
  expect(settingsSnapshot().learning).toMatchObject({ word_accent: 'uk', pronunciation: 'uk' })
  // Only word_accent was given, yet both accents count as edited. The paths are sorted because
  // their order has no meaning.
  expect(useLocalPreferencesStore.getState().editedSettingPaths.toSorted()).toEqual([
    'learning.pronunciation',
    'learning.rage.word_order',
    'learning.word_accent',
    'ui.theme',
  ])

  // The theme, both accents and rage.word_order were edited here, so the server's values for them
  // are dropped. Only font_size and speed.word_order are left to adopt.
  useLocalPreferencesStore.getState().adoptServerSettings({
    ui: { theme: 'dark', font_size: 'large' },
    learning: { pronunciation: 'us', rage: { word_order: 'day_order' }, speed: { word_order: 'day_order' } },
  })
  expect(useLocalPreferencesStore.getState()).toMatchObject({
    ui: { theme: 'light', font_size: 'large' },
    learning: { word_accent: 'uk', rage: { word_order: 'frequency' }, speed: { word_order: 'day_order' } },
    serverSettingsMigrated: true,
  })
})

test('values that belong to the server are held until it has them, and never for another account', () => {
  store('42', 'local-preferences', { learning: { memory_strength: 'firm', new_words_daily_limit: 20 } })
  switchStorageAccount('42')
  // The stored document has no review limit, so the default of 60 is reported beside the stored
  // 20.
  expect([localMemoryStrength(), localDailyLimits()]).toEqual(['firm', { newWords: 20, dailyReview: 60 }])
  dropLocalDailyLimits()
  // A change to another learning setting must not bring the dropped limits back as defaults.
  applyUserSettingsPatch({ learning: { hide_done: true } })
  expect(localDailyLimits()).toEqual({ newWords: null, dailyReview: null })

  switchStorageAccount('43')
  expect(localMemoryStrength()).toBeNull()
  switchStorageAccount('42')
  // The strength has survived the dropped limits, the patch and the visit to account 43.
  expect(localMemoryStrength()).toBe('firm')
  dropLocalMemoryStrength()
  // After the switch to account 43 and back, the limits read 80 and 60 again and no longer null.
  expect([localMemoryStrength(), localDailyLimits()]).toEqual([null, { newWords: 80, dailyReview: 60 }])
})

// The columns are the scene, the mode, the moment, whether the details are already open, and
// whether the word plays. In spelling-dictation the word plays at reveal even when the mode is
// off. With on_reveal it plays at appear only if the details are open already.
test.each([
  ['spelling-dictation', 'off', 'reveal', false, true],
  ['session', 'off', 'appear', true, false],
  ['session', 'on_appear', 'reveal', true, false],
  ['session', 'on_reveal', 'appear', false, false],
  ['session', 'on_reveal', 'appear', true, true],
] as const)(
  'in %s with %s, at %s with details open %s, the word plays: %s',
  (scene, wordAutoPlay, moment, detailsAlreadyOpen, word) => {
    // Example playback is switched off for all rows, so example is false throughout.
    expect(
      resolveAutoPlay(scene, { wordAutoPlay, exampleAutoPlay: false }, { moment, detailsAlreadyOpen }),
    ).toEqual({ word, example: false })
  },
)
