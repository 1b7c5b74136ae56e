import './spelling-stage.css'
import type { CSSProperties } from 'react'
import { SpeakerIcon } from '@/ui/word/audio/SpeakerIcon'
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
  readonly onKeyAction?: (key: SpellingKey) => void
}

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
  function draw(key: SpellingKey) {
    const { id, label, units, codes, action, letter } = key
    const isPressed = codes.some((code) => pressedCodes.has(code))
    const isDisabled = disabled || (action === 'enter' && enterDisabled)
    const isNext = showNextKey && letter !== undefined && letter === nextLetter && !isPressed && !isDisabled
    const style: CSSProperties & Record<'--key-units', number> = { '--key-units': units }
    const isSpace = action === 'space'
    return (
      <button
        key={id}
        type="button"
        tabIndex={-1}
        disabled={isDisabled}
        aria-label={isSpace ? audioActionLabel : (KEY_NAMES[action] ?? letter)}
        data-key={id}
        data-pressed={isPressed || undefined}
        data-next={isNext ? nextKeyStyle : undefined}
        // The letters go on to where they are typed.
        onMouseDown={(event) => event.preventDefault()}
        onClick={() => onKeyAction?.(key)}
        className="spelling-key"
        style={style}
      >
        {isSpace ? (
          <span className="flex items-center gap-1.5">
            <SpeakerIcon playing={audioPlaying} />
            {audioActionLabel}
          </span>
        ) : (
          label
        )}
      </button>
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
