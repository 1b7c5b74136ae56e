/*
 * Draws the keyboard row by row from a fixed layout and passes clicks on to onKeyAction. Every
 * render goes through all keys, but draw() reduces the props to plain values for each, and the
 * memoized KeyButton skips those whose values are unchanged. A single key press therefore redraws
 * few buttons.
 */
import './spelling-stage.css'
import { useMemo } from 'react'
import { SpeakerIcon } from '@/ui/word/audio/SpeakerIcon'
import { KeyButton } from './KeyButton'
import { type SpellingKey, spellingKeyboardLayout } from './keyboard-layout'

interface SpellingKeyboardProps {
  readonly pressedCodes: ReadonlySet<string>
  readonly nextLetter?: string | undefined
  readonly showNextKey?: boolean
  readonly nextKeyStyle?: 'outline' | 'fill'
  readonly enterDisabled?: boolean
  readonly disabled?: boolean
  readonly audioPlaying?: boolean
  readonly audioActionLabel?: string
  /** The same one in every render. */
  readonly onKeyAction?: (key: SpellingKey) => void
}

/**
 * An action without an entry gives undefined, and the key is then named by its letter.
 */
const KEY_NAMES: Readonly<Partial<Record<SpellingKey['action'], string>>> = {
  backspace: '退格',
  enter: '下一个',
  modifier: 'Shift',
}

/** Shows the keys that are held down, and can be typed on with the mouse. */
export function SpellingKeyboard({
  pressedCodes,
  nextLetter,
  showNextKey = false,
  nextKeyStyle = 'fill',
  enterDisabled = false,
  disabled = false,
  audioPlaying = false,
  audioActionLabel = '发音',
  onKeyAction,
}: SpellingKeyboardProps) {
  // Becomes the children of the space key. A new element in every render would make that key fail
  // its memo comparison each time.
  const speaker = useMemo(
    () => (
      <span className="flex items-center gap-1.5">
        <SpeakerIcon playing={audioPlaying} />
        {audioActionLabel}
      </span>
    ),
    [audioPlaying, audioActionLabel],
  )

  function draw(key: SpellingKey) {
    const { id, codes, action, letter } = key
    const isSpace = action === 'space'
    // A key may answer to several codes, and one of them held down is enough.
    const isPressed = codes.some((code) => pressedCodes.has(code))
    const isDisabled = disabled || (action === 'enter' && enterDisabled)
    // With nextLetter 'a', the key whose letter is 'a' is marked until it is held down or
    // disabled. The test for undefined matters when there is no next letter: undefined equals
    // undefined, so keys without a letter would all be marked.
    const isNext = showNextKey && letter !== undefined && letter === nextLetter && !isPressed && !isDisabled
    return (
      <KeyButton
        key={id}
        spellingKey={key}
        name={isSpace ? audioActionLabel : (KEY_NAMES[action] ?? letter)}
        isPressed={isPressed}
        isDisabled={isDisabled}
        next={isNext ? nextKeyStyle : undefined}
        onAction={onKeyAction}
      >
        {isSpace ? speaker : undefined}
      </KeyButton>
    )
  }
  return (
    // biome-ignore lint/a11y/useSemanticElements: keys are no form fields.
    <div
      role="group"
      aria-label="屏幕键盘"
      data-slot="spelling-keyboard"
      data-disabled={disabled || undefined}
      className="spelling-keys"
    >
      {spellingKeyboardLayout.map((row) => (
        <div key={row[0]?.id} className="flex gap-[inherit]">
          {row.map(draw)}
        </div>
      ))}
    </div>
  )
}
