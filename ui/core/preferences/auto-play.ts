import type { SpellingForm } from '@/shared/contracts/learning/enumerations'
import type { LocalPreferences } from './local-preferences'

export interface AutoPlayMoment {
  readonly moment: 'appear' | 'reveal'
  readonly detailsAlreadyOpen: boolean
}

export interface AutoPlay {
  readonly word: boolean
  readonly example: boolean
}

/** What plays by itself where a word is shown; `scene` names the place. */
export function resolveAutoPlay(
  scene: string,
  { wordAutoPlay, exampleAutoPlay }: Pick<LocalPreferences, 'wordAutoPlay' | 'exampleAutoPlay'>,
  { moment, detailsAlreadyOpen }: AutoPlayMoment = { moment: 'appear', detailsAlreadyOpen: true },
): AutoPlay {
  const plays = {
    on_appear: moment === 'appear',
    on_reveal: moment === 'reveal' || detailsAlreadyOpen,
    off: false,
  }
  // A dictated word that is not heard cannot be written.
  return { word: scene === 'spelling-dictation' || plays[wordAutoPlay], example: exampleAutoPlay }
}

/** The scene of a typed word; forms that play nothing have none. */
export function spellingFormScene(form: SpellingForm): string | null {
  const scenes: Partial<Record<SpellingForm, string>> = {
    dictation: 'spelling-dictation',
    tracing: 'spelling-tracing',
    meaning_recall: 'spelling-meaning-recall',
  }
  return scenes[form] ?? null
}
