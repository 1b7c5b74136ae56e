import type { Preference } from './preference'

/** Words judged as not known go to the notebook by themselves. */
export function useAutoAddVocabulary(_enabled = true): Preference<boolean> {
  throw new Error('NOT BUILT')
}

/** Smart review leaves out words that other modes have judged today. Null before any choice. */
export function useSkipOtherModesToday(): Preference<boolean | null> {
  throw new Error('NOT BUILT')
}
