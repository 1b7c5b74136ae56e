/*
 * Draws the stage while a word is typed and until it is rated: prompt, letter cells, status line,
 * grade buttons and on-screen keyboard, placed by TypingLayout. It keeps no state of its own and
 * reads the attempt, grades and status from the stage object. A tap on the on-screen keyboard goes
 * back through the same stage, so it ends in the same commit as a letter from the real keyboard.
 * Held keys are followed inside LiveKeyboard, so pressing one redraws the keyboard alone.
 */
import { type ComponentProps, memo, useCallback } from 'react'
import { shortcutHint } from '@/shared/contracts/keys/catalog'
import type { LetterHintMode } from '@/shared/contracts/learning/spelling-settings'
import { useLatest } from '@/ui/session/screen/use-latest'
import type { TypedForm } from '@/ui/session/spelling/spelling-options'
import { spellingCells } from '@/ui/session/spelling/spelling-word'
import type { SpellingKey } from './keyboard-layout'
import { SpellingKeyboard } from './SpellingKeyboard'
import { SpellingPrompt } from './SpellingPrompt'
import { SpellingWordStream } from './SpellingWordStream'
import { StageJudgmentRow } from './StageJudgmentRow'
import { StageStatusLine } from './StageStatusLine'
import { TypingLayout } from './TypingLayout'
import { usePressedKeyCodes } from './use-pressed-key-codes'
import type { Stage, StageWord } from './use-spelling-stage'

/** A key that goes down or up concerns nothing but the keyboard. */
const LiveKeyboard = memo(function LiveKeyboard(
  props: Omit<ComponentProps<typeof SpellingKeyboard>, 'pressedCodes'>,
) {
  return <SpellingKeyboard {...props} pressedCodes={usePressedKeyCodes()} />
})

interface TypingViewProps {
  readonly word: StageWord
  readonly form: TypedForm
  readonly letterHintMode: LetterHintMode | undefined
  readonly audioPlaying: boolean | undefined
  readonly stage: Stage
}

/** The word while it is typed, and until it has its rating. */
export function TypingView({ word, form, letterHintMode = 'off', audioPlaying, stage }: TypingViewProps) {
  const { attempt, actions } = stage
  const { phase, committed, target } = attempt
  const isTyping = phase === 'typing'
  // The upcoming key is pointed out just for tracing with hints on. With target "cat" and "c"
  // committed, charAt(1) gives "a"; once typing ends no letter is passed.
  const showsNextKey = form === 'tracing' && letterHintMode !== 'off'

  const press = useLatest(({ action, letter }: SpellingKey): void => {
    // The tap may have taken the focus, and the next letter from the real keyboard should land in
    // the hidden field again.
    stage.focusInput()
    // Through stage.commit, not the controller directly, so that the keystroke is heard. Keys with
    // the action enter or modifier match no branch and do nothing.
    if (action === 'char' && letter) stage.commit(letter)
    else if (action === 'backspace') actions.backspace()
    else if (action === 'space') actions.speak()
  })
  // Looks up the newest handler at each tap, so the callback can stay the same between letters and
  // does not by itself redraw the memoised keyboard.
  const pressKey = useCallback((key: SpellingKey) => press()(key), [press])

  return (
    <TypingLayout
      prompt={<SpellingPrompt form={form} word={word} />}
      word={
        <SpellingWordStream
          cells={spellingCells(attempt)}
          form={form}
          caretIndex={committed.length}
          phase={phase}
          reject={attempt.reject}
          plainText={word.word}
        />
      }
      status={<StageStatusLine status={stage.status} />}
      judgmentRow={<StageJudgmentRow grades={stage.grades} isAwaited={isTyping} onJudge={stage.judge} />}
      keyboard={
        <LiveKeyboard
          nextLetter={showsNextKey && isTyping ? target.charAt(committed.length) : undefined}
          showNextKey={showsNextKey}
          nextKeyStyle={letterHintMode === 'outline' ? 'outline' : 'fill'}
          enterDisabled
          disabled={!isTyping}
          audioPlaying={audioPlaying}
          audioActionLabel={shortcutHint('speak', stage.canReplay ? { variant: 'replay' } : {}).label}
          onKeyAction={pressKey}
        />
      }
    />
  )
}
