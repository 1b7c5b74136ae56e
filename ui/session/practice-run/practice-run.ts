import type { Side } from '@/shared/contracts/learning/enumerations'
import type { PracticeMode } from '@/ui/session/kinds/session-kinds'
import { practiceSessionId } from './practice-identity'
import { beginWalk, type PracticeWalk } from './practice-walk'
import { createWalkStore } from './walk-store'

export type PracticeRun = ReturnType<typeof createPracticeRun>

/** The practice sessions of one screen, one after the other. */
export function createPracticeRun(mode: PracticeMode, side: Side, openIntent: PracticeWalk['openIntent']) {
  const begin = (intent: PracticeWalk['openIntent']) =>
    beginWalk({
      sessionId: practiceSessionId(mode, side),
      openIntent: intent,
    })
  const walks = createWalkStore<PracticeWalk>(begin(openIntent))

  return {
    mode,
    side,
    ...walks,
    firstSessionId: walks.walk().sessionId,
    /** Nothing of the last session goes over into the next. */
    restart(): void {
      walks.store.setState(begin('restart'), true)
    },
  }
}
