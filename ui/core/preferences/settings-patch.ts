import { isRecord } from '@/shared/contracts/values/record'
import { DAILY_LIMIT_KEYS, type LearningSettingsRecord, normalizeLearningSettings } from './learning-settings'
import { normalizeUiSettings, type UiSettingsRecord } from './ui-settings'
import { type DeepPartial, deepMerge } from './values'

export interface UserSettingsRecords {
  readonly ui: UiSettingsRecord
  readonly learning: LearningSettingsRecord
}

/** What the learner changes: any part of the settings. */
export type UserSettingsPatch = DeepPartial<UserSettingsRecords>

/** A patch from outside, whose values nobody has checked yet. */
export interface UncheckedSettingsPatch {
  readonly ui?: object
  readonly learning?: object
}

/**
 * The parts of a patch that are records at all. Words and their phonetics share one accent: whichever of the two
 * is given sets both.
 */
export function shapeSettingsPatch(patch: UncheckedSettingsPatch): UncheckedSettingsPatch {
  const ui = isRecord(patch.ui) ? patch.ui : undefined
  if (!isRecord(patch.learning)) return { ui }
  const { auto_play_audio: _, ...learning } = patch.learning
  const accent = 'word_accent' in learning ? learning.word_accent : learning.pronunciation
  const accents = accent === undefined ? {} : { pronunciation: accent, word_accent: accent }
  return { ui, learning: { ...accents, ...learning } }
}

/** The settings with a shaped patch laid over them; a value that is not allowed becomes the default. */
export function mergeSettingsPatch(
  current: UserSettingsRecords,
  patch: UncheckedSettingsPatch,
): UserSettingsRecords {
  return {
    ui: patch.ui ? normalizeUiSettings(deepMerge(current.ui, patch.ui)) : current.ui,
    learning: patch.learning ? mergeLearning(current.learning, patch.learning) : current.learning,
  }
}

function mergeLearning(current: LearningSettingsRecord, patch: object): LearningSettingsRecord {
  const merged = deepMerge(current, patch)
  const settings = { ...normalizeLearningSettings(merged) }
  // A limit that the server has taken over must not come back as a default of this computer.
  for (const key of DAILY_LIMIT_KEYS) if (!(key in merged)) delete settings[key]
  return settings
}

/** The dotted path of every single value that a patch sets, such as "learning.rage.word_order". */
export function settingsPatchPaths(patch: UncheckedSettingsPatch): string[] {
  return leafPaths(patch, '')
}

function leafPaths(record: object, prefix: string): string[] {
  return Object.entries(record).flatMap(([key, value]) => {
    if (value === undefined) return []
    return isRecord(value) ? leafPaths(value, `${prefix}${key}.`) : [prefix + key]
  })
}

/** The patch without what the learner has set on this computer; records left empty go, too. */
export function withoutEditedPaths(
  patch: UncheckedSettingsPatch,
  editedPaths: readonly string[],
): UncheckedSettingsPatch {
  return withoutPaths(patch, '', editedPaths)
}

function withoutPaths(record: object, prefix: string, editedPaths: readonly string[]): object {
  const kept = Object.entries(record).flatMap(([key, value]): [string, unknown][] => {
    const path = prefix + key
    if (isRecord(value)) {
      const rest = withoutPaths(value, `${path}.`, editedPaths)
      return Object.keys(rest).length > 0 ? [[key, rest]] : []
    }
    const edited = editedPaths.some((known) => known === path || known.startsWith(`${path}.`))
    return edited ? [] : [[key, value]]
  })
  return Object.fromEntries(kept)
}
