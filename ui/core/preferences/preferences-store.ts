/*
 * Keeps the signed-in learner's preferences in one zustand store that is persisted as a single
 * document. Changes to settings and the server's copy both go through the patch functions: a patch
 * is shaped, laid over the current records and set. A local change also records its paths in
 * editedSettingPaths, and adopting the server's copy leaves those paths out, so a local value wins
 * whichever comes later. The functions below the store give access to the same state without a
 * React hook.
 */
import { create } from 'zustand'
import { persist } from 'zustand/middleware'
import { registerAccountScopedStore } from '@/ui/core/storage/account-scope'
import { DAILY_LIMIT_KEYS } from './learning-settings'
import {
  type CanvasColumns,
  defaultLocalPreferences,
  type HomeStageShape,
  type LocalPreferences,
  type PlaybackSpeed,
  type SessionStartFooterShape,
  type WingPercents,
  type WordAutoPlayMode,
  type WorkbenchWingId,
  withHidingRule,
} from './local-preferences'
import { preferencesStorage } from './preferences-storage'
import {
  mergeSettingsPatch,
  settingsPatchPaths,
  shapeSettingsPatch,
  type UncheckedSettingsPatch,
  type UserSettingsPatch,
  type UserSettingsRecords,
  withoutEditedPaths,
} from './settings-patch'

interface LocalPreferencesActions {
  setTwoGradeJudgment(value: boolean): void
  setExpandWordMaterials(value: boolean): void
  setWordAutoPlay(value: WordAutoPlayMode): void
  setExampleAutoPlay(value: boolean): void
  setKeepCollapsedSidebarIcons(value: boolean): void
  setSidebarWidth(value: number | null): void
  setSidebarOpen(value: boolean | null): void
  setSpeed(kind: 'word' | 'sentence', value: PlaybackSpeed): void
  setCanvasColumns(patch: Partial<CanvasColumns>): void
  setWorkbenchWingPercents(id: WorkbenchWingId, percents: WingPercents): void
  setSessionStartFooter(scope: string, shape: SessionStartFooterShape): void
  setHomeStageShape(shape: HomeStageShape): void
  /** The learner changed settings on this computer; from now on the server's copy of these is out of date. */
  applyUserSettingsPatch(patch: UserSettingsPatch): void
  /** Takes over the server's copy of the settings, but for what was changed on this computer. */
  adoptServerSettings(settings: UncheckedSettingsPatch): void
}

type LocalPreferencesState = LocalPreferences & LocalPreferencesActions

/** What is kept on this computer for the signed-in learner. Every change is written at once. */
export const useLocalPreferencesStore = create<LocalPreferencesState>()(
  persist(
    (set, get) => ({
      ...defaultLocalPreferences,
      setTwoGradeJudgment: (twoGradeJudgment) => set({ twoGradeJudgment }),
      setExpandWordMaterials: (expandWordMaterials) => set({ expandWordMaterials }),
      setWordAutoPlay: (wordAutoPlay) => set({ wordAutoPlay }),
      setExampleAutoPlay: (exampleAutoPlay) => set({ exampleAutoPlay }),
      setKeepCollapsedSidebarIcons: (keepCollapsedSidebarIcons) => set({ keepCollapsedSidebarIcons }),
      setSidebarWidth: (sidebarWidth) => set({ sidebarWidth }),
      setSidebarOpen: (sidebarOpen) => set({ sidebarOpen }),
      // Setting state merges the top level only, so the speed of the other kind has to be copied
      // over or it would be lost.
      setSpeed: (kind, value) => set({ speed: { ...get().speed, [kind]: value } }),
      // The hiding rule runs on the merged columns and not on the patch, because a patch may carry
      // just some of the fields that the rule compares.
      setCanvasColumns: (patch) =>
        set({ canvasColumns: withHidingRule({ ...get().canvasColumns, ...patch }) }),
      setWorkbenchWingPercents: (id, percents) =>
        set({ workbenchWingPercents: { ...get().workbenchWingPercents, [id]: percents } }),

      setSessionStartFooter(scope, shape) {
        const footers = get().sessionStartFooters
        // An unchanged shape sets nothing, which spares a write to storage and a notice to the
        // subscribers.
        if (footers[scope] !== shape) set({ sessionStartFooters: { ...footers, [scope]: shape } })
      },

      setHomeStageShape(shape) {
        const shown = get().homeStageShape
        // Without an earlier shape the phase comparison fails first, so the list of a missing
        // shape is never read. The order of the actions counts: sweep, assault and assault, sweep
        // are different shapes.
        const unchanged =
          shown?.phase === shape.phase &&
          shown.secondaryActions.join(' ') === shape.secondaryActions.join(' ')
        if (!unchanged) set({ homeStageShape: shape })
      },

      applyUserSettingsPatch(patch) {
        // Merging and recording must use the same shaped patch. A lone word_accent of uk sets both
        // accents, and so both learning.word_accent and learning.pronunciation are recorded as
        // edited.
        const shaped = shapeSettingsPatch(patch)
        set({
          ...mergeSettingsPatch(get(), shaped),
          editedSettingPaths: [...new Set([...get().editedSettingPaths, ...settingsPatchPaths(shaped)])],
        })
      },

      adoptServerSettings(settings) {
        // Shaping comes before the filter, so that a single accent from the server is spread to
        // both fields and each is then checked against the edited paths. The adopted paths are not
        // recorded as edited.
        const unedited = withoutEditedPaths(shapeSettingsPatch(settings), get().editedSettingPaths)
        set({ ...mergeSettingsPatch(get(), unedited), serverSettingsMigrated: true })
      },
    }),
    {
      name: 'local-preferences',
      storage: preferencesStorage(),
      // The operations vanish when the document is written as JSON.
      partialize: (state): LocalPreferences => state,
    },
  ),
)

// An account that has no document starts from these defaults and not from the values of the
// account before it.
registerAccountScopedStore(useLocalPreferencesStore, defaultLocalPreferences)

export function applyUserSettingsPatch(patch: UserSettingsPatch): void {
  useLocalPreferencesStore.getState().applyUserSettingsPatch(patch)
}

/**
 * The two records are the store's own objects and not copies, so callers must not change them in
 * place.
 */
export function settingsSnapshot(): UserSettingsRecords {
  const { ui, learning } = useLocalPreferencesStore.getState()
  return { ui, learning }
}

export interface LocalDailyLimits {
  readonly newWords: number | null
  readonly dailyReview: number | null
}

/** The limits that are still kept here; the server takes them over once. */
export function localDailyLimits(): LocalDailyLimits {
  // Null says that the limit is no longer in the learning record, which is different from a limit
  // at its default.
  const { learning } = useLocalPreferencesStore.getState()
  return {
    newWords: learning.new_words_daily_limit ?? null,
    dailyReview: learning.fsrs_daily_review_limit ?? null,
  }
}

export function dropLocalDailyLimits(): void {
  const { learning } = useLocalPreferencesStore.getState()
  // With the limits already gone the state is left alone, and nothing is written.
  if (!DAILY_LIMIT_KEYS.some((key) => key in learning)) return
  // The keys are deleted from a copy, since snapshots and subscribers may still hold the current
  // record. A later settings patch does not bring them back, because merging removes limits that
  // were absent before.
  const kept = { ...learning }
  for (const key of DAILY_LIMIT_KEYS) delete kept[key]
  useLocalPreferencesStore.setState({ learning: kept })
}
