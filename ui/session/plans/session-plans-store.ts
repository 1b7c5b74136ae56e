/*
 * Keeps, for each kind of session, the selected plan and the learner's changes to plans, and saves
 * them in the storage of the signed-in account. Each action goes through one helper that merges a
 * partial choice into the mode's entry, except the one-way flag for the study records label.
 * Loading passes through readSessionPlans, so the state never takes a stored document as it is.
 */
import { create } from 'zustand'
import { type PersistStorage, persist } from 'zustand/middleware'
import { parseStoredDocument } from '@/ui/core/preferences/stored-document'
import { accountScopedStorage, registerAccountScopedStore } from '@/ui/core/storage/account-scope'
import type { SessionEntry } from '@/ui/session/kinds/session-kinds'
import {
  changedOverride,
  type ModePlanChoice,
  readSessionPlans,
  type StoredSessionPlans,
} from './plan-choices'
import type { PlanOverride } from './plan-config'
import { findSessionPlan } from './plan-table'
import type { SessionPlanConfig } from './session-plans'

const VERSION = 0

/**
 * Stands in for a mode without an entry; the entry itself is only created by the first change.
 */
const nothingChosen: ModePlanChoice = { selected: null, overrides: {} }
const defaults: StoredSessionPlans = { byMode: {}, studyRecordsLabelShown: false }

interface SessionPlansActions {
  selectPlan(mode: SessionEntry, planId: string): void
  /** `baseline` is the plan as it is without any change. */
  patchPlan(mode: SessionEntry, planId: string, patch: PlanOverride, baseline: SessionPlanConfig): void
  resetPlan(mode: SessionEntry, planId: string): void
  showStudyRecordsLabel(): void
}

/**
 * The account is looked up on each call, so reads and writes follow a switch of account. getItem
 * reports the current VERSION whatever the document says, which means persist never sees a version
 * mismatch and leaves all checking to readSessionPlans.
 */
const storage: PersistStorage<StoredSessionPlans> = {
  getItem: (name) => ({
    state: readSessionPlans(parseStoredDocument(accountScopedStorage().getItem(name))?.state),
    version: VERSION,
  }),
  setItem: (name, document) => accountScopedStorage().setItem(name, JSON.stringify(document)),
  removeItem: (name) => accountScopedStorage().removeItem(name),
}

/** How the signed-in learner likes to start each kind of session, on this computer. */
export const useSessionPlansStore = create<StoredSessionPlans & SessionPlansActions>()(
  persist(
    (set) => {
      const change = (mode: SessionEntry, next: (choice: ModePlanChoice) => Partial<ModePlanChoice>) =>
        set(({ byMode }) => {
          const choice = byMode[mode] ?? nothingChosen
          return { byMode: { ...byMode, [mode]: { ...choice, ...next(choice) } } }
        })

      return {
        ...defaults,
        selectPlan: (mode, selected) => change(mode, () => ({ selected })),
        patchPlan(mode, planId, patch, baseline) {
          // Ids are unique only within a mode, so the plan is looked up by both; an unknown one
          // leaves the state untouched.
          if (!findSessionPlan(mode, planId)) return
          change(mode, ({ overrides }) => ({
            overrides: {
              ...overrides,
              [planId]: changedOverride(overrides[planId] ?? {}, patch, baseline),
            },
          }))
        },
        // Takes the plan's key out of the overrides and keeps the rest; the selected plan doesn't
        // change.
        resetPlan: (mode, planId) =>
          change(mode, ({ overrides: { [planId]: _, ...overrides } }) => ({ overrides })),
        showStudyRecordsLabel: () => set({ studyRecordsLabelShown: true }),
      }
    },
    {
      name: 'session-plans',
      version: VERSION,
      storage,
      partialize: ({ byMode, studyRecordsLabelShown }) => ({ byMode, studyRecordsLabelShown }),
    },
  ),
)

// Lets an account switch bring the store back to these defaults, so that one account's choices
// don't show up under another.
registerAccountScopedStore(useSessionPlansStore, defaults)
