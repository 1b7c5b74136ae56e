/*
 * Holds together all that one word needs on the stage: the typing controller, the way to the next
 * word, the keys, the sounds and the status text. Letters go through commit to the controller,
 * whose attempt then sets the phase, and the phase decides which bindings and actions apply.
 * Advancing runs through its own small store, whose state locks the rating while the word is under
 * way. Much of the local state starts at mount, so a new word needs a newly mounted stage.
 */
import {
  type RefObject,
  useCallback,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react'
import { useStore } from 'zustand'
import type { Judgment } from '@/shared/contracts/learning/enumerations'
import { isOverlayOpen } from '@/ui/core/keys/overlays'
import { findGradeByKey, type JudgmentGrade, judgmentGrades } from '@/ui/session/canvas/judgment-grades'
import { useFocusedWing } from '@/ui/session/screen/use-focused-wing'
import { useLatest } from '@/ui/session/screen/use-latest'
import { focusWingViewport, scrollWingByKey, stepWingSection } from '@/ui/session/screen/wing-focus'
import type { ErrorModeCode, TypedForm } from '@/ui/session/spelling/spelling-options'
import { ratingOfJudgment } from '@/ui/session/spelling/spelling-word'
import type { RememberedSpelling, SpellingWordResult } from '@/ui/session/spelling/typed-word'
import { useSpellingController } from '@/ui/session/spelling/use-spelling-controller'
import { useCanvasColumnKeyBindings } from '@/ui/word/canvas/canvas-columns'
import { type StageActions, stageBindings } from './stage-bindings'
import type { SpellingSoundSink } from './stage-sounds'
import { stageStatus } from './stage-status'
import { useStageKeys } from './use-stage-keys'
import { useStageSounds } from './use-stage-sounds'
import { type AdvanceAnswer, createWordAdvance } from './word-advance'

export interface StageWord {
  readonly id: string
  /** Its spelling. */
  readonly word: string
  /** Its meaning in Chinese. */
  readonly sense?: string | undefined
}

export interface SpellingStageOptions {
  readonly word: StageWord
  readonly form: TypedForm
  readonly errorMode: ErrorModeCode
  readonly grades?: readonly JudgmentGrade[]
  readonly isOffline?: boolean
  /**
   * revealed tells whether the details are open at the time of playing, not whether the word has
   * been typed in full.
   */
  readonly onPlayAudio: (word: StageWord, state: { readonly revealed: boolean }) => void
  readonly audioHasPlayed?: boolean
  readonly onReveal?: (word: StageWord, state: { readonly stage: 'judging' | 'revealed' }) => void
  /**
   * The answer decides what follows: after "blocked" the word stays and can be sent again, after
   * "advanced" it is finished with.
   */
  readonly onWordAdvance: (result: SpellingWordResult) => Promise<AdvanceAnswer>
  readonly onWordPrev?: (() => void) | undefined
  readonly onExitSession?: (() => void) | undefined
  readonly canGoPrev?: boolean
  readonly isLastWord?: boolean
  /** The word has a rating already, which it keeps when it is skipped now. */
  readonly isRatedBefore?: boolean
  readonly initialAttempt?: RememberedSpelling | null | undefined
  readonly sounds?: SpellingSoundSink | undefined
}

/**
 * Made once outside the hook, so that the default is the same array at each render.
 */
const threeGrades = judgmentGrades('three')

/** Takes one word from its first letter to the way on. */
export function useSpellingStage(props: SpellingStageOptions, stageRef: RefObject<HTMLElement | null>) {
  const { word, form, errorMode, grades = threeGrades, isOffline = false, sounds } = props
  const { onPlayAudio, onReveal, onWordAdvance, onWordPrev, onExitSession } = props
  const inputRef = useRef<HTMLInputElement>(null)
  // The controller takes a list of words; the stage gives it just this one.
  const { snapshot, actions: typed } = useSpellingController({
    words: [word],
    form,
    errorMode,
    initialAttempt: props.initialAttempt,
  })
  const { attempt } = snapshot
  const { phase } = attempt
  // The creator is passed uncalled, so React runs it at mount and the same object serves until the
  // stage goes away.
  const [advance] = useState(createWordAdvance)
  const way = useStore(advance.store, ({ kind }) => kind)

  // Once the word is saved it is rated in any case.
  const [isRatedBefore] = useState(props.isRatedBefore ?? false)
  const [isImeNoticed, setIsImeNoticed] = useState(false)
  const [wantsOn, setWantsOn] = useState(false)
  const [wantsRejudging, setWantsRejudging] = useState(false)
  // What is on its way to the server must not change meanwhile: the change would be lost with the word.
  const isUnderWay = way === 'pending' || way === 'gone'
  // Needs a judgment to replace. A blocked word may be judged again, as "blocked" does not count
  // as under way.
  const canRejudge = phase === 'revealed' && attempt.userJudgment !== null && !isOffline && !isUnderWay
  // Set during render, so React draws again at once. Without it an old wish would come back by
  // itself, for example when an advance ends in "blocked" and judging becomes possible again.
  if (wantsRejudging && !canRejudge) setWantsRejudging(false)
  // Checks both, so that this render is right even before the wish has been cleared.
  const isRejudging = wantsRejudging && canRejudge

  const wing = useFocusedWing(word.id)
  // Looked up at each use, because the ref is still empty during the first render. Gives null when
  // the stage stands outside such panels.
  const frame = () => stageRef.current?.closest<HTMLElement>('[data-slot="workspace-panels"]') ?? null

  const judge = useCallback(
    (judgment: Judgment): void => {
      // Choosing a grade ends the new judgment, even when it is the same grade as before.
      setWantsRejudging(false)
      typed.selectJudgment(ratingOfJudgment[judgment])
    },
    [typed],
  )

  // Made anew at each render and so in step with the current phase and props; the bindings reach
  // it through actionsNow.
  const actions: StageActions = {
    speak: () => onPlayAudio(word, { revealed: phase === 'revealed' }),
    backspace: typed.backspace,
    skip: typed.skip,
    prev: () => onWordPrev?.(),
    judge(key) {
      // A key that belongs to no grade in use is ignored, such as a third digit when there are two
      // grades.
      const grade = findGradeByKey(grades, key)
      if (grade) judge(grade.value)
    },
    // Is not set back, which does no harm to later texts: the status reads it in the judging phase
    // alone.
    hintToChoose: () => setWantsOn(true),
    advance() {
      // Hands over finalize itself and not its result, so that a repeated try sends the rating as
      // it is by then.
      if (phase === 'revealed') void advance.run(typed.finalize, onWordAdvance)
    },
    startRejudging: () => setWantsRejudging(true),
    exit: () => onExitSession?.(),
    focusWing(side) {
      // The wing is remembered only if it could take the focus; otherwise scrolling stays with the
      // one before.
      if (focusWingViewport(frame(), side)) wing.current = side
    },
    scroll: (key) => scrollWingByKey(frame(), wing.current, key),
    // Any key other than "[" steps forward.
    stepSection: (key) => stepWingSection(frame(), wing.current, key === '[' ? '[' : ']'),
  }
  const actionsNow = useLatest(actions)

  const canGoPrev = (props.canGoPrev ?? true) && onWordPrev !== undefined
  const canExit = onExitSession !== undefined
  // In dictation the first playing is not a replay, so the label changes only once the audio has
  // played. In other forms the learner sees the word anyway.
  const canReplay = form !== 'dictation' || (props.audioHasPlayed ?? false)
  const hasTwoGrades = grades.length === 2
  const isLastWord = props.isLastWord ?? false
  const rejudging = isRejudging ? 'running' : canRejudge ? 'possible' : 'impossible'
  const columnBindings = useCanvasColumnKeyBindings()
  // A new letter changes the attempt but none of these values, so the same list is kept until,
  // say, the phase moves on.
  const bindings = useMemo(
    () =>
      stageBindings(
        {
          phase,
          errorMode,
          isOffline,
          hasTwoGrades,
          canReplay,
          canGoPrev,
          canExit,
          isLastWord,
          rejudging,
          columnBindings,
        },
        actionsNow,
      ),
    [
      phase,
      errorMode,
      isOffline,
      hasTwoGrades,
      canReplay,
      canGoPrev,
      canExit,
      isLastWord,
      rejudging,
      columnBindings,
      actionsNow,
    ],
  )

  // The one way in for letters, from the hidden field, the page and the on-screen keyboard alike.
  // The keystroke is heard before the controller has decided whether the letter fits.
  function commit(letter: string): void {
    sounds?.keystroke()
    typed.commitChar(letter)
  }
  const { focusInput, inputEvents } = useStageKeys({
    inputRef,
    isActive: way !== 'gone',
    isTyping: phase === 'typing',
    bindings,
    onLetter: commit,
    // A plain letter key is proof that the input method no longer stands in the way, so this is
    // where the notice goes.
    onLetterKey: () => setIsImeNoticed(false),
    // The end of a composition leaves the notice up, since the input method may well still be on.
    onComposing(isComposing) {
      if (isComposing) setIsImeNoticed(true)
      typed.setComposing(isComposing)
    },
  })
  useStageSounds(attempt, sounds)

  // An effect event sees the current word and callback without being a dependency, so a new
  // callback from the parent does not report the same phase twice.
  const tellReveal = useEffectEvent((stage: 'judging' | 'revealed') => onReveal?.(word, { stage }))
  useEffect(() => {
    // Also runs at mount, so an attempt that starts out past typing is reported too.
    if (phase !== 'typing') tellReveal(phase)
  }, [phase])
  // Before the first paint, so that a letter typed right away finds the field. An open overlay
  // keeps its focus, and preventScroll keeps the page from jumping to the field.
  useLayoutEffect(() => {
    if (!isOverlayOpen()) inputRef.current?.focus({ preventScroll: true })
  }, [])

  return {
    attempt,
    typed,
    grades,
    actions,
    actionsNow,
    judge,
    commit,
    canGoPrev,
    canReplay,
    isLastWord,
    rejudging,
    isPending: way === 'pending',
    status: stageStatus(
      attempt,
      {
        isImeNoticed,
        wantsOn,
        isPending: way === 'pending',
        isBlocked: way === 'blocked',
        isRatedBefore,
        isRejudging,
      },
      grades,
    ),
    inputRef,
    inputEvents,
    focusInput,
  }
}

/**
 * Taken from what the hook returns, so a change there reaches the views without a second list of
 * fields to keep in step.
 */
export type Stage = ReturnType<typeof useSpellingStage>
