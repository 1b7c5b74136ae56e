import type { Accent } from '@/shared/contracts/content/voices'
import { useLocalPreferencesStore } from '@/ui/core/preferences/preferences-store'

/** In which accent the learner hears words, at the moment of the call. */
export function currentWordAccent(): Accent {
  return useLocalPreferencesStore.getState().learning.word_accent
}

export function useWordAccent(): Accent {
  return useLocalPreferencesStore((state) => state.learning.word_accent)
}
