/*
 * Turns what can be done at the moment into an ordered list of key bindings. Each state flag
 * decides whether a catalog entry is added, and in which variant, and the entry is paired with a
 * callback from the given actions. Nothing is kept between calls, so the caller asks again when
 * the state changes.
 */
import { bindingFromCatalog, type KeyBinding } from '@/ui/core/keys/key-binding'
import type { JudgmentGradeSet } from '@/ui/session/canvas/judgment-grades'
import type { ShelfControlState } from '@/ui/session/canvas/shelf-states'
import type { SessionCenter, SessionInterrupt } from './session-center'
import type { FocusedWing } from './wing-focus'
import type { WordActions } from './word-actions'

/** What can be done by key at this moment. */
export interface OfferedKeys {
  readonly kind: SessionCenter['kind']
  readonly gradeSet: JudgmentGradeSet
  readonly judge: ShelfControlState
  readonly canRejudge: boolean
  readonly isRejudging: boolean
  readonly next: ShelfControlState
  readonly canPressEarly: boolean
  readonly isLastWord: boolean
  readonly prev: ShelfControlState
  readonly interrupt: SessionInterrupt['kind'] | undefined
  readonly detailsRevealed: boolean
}

export interface KeyActions extends Omit<WordActions, 'judge'> {
  readonly pressEarly: () => void
  readonly nudge: () => void
  readonly focusWing: (wing: FocusedWing) => void
  readonly scroll: (key: string) => void
  readonly stepSection: (key: string) => void
}

/**
 * `undefined` asks for no variant. Two grades while judging anew, for example, give `rejudgeTwo`.
 */
const judgeVariants = {
  three: { first: undefined, again: 'rejudge' },
  two: { first: 'two', again: 'rejudgeTwo' },
} as const
/**
 * Indexed by the kind of the center, so a new kind needs an entry here before this compiles.
 */
const nextVariants = { judgment: undefined, seen: 'seen', browse: 'paging', spelling: undefined } as const

/** The keys of a session in the order in which the learner reads of them. The first that fits a press takes it. */
export function sessionKeyBindings(
  offered: OfferedKeys,
  run: KeyActions,
  columnBindings: readonly KeyBinding[],
): readonly KeyBinding[] {
  const { kind, gradeSet, isRejudging, isLastWord, interrupt } = offered
  // Holds one binding or none, and is spread into the list at just one of two places: before the
  // next key for a browsed word, after it for the other kinds.
  const back = offered.prev === 'ready' ? [bindingFromCatalog('session.prev', run.prev)] : []
  const pagesBack = kind === 'browse'
  const bindings: KeyBinding[] = []

  if (offered.judge === 'ready') {
    const variant = judgeVariants[gradeSet][isRejudging ? 'again' : 'first']
    bindings.push(bindingFromCatalog('session.judge', run.judgeByKey, variant))
  }
  // While a word is being judged anew the grade keys are out, so the key that starts this is left
  // away.
  if (offered.canRejudge && !isRejudging) bindings.push(bindingFromCatalog('session.rejudge', run.rejudge))
  if (pagesBack) bindings.push(...back)
  if (offered.next === 'ready' && !isLastWord) {
    bindings.push(bindingFromCatalog('session.next', run.next, nextVariants[kind]))
  }
  // On the last word the two keys of going on part: `session.finish` runs `next`, while
  // `session.finishNudge` only runs `nudge`. The test has Enter for the first and ArrowRight for
  // the second.
  if (offered.next === 'ready' && isLastWord) {
    bindings.push(
      bindingFromCatalog('session.finish', run.next),
      bindingFromCatalog('session.finishNudge', run.nudge),
    )
  }
  // Does not depend on `next` being ready: the test has it `disabled` here, and only Enter is
  // bound.
  if (offered.canPressEarly) bindings.push(bindingFromCatalog('session.next', run.pressEarly, 'buffered'))
  if (!pagesBack) bindings.push(...back)
  if (interrupt) {
    const variant = interrupt === 'stop' ? interrupt : undefined
    bindings.push(bindingFromCatalog('session.exit', run.interrupt, variant))
  }
  // The column keys stand before the scroll keys, so they win a press that would fit both.
  if (offered.detailsRevealed) {
    bindings.push(
      bindingFromCatalog('session.focusLeft', () => run.focusWing('left')),
      bindingFromCatalog('session.focusCenter', () => run.focusWing('center')),
      bindingFromCatalog('session.focusRight', () => run.focusWing('right')),
      ...columnBindings,
      bindingFromCatalog('session.scroll', run.scroll),
      bindingFromCatalog('session.scrollPage', run.scroll),
      bindingFromCatalog('session.scrollEdge', run.scroll),
      bindingFromCatalog('session.section', run.stepSection),
    )
  }
  return bindings
}
