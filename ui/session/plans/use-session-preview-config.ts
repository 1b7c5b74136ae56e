/*
 * Turns the learner's stored settings into the spelling and word order choices of one kind of
 * session, and sends changes back as patches of the learning settings. Reading falls back to
 * defaults while the settings are missing, but writing waits until they have been read. Two tables
 * translate between stored form names and those shown to the learner.
 */
import {
  defaultWordOrders,
  type PracticeWordOrder,
  type SpellingErrorMode,
  type SpellingForm,
} from '@/shared/contracts/learning/enumerations'
import {
  defaultSpellingSettings,
  type LetterHintMode,
  type SpellingContext,
} from '@/shared/contracts/learning/spelling-settings'
import type { UserSettingsPatch } from '@/ui/core/preferences/settings-patch'
import { useUpdateUserSettings, useUserSettings } from '@/ui/core/settings/user-settings'
import type { SessionEntry } from '@/ui/session/kinds/session-kinds'

/** Whose spelling settings a kind of session uses; the others are never spelt. */
const CONTEXT_BY_MODE: Readonly<Partial<Record<SessionEntry, SpellingContext>>> = {
  'planned-study': 'planned_study',
  fsrs: 'fsrs',
  rage: 'rage',
  speed: 'speed',
  vocabulary: 'vocabulary',
}

export const spellingContextOfMode = (mode: SessionEntry): SpellingContext | null =>
  CONTEXT_BY_MODE[mode] ?? null

/** The forms that a learner can choose. */
const STORED_FORMS = {
  trace: 'tracing',
  dictation: 'dictation',
  definition: 'meaning_recall',
} as const satisfies Record<string, SpellingForm>
export type ShownSpellingForm = keyof typeof STORED_FORMS

/**
 * The reverse of STORED_FORMS, kept in step by hand. A stored form without an entry here gives
 * undefined, which the hook turns into null.
 */
const SHOWN_FORMS: Readonly<Partial<Record<SpellingForm, ShownSpellingForm>>> = {
  tracing: 'trace',
  dictation: 'dictation',
  meaning_recall: 'definition',
}

type LearningPatch = NonNullable<UserSettingsPatch['learning']>

/** How words are spelt and ordered in one kind of session, as the learner's settings say, and the way to change it. */
export function useSessionPreviewConfig(mode: SessionEntry) {
  const settings = useUserSettings()
  const update = useUpdateUserSettings()
  const ready = settings.isSuccess
  const learning = settings.data?.learning
  const spelling = learning?.spelling ?? defaultSpellingSettings()
  const contextName = spellingContextOfMode(mode)
  const context = contextName && spelling.contexts[contextName]
  // Rage and speed keep a word order in the learning settings. For other modes this is null, which
  // makes wordOrder null and setWordOrder do nothing.
  const orderedMode = mode === 'rage' || mode === 'speed' ? mode : null

  // A change made before the settings are read is dropped, not queued.
  const change = (patch: LearningPatch) => {
    if (ready) update.mutate({ learning: patch })
  }
  // Names just this mode's context and the fields that change. Modes without a context send
  // nothing.
  const changeContext = (patch: { readonly enabled_override?: boolean; readonly form?: SpellingForm }) => {
    if (contextName) change({ spelling: { contexts: { [contextName]: patch } } })
  }

  // For passMethod the context's own override wins over the general switch: an override of false
  // with spelling.enabled true gives 'judgment', because ?? passes over null and undefined but not
  // false.
  return {
    ready,
    loading: settings.isLoading,
    isError: settings.isError,
    refetch: settings.refetch,
    passMethod: context && (context.enabled_override ?? spelling.enabled) ? 'spelling' : 'judgment',
    /** Null for a form that can't be chosen here. */
    form: context ? (SHOWN_FORMS[context.form] ?? null) : 'dictation',
    errorMode: spelling.error_mode,
    letterHintMode: spelling.letter_hint_mode,
    wordOrder: orderedMode && (learning?.[orderedMode].word_order ?? defaultWordOrders[orderedMode]),
    // Writes an explicit true or false, so from then on the general switch no longer decides for
    // this mode.
    setPassMethod: (method: 'judgment' | 'spelling') =>
      changeContext({ enabled_override: method === 'spelling' }),
    setForm: (form: ShownSpellingForm) => changeContext({ form: STORED_FORMS[form] }),
    setErrorMode: (error_mode: SpellingErrorMode) => change({ spelling: { error_mode } }),
    setLetterHintMode: (letter_hint_mode: LetterHintMode) => change({ spelling: { letter_hint_mode } }),
    setWordOrder(word_order: PracticeWordOrder) {
      if (orderedMode) change({ [orderedMode]: { word_order } })
    },
  } as const
}

export type SessionPreviewConfig = ReturnType<typeof useSessionPreviewConfig>
