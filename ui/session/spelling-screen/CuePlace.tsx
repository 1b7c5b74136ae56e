/*
 * Fills the place of the word while its sound loads, and lets the learner start the sound by
 * button or key. Once the sound is late, the text changes, the key is shown, and a way to another
 * form appears.
 */
import { useMemo, useRef } from 'react'
import { shortcutHint } from '@/shared/contracts/keys/catalog'
import { bindingFromCatalog } from '@/ui/core/keys/key-binding'
import { useKeyBindings } from '@/ui/core/keys/use-key-bindings'
import { Button } from '@/ui/kit/buttons/Button'
import { useFocusWhenFree } from '@/ui/kit/buttons/use-focus-when-free'
import { KbdLegend } from '@/ui/kit/shortcuts/KbdLegend'
import { useLatest } from '@/ui/session/screen/use-latest'
import { SpellingCuePlaceholder } from '@/ui/session/spelling-stage/SpellingCuePlaceholder'

interface CuePlaceProps {
  readonly isOffline: boolean
  /** The sound is there and still nothing was heard. */
  readonly isLate: boolean
  readonly onPlay: () => void
  /**
   * SpellingCanvas always switches to the trace form here.
   */
  readonly onChangeForm: () => void
}

/** Stands in place of a dictated word until it sounds. */
export function CuePlace({ isOffline, isLate, onPlay, onChangeForm }: CuePlaceProps) {
  const playNow = useLatest(onPlay)
  // The first call fetches the current handler and the second runs it, so bindings memoized on
  // playNow still reach a newer onPlay.
  const bindings = useMemo(() => [bindingFromCatalog('speak', () => playNow()())], [playNow])
  useKeyBindings({ enabled: !isOffline, bindings })
  const playRef = useRef<HTMLButtonElement>(null)
  // Focus is wanted only once the sound is late; before that the panel may vanish at any moment.
  useFocusWhenFree(playRef, isLate)
  // The delay keeps the panel transparent for half a second after it mounts, so a quick sound
  // replaces it unseen.
  return (
    <SpellingCuePlaceholder
      cue={
        // Most words sound before anybody could read this.
        <div
          aria-busy="true"
          className="flex flex-col items-center gap-4 transition-opacity delay-500 starting:opacity-0"
        >
          <div className="flex items-center gap-2 text-body text-muted-foreground">
            <span>{isLate ? '发音还没开始' : '正在加载发音…'}</span>
            {isLate && <KbdLegend items={[{ ...shortcutHint('speak'), label: '播放' }]} />}
          </div>
          <div className="flex gap-2">
            <Button ref={playRef} variant="outline" onClick={onPlay}>
              播放发音
            </Button>
            {isLate && (
              <Button variant="ghost" onClick={onChangeForm}>
                切换形态
              </Button>
            )}
          </div>
        </div>
      }
    />
  )
}
