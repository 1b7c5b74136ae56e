import { useEffect } from 'react'
import { setSoundCuesEnabled } from '@/ui/word/cues/sound-cues'

/** Signals sound only for a signed-in learner. */
export function useSoundCues(isReady: boolean, enabled: boolean): void {
  useEffect(() => setSoundCuesEnabled(isReady && enabled), [isReady, enabled])
}
