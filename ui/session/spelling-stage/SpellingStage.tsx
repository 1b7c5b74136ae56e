import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react'
import type { LetterHintMode } from '@/shared/contracts/learning/spelling-settings'
import type { RememberedSpelling, SpellingWordResult } from '@/ui/session/spelling/typed-word'
import { RevealedView } from './RevealedView'
import { TypingView } from './TypingView'
import { type SpellingStageOptions, useSpellingStage } from './use-spelling-stage'

export interface SpellingStageHandle {
  readonly finalize: () => SpellingWordResult | null
  /** As if the learner had gone on. */
  readonly advance: () => void
  readonly captureAttempt: () => RememberedSpelling
  readonly focusInput: () => void
  /** Where focus returns to when menus and dialogs close. */
  readonly input: HTMLInputElement | null
}

export interface SpellingStageProps extends SpellingStageOptions {
  readonly ref?: Ref<SpellingStageHandle>
  readonly letterHintMode?: LetterHintMode
  readonly audioPlaying?: boolean
  /** Shown under the revealed word. */
  readonly revealDetail?: ReactNode
}

/** One word to be typed, judged and read. */
export function SpellingStage(props: SpellingStageProps) {
  // What belongs to a word or a form ends with it.
  return <StageOfWord key={`${props.word.id} ${props.form}`} {...props} />
}

function StageOfWord(props: SpellingStageProps) {
  const { ref, word, form, letterHintMode, audioPlaying, isOffline = false, revealDetail } = props
  const stageRef = useRef<HTMLElement>(null)
  const stage = useSpellingStage(props, stageRef)
  const { attempt, typed, actionsNow, focusInput, inputRef } = stage
  const isRevealed = attempt.phase === 'revealed'

  // Given once: a word that fades out must not take the place of the next one.
  useImperativeHandle(
    ref,
    () => ({
      finalize: typed.finalize,
      advance: () => actionsNow().advance(),
      captureAttempt: typed.captureAttempt,
      focusInput,
      get input() {
        return inputRef.current
      },
    }),
    [typed, actionsNow, focusInput, inputRef],
  )

  return (
    <section
      ref={stageRef}
      aria-label="拼写"
      data-slot="spelling-stage"
      data-phase={attempt.phase}
      className="relative h-full"
      onMouseDown={(event) => {
        if (isRevealed) return
        event.preventDefault()
        focusInput()
      }}
    >
      <input
        ref={inputRef}
        {...stage.inputEvents}
        aria-label="拼写输入"
        data-shortcut-transparent={isRevealed ? '' : undefined}
        autoComplete="off"
        autoCorrect="off"
        autoCapitalize="off"
        spellCheck={false}
        // An input method opens its list beside the field.
        className="sr-only top-1/3 left-1/2"
      />
      {/* It stays while the word is revealed, or nobody would hear that a judgment was taken. */}
      <p role="status" className="sr-only">
        {stage.status.text}
      </p>
      {isRevealed ? (
        <RevealedView word={word} form={form} isOffline={isOffline} detail={revealDetail} stage={stage} />
      ) : (
        <TypingView
          word={word}
          form={form}
          letterHintMode={letterHintMode}
          audioPlaying={audioPlaying}
          stage={stage}
        />
      )}
    </section>
  )
}
