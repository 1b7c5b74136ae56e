/*
 * Works out which keys do what on the stage, from the phase of the word and a few flags. The
 * result is an ordered list of bindings built from the shared key catalog, and each one looks up
 * its action through actionsNow at the moment it fires. It holds no state: the caller builds a new
 * list when one of the flags changes.
 */
import type { KeyAction, KeyVariant } from '@/shared/contracts/keys/catalog'
import { bindingFromCatalog, type KeyBinding } from '@/ui/core/keys/key-binding'
import type { ErrorModeCode } from '@/ui/session/spelling/spelling-options'
import type { SpellingWordState } from '@/ui/session/spelling/spelling-word'

/** What keys can do on the stage. */
export interface StageActions {
  readonly speak: () => void
  readonly backspace: () => void
  readonly skip: () => void
  readonly prev: () => void
  /** Takes the digit of the grade. */
  readonly judge: (key: string) => void
  readonly hintToChoose: () => void
  readonly advance: () => void
  readonly startRejudging: () => void
  readonly exit: () => void
  readonly focusWing: (wing: 'left' | 'center' | 'right') => void
  readonly scroll: (key: string) => void
  readonly stepSection: (key: string) => void
}

/**
 * Everything the list depends on. The letters typed so far are left out on purpose of stability: a
 * field that changed with each letter would rebuild the list each time.
 */
interface StageKeys {
  readonly phase: SpellingWordState['phase']
  readonly errorMode: ErrorModeCode
  readonly isOffline: boolean
  readonly hasTwoGrades: boolean
  /** The word has sounded, or the learner sees it anyway. */
  readonly canReplay: boolean
  readonly canGoPrev: boolean
  readonly canExit: boolean
  readonly isLastWord: boolean
  /**
   * "possible" offers the key that starts a new judgment, "running" offers the grade keys instead,
   * and "impossible" offers neither.
   */
  readonly rejudging: 'impossible' | 'possible' | 'running'
  readonly columnBindings: readonly KeyBinding[]
}

type Run = (actions: StageActions, key: string) => void

/**
 * For a key that should count as taken during typing although there is nothing to do.
 */
const nothing = () => {}

/**
 * In the order in which they are tried: in one phase a key may stand in several. The actions are asked for at the key
 * press, so that the bindings stay the same while letters come in.
 */
export function stageBindings(keys: StageKeys, actionsNow: () => StageActions): readonly KeyBinding[] {
  // Letters are handled apart from the bindings, so the word can still be typed offline.
  if (keys.isOffline) return []
  // Gives a list of one or none, so that the lists below can spread it in and keep their order
  // whatever the conditions say.
  const bind = (when: boolean, action: KeyAction, run: Run, variant?: KeyVariant): readonly KeyBinding[] =>
    when ? [bindingFromCatalog(action, (key) => run(actionsNow(), key), variant)] : []

  const { rejudging, hasTwoGrades: isTwo } = keys
  const speak = bind(true, 'speak', (on) => on.speak(), keys.canReplay ? 'replay' : undefined)
  // Stands last in each phase, so any other binding on the same key wins. In judging, the left
  // arrow gives the hint to choose a grade and does not go back.
  const prev = bind(keys.canGoPrev, 'session.prev', (on) => on.prev())

  switch (keys.phase) {
    case 'typing':
      return [
        ...speak,
        ...bind(keys.errorMode !== 'nobksp', 'spelling.backspace', (on) => on.backspace()),
        ...bind(true, 'spelling.skip', (on) => on.skip()),
        ...bind(true, 'spelling.typingHold', nothing),
        ...prev,
      ]
    // There is no way on from here: until a grade is chosen, the keys that would advance can at
    // most bring up the hint.
    case 'judging':
      return [
        ...bind(true, 'session.judge', (on, key) => on.judge(key), isTwo ? 'chooseTwo' : 'choose'),
        ...speak,
        ...bind(true, 'spelling.chooseFirst', (on) => on.hintToChoose()),
        ...prev,
      ]
    case 'revealed': {
      // While a new judgment runs, the grade keys take the place of the way on, so the word cannot
      // be sent half decided. Finish and next differ in their catalog entry alone; both call
      // advance.
      const isRejudging = rejudging === 'running'
      return [
        ...bind(!isRejudging, keys.isLastWord ? 'session.finish' : 'session.next', (on) => on.advance()),
        ...speak,
        ...bind(isRejudging, 'session.judge', (on, key) => on.judge(key), isTwo ? 'rejudgeTwo' : 'rejudge'),
        ...bind(rejudging === 'possible', 'session.rejudge', (on) => on.startRejudging()),
        ...bind(keys.canExit, 'session.exit', (on) => on.exit()),
        ...bind(true, 'session.focusLeft', (on) => on.focusWing('left')),
        ...bind(true, 'session.focusCenter', (on) => on.focusWing('center')),
        ...bind(true, 'session.focusRight', (on) => on.focusWing('right')),
        ...keys.columnBindings,
        ...bind(true, 'session.scroll', (on, key) => on.scroll(key)),
        ...bind(true, 'session.scrollPage', (on, key) => on.scroll(key)),
        ...bind(true, 'session.scrollEdge', (on, key) => on.scroll(key)),
        ...bind(true, 'session.section', (on, key) => on.stepSection(key)),
        ...prev,
      ]
    }
  }
}
