import { shortcutHint } from '@/shared/contracts/keys/catalog'
import { SessionJudgmentRow } from '@/ui/session/canvas/SessionJudgmentRow'
import { spellingCells } from '@/ui/session/spelling/spelling-word'
import type { SpellingKey } from './keyboard-layout'
import { SpellingKeyboard } from './SpellingKeyboard'
import { SpellingPrompt } from './SpellingPrompt'
import type { SpellingStageProps } from './SpellingStage'
import { SpellingWordStream } from './SpellingWordStream'
import { StageStatusLine } from './StageStatusLine'
import { TypingLayout } from './TypingLayout'
import { usePressedKeyCodes } from './use-pressed-key-codes'
import type { Stage } from './use-spelling-stage'

interface TypingViewProps
  extends Pick<SpellingStageProps, 'word' | 'form' | 'letterHintMode' | 'audioPlaying'> {
  readonly stage: Stage
}

/** The word while it is typed, and until it has its rating. */
export function TypingView({ word, form, letterHintMode = 'off', audioPlaying, stage }: TypingViewProps) {
  const { attempt, actions, judge } = stage
  const { phase, committed, target } = attempt
  const isTyping = phase === 'typing'
  const pressedCodes = usePressedKeyCodes()

  function press({ action, letter }: SpellingKey): void {
    stage.focusInput()
    if (action === 'char' && letter) stage.commit(letter)
    else if (action === 'backspace') actions.backspace()
    else if (action === 'space') actions.speak()
  }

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
      judgmentRow={
        <div className={isTyping ? 'invisible' : undefined}>
          <SessionJudgmentRow
            grades={stage.grades}
            showKeyboardBadges
            disabled={isTyping}
            onRecognized={() => judge('recognized')}
            onFuzzy={() => judge('fuzzy')}
            onNotRecognized={() => judge('unknown')}
          />
        </div>
      }
      keyboard={
        <SpellingKeyboard
          pressedCodes={pressedCodes}
          nextLetter={isTyping ? target.charAt(committed.length) : undefined}
          showNextKey={form === 'tracing' && letterHintMode !== 'off'}
          nextKeyStyle={letterHintMode === 'outline' ? 'outline' : 'fill'}
          enterDisabled
          disabled={!isTyping}
          audioPlaying={audioPlaying}
          audioActionLabel={shortcutHint('speak', stage.canReplay ? { variant: 'replay' } : {}).label}
          onKeyAction={press}
        />
      }
    />
  )
}
