/*
 * Creates one run and one store of failures for the life of the page, and ends both with it. The
 * run is made only once, so it asks a getter for the page, the entry source and the stage each
 * time it needs them. Stages register through stageRef, and inputRef follows whichever is
 * registered.
 */
import { type RefObject, useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react'
import type { SessionEntrySource } from '@/shared/contracts/learning/enumerations'
import { onBeforeLeaving } from '@/ui/core/desktop/settlement'
import type { SessionEntry } from '@/ui/session/kinds/session-kinds'
import { useLatest } from '@/ui/session/screen/use-latest'
import type { SpellingStageHandle } from '@/ui/session/spelling-stage/SpellingStage'
import { settleBeforeQuit } from '@/ui/session/wrapup/use-session-leave-guard'
import { createSaveFailures } from './save-failures'
import { createSpellingRun } from './spelling-run'
import type { SpellingSessionModel } from './spelling-session-model'

/** The run of the page's words, and the field in which they are typed. */
export function useSpellingRun(
  page: SpellingSessionModel,
  entry: SessionEntry,
  sessionEntrySource: SessionEntrySource | undefined,
) {
  const stage = useRef<SpellingStageHandle>(null)
  const now = useLatest({ page, sessionEntrySource })
  const [failures] = useState(() => createSaveFailures(entry))
  const [run] = useState(() => createSpellingRun(() => ({ ...now(), stage: stage.current }), failures))
  // A passive cleanup, which React runs after the layout cleanup below: leave() is called before
  // the failures are cleared.
  useEffect(() => () => failures.clear(), [failures])
  // Later the word in front would be gone.
  useLayoutEffect(() => () => void run.leave(), [run])
  useEffect(() => onBeforeLeaving(() => settleBeforeQuit(run.leave)), [run])

  // The word before goes only once it has faded out.
  const stageRef = useCallback((handle: SpellingStageHandle | null) => {
    // The next stage may register while the last one is still fading. The old cleanup then finds
    // another handle here and leaves it alone; without that check it would set the live stage to
    // null.
    stage.current = handle
    return () => {
      if (stage.current === handle) stage.current = null
    }
  }, [])
  const [inputRef] = useState<RefObject<HTMLElement | null>>(() => ({
    get current() {
      return stage.current?.input ?? null
    },
  }))
  return { run, stageRef, inputRef }
}
