import { z } from '@/shared/contracts/content/schema'
import { PASS_METHODS, PRACTICE_WORD_ORDERS } from '@/shared/contracts/learning/enumerations'
import { isRecord } from '@/shared/contracts/values/record'
import { flag, lenientRecord } from '@/ui/core/preferences/lenient'
import { SESSION_ENTRIES, type SessionEntry } from '@/ui/session/kinds/session-kinds'
import type { PlanOverride } from './plan-config'
import type { SessionPlanConfig } from './session-plans'

/** What the learner has chosen for one kind of session. */
export interface ModePlanChoice {
  /** Null when no plan was ever chosen. */
  readonly selected: string | null
  readonly overrides: Readonly<Record<string, PlanOverride>>
}

export interface StoredSessionPlans {
  readonly byMode: Readonly<Partial<Record<SessionEntry, ModePlanChoice>>>
  /** The label beside the study records in the start dialog has been shown once. */
  readonly studyRecordsLabelShown: boolean
}

const planOverride = z
  .object({
    skipMarked: z.boolean(),
    skipAnalysisMarked: z.boolean(),
    skipMnemonicMarked: z.boolean(),
    skipJudged: z.boolean(),
    skipKnown: z.boolean(),
    skipFuzzy: z.boolean(),
    skipUnknown: z.boolean(),
    wordOrder: z.enum(PRACTICE_WORD_ORDERS).nullable(),
    passMethod: z.enum(PASS_METHODS),
    autoAddVocabulary: z.boolean().nullable(),
  } satisfies Record<keyof SessionPlanConfig, z.ZodType>)
  .partial()

/** A field that can't be read counts as not adjusted; the others stay. */
function readOverride(stored: unknown): PlanOverride {
  const fields = isRecord(stored) ? Object.entries(stored) : []
  const readable = fields.filter(([name, value]) => planOverride.safeParse({ [name]: value }).success)
  return planOverride.parse(Object.fromEntries(readable))
}

const modeChoice = lenientRecord({
  selected: z.string().nullable().catch(null),
  overrides: z.record(z.string(), z.unknown().transform(readOverride)).catch({}),
})

const sessionPlans = lenientRecord({
  byMode: z
    .unknown()
    .transform((stored): StoredSessionPlans['byMode'] =>
      Object.fromEntries(
        SESSION_ENTRIES.flatMap((mode) =>
          isRecord(stored) && mode in stored ? [[mode, modeChoice.parse(stored[mode])]] : [],
        ),
      ),
    ),
  studyRecordsLabelShown: flag(false),
})

/** Reads a stored document of any age or shape. */
export function readSessionPlans(stored: unknown): StoredSessionPlans {
  return sessionPlans.parse(stored)
}

/** The override after a change. A field set back to the plan's own value follows the plan again. */
export function changedOverride(
  override: PlanOverride,
  patch: PlanOverride,
  baseline: SessionPlanConfig,
): PlanOverride {
  const changed = { ...override, ...patch }
  for (const field of planOverride.keyof().options)
    if (changed[field] === baseline[field]) delete changed[field]
  return changed
}
