/*
 * Runs the plan store through bindPlans, the way a session reads and changes its plans, on top of
 * a fake browser storage. The tests cover which changes are kept as overrides, how the notebook
 * setting shows through, how accounts are kept apart, and what survives from a damaged stored
 * document. The store is one module-wide object, so each test starts by signing in to an account
 * on fresh storage.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { accountScopedStorage, switchStorageAccount } from '@/ui/core/storage/account-scope'
import { fakeStorageWindow } from '@/ui/core/storage/web-storage.fixture'
import type { SessionEntry } from '@/ui/session/kinds/session-kinds'
import { bindPlans } from './plan-binding'
import { useSessionPlansStore } from './session-plans-store'

beforeEach(() => {
  // The fake window comes before the account switch, because switching makes the store load what
  // that account has saved.
  vi.stubGlobal('window', fakeStorageWindow())
  switchStorageAccount('42')
})
afterEach(() => {
  switchStorageAccount(null)
  vi.unstubAllGlobals()
})

/**
 * Reads the store anew on each call, since a binding made earlier would still hold the choices
 * from before a change.
 */
const plansOf = (mode: SessionEntry, autoAdd: boolean | null = false) =>
  bindPlans(mode, useSessionPlansStore.getState().byMode[mode], autoAdd)

/**
 * Writes straight into the account's storage, past the store, so the document is only seen once
 * the account is switched to.
 */
const store = (account: string, state: unknown) =>
  accountScopedStorage(account).setItem('session-plans', JSON.stringify({ state, version: 0 }))

test('a plan keeps only what the learner changed of it', () => {
  plansOf('planned-study').selectPlan('weak-first')
  plansOf('planned-study').patchPlan('weak-first', { skipKnown: false, skipFuzzy: false })
  expect(plansOf('planned-study').effectiveConfig).toMatchObject({
    skipKnown: false,
    skipMnemonicMarked: true,
  })
  expect(plansOf('planned-study').isOverridden('weak-first')).toBe(true)
  expect(plansOf('planned-review').isOverridden('weak-first')).toBe(false)

  // Patching skipKnown back to true, its value in the unchanged plan, removes it from the override
  // instead of storing it.
  plansOf('planned-study').patchPlan('weak-first', { skipKnown: true })
  expect(plansOf('planned-study').isOverridden('weak-first')).toBe(false)

  // planned-study has no plan called coverage, so this patch adds no entry. The emptied override
  // of weak-first stays behind as {}, which doesn't count as overridden.
  plansOf('planned-study').patchPlan('coverage', { skipKnown: true })
  expect(useSessionPlansStore.getState().byMode['planned-study']?.overrides).toEqual({ 'weak-first': {} })
})

test('a plan follows the notebook setting until it says otherwise', () => {
  const autoAdds = (setting: boolean) => plansOf('rage', setting).effectiveConfig.autoAddVocabulary
  // True equals the baseline here, so nothing is stored and the plan goes on following the
  // setting. The later patch to false differs from the baseline, is stored, and wins under both
  // settings.
  plansOf('rage', true).patchPlan('coverage', { autoAddVocabulary: true })
  expect([autoAdds(true), autoAdds(false)]).toEqual([true, false])
  plansOf('rage', true).patchPlan('coverage', { autoAddVocabulary: false })
  expect([autoAdds(true), autoAdds(false)]).toEqual([false, false])
  plansOf('rage', true).resetPlan('coverage')
  expect(autoAdds(true)).toBe(true)
  expect(plansOf('vocabulary', null).effectiveConfig.autoAddVocabulary).toBeNull()
})

test('every account has its own plans', () => {
  plansOf('fsrs').selectPlan('spelling')
  useSessionPlansStore.getState().showStudyRecordsLabel()
  // Account 43 has saved nothing and must see the defaults, not what account 42 left in memory.
  switchStorageAccount('43')
  expect(plansOf('fsrs').selectedPlan.id).toBe('follow-schedule')
  expect(useSessionPlansStore.getState().studyRecordsLabelShown).toBe(false)
  switchStorageAccount('42')
  expect(plansOf('fsrs').selectedPlan.id).toBe('spelling')
  expect(useSessionPlansStore.getState().studyRecordsLabelShown).toBe(true)
})

test('of a stored document, what can be read counts; an unknown plan leaves the default one', () => {
  store('44', {
    byMode: {
      rage: {
        selected: 'gone',
        overrides: { coverage: { skipFuzzy: true, wordOrder: 'backwards', passMethod: 'spelling', old: 1 } },
      },
      speed: 'broken',
      recap: { selected: 7 },
      sprint: {},
    },
    studyRecordsLabelShown: 'yes',
  })
  switchStorageAccount('44')
  expect(plansOf('rage')).toMatchObject({
    selectedPlan: { id: 'coverage' },
    effectiveConfig: { skipFuzzy: true, wordOrder: 'frequency', passMethod: 'spelling' },
  })
  // The unknown id "gone" stays in the store, and the fallback to coverage happens only when the
  // plan is looked up. Within an override a bad wordOrder is dropped while its readable neighbours
  // are kept.
  expect(useSessionPlansStore.getState()).toMatchObject({
    byMode: {
      rage: { selected: 'gone', overrides: { coverage: { skipFuzzy: true, passMethod: 'spelling' } } },
      speed: { selected: null, overrides: {} },
      recap: { selected: null, overrides: {} },
    },
    studyRecordsLabelShown: false,
  })
})
