import { catalogChords } from '@/shared/contracts/keys/catalog'
import type { Judgment } from '@/shared/contracts/learning/enumerations'

/** The keys that judge all ticked words, in the order of their buttons. */
export const LIST_JUDGMENT_KEYS: readonly { readonly key: string; readonly judgment: Judgment }[] = [
  { key: '1', judgment: 'recognized' },
  { key: '2', judgment: 'fuzzy' },
  { key: '3', judgment: 'unknown' },
]

export const listJudgmentChord = (key: string) =>
  catalogChords('list.judge').find((chord) => chord.key === key)
