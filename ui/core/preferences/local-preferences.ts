import { z } from '@/shared/contracts/content/schema'
import {
  defaultLearningSettings,
  type LearningSettingsRecord,
  normalizeLearningSettings,
} from './learning-settings'
import { flag, isOneOf, lenientRecord, oneOf } from './lenient'
import { uiSettings } from './ui-settings'

export const SPEED_OPTIONS = [0.5, 0.75, 1, 1.25] as const
export const WORD_AUTO_PLAY_MODES = ['on_appear', 'on_reveal', 'off'] as const
export const SESSION_START_FOOTER_SHAPES = ['single', 'record', 'attempt'] as const
export const HOME_STAGE_PHASES = ['task', 'maintenance', 'completed', 'calm', 'noPlan'] as const
export const HOME_SECONDARY_ACTIONS = ['smartReview', 'assault', 'sweep', 'catchUp', 'unjudged'] as const
/** The workbenches whose side columns keep their widths. */
export const WORKBENCH_WING_IDS = ['root-quorvane', 'recap'] as const

export type PlaybackSpeed = (typeof SPEED_OPTIONS)[number]
export type WordAutoPlayMode = (typeof WORD_AUTO_PLAY_MODES)[number]
export type SessionStartFooterShape = (typeof SESSION_START_FOOTER_SHAPES)[number]
export type WorkbenchWingId = (typeof WORKBENCH_WING_IDS)[number]

const wingPercents = z.object({ left: z.number(), right: z.number() })
export type WingPercents = Readonly<z.infer<typeof wingPercents>>

const canvasColumns = lenientRecord({
  hidingAllowed: flag(false),
  rootHidden: flag(false),
  sentenceHidden: flag(false),
  wingPercents: wingPercents.nullable().catch(null),
  singlePercent: z.number().nullable().catch(null),
})
export type CanvasColumns = Readonly<z.infer<typeof canvasColumns>>

/** Columns of the word card can be hidden only by a learner who allowed it. */
export function withHidingRule(columns: CanvasColumns): CanvasColumns {
  return columns.hidingAllowed ? columns : { ...columns, rootHidden: false, sentenceHidden: false }
}

const homeStageShape = z.object({
  phase: z.enum(HOME_STAGE_PHASES),
  secondaryActions: z
    .array(z.unknown())
    .transform((actions) => actions.filter((action) => isOneOf(HOME_SECONDARY_ACTIONS, action)))
    .catch([]),
})
export type HomeStageShape = Readonly<z.infer<typeof homeStageShape>>

const sessionStartFooters = z
  .record(z.string(), z.unknown())
  .transform((stored): Readonly<Record<string, SessionStartFooterShape>> => {
    const footers: Record<string, SessionStartFooterShape> = {}
    for (const [scope, shape] of Object.entries(stored)) {
      if (isOneOf(SESSION_START_FOOTER_SHAPES, shape)) footers[scope] = shape
    }
    return footers
  })

/** Older versions stored a word that says when the example plays by itself. */
const exampleAutoPlay = z.preprocess((stored) => {
  if (stored === 'session' || stored === 'session-and-lookup') return true
  return stored === 'off' ? false : stored
}, z.boolean())

const localPreferences = lenientRecord({
  twoGradeJudgment: flag(false),
  expandWordMaterials: flag(true),
  speed: lenientRecord({ word: oneOf(SPEED_OPTIONS, 1), sentence: oneOf(SPEED_OPTIONS, 1) }),
  wordAutoPlay: oneOf(WORD_AUTO_PLAY_MODES, 'on_appear'),
  exampleAutoPlay: exampleAutoPlay.catch(false),
  keepCollapsedSidebarIcons: flag(false),
  sidebarWidth: z.number().positive().nullable().catch(null),
  /** Null until the learner has opened or closed it. */
  sidebarOpen: z.boolean().nullable().catch(null),
  canvasColumns: canvasColumns.transform(withHidingRule),
  workbenchWingPercents: lenientRecord({
    'root-quorvane': wingPercents.optional().catch(undefined),
    recap: wingPercents.optional().catch(undefined),
  }),
  /** The last home screen, for drawing its skeleton. */
  homeStageShape: homeStageShape.nullable().catch(null),
  /** The footer last used in the start dialog, by what it started. */
  sessionStartFooters: sessionStartFooters.catch({}),
  ui: uiSettings,
  learning: z
    .unknown()
    .transform((stored): LearningSettingsRecord => normalizeLearningSettings(stored))
    .catch(defaultLearningSettings),
  /** The server's copy of the settings was taken over for this account. */
  serverSettingsMigrated: flag(false),
  /** Dotted paths of the settings that were changed on this computer. */
  editedSettingPaths: z
    .array(z.unknown())
    .transform((paths) => paths.filter((path) => typeof path === 'string'))
    .catch([]),
})

export type LocalPreferences = Readonly<z.infer<typeof localPreferences>>

/** Reads a stored document of any age or shape; what cannot be read takes its default, each field by itself. */
export function normalizeLocalPreferences(stored: unknown): LocalPreferences {
  return localPreferences.parse(stored)
}

export const defaultLocalPreferences = normalizeLocalPreferences({})
