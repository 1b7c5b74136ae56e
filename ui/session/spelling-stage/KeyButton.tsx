import { type CSSProperties, memo, type ReactNode } from 'react'
import type { SpellingKey } from './keyboard-layout'

interface KeyButtonProps {
  readonly spellingKey: SpellingKey
  readonly name: string | undefined
  readonly isPressed: boolean
  readonly isDisabled: boolean
  readonly next: 'outline' | 'fill' | undefined
  readonly onAction: ((key: SpellingKey) => void) | undefined
  /** In place of its label. */
  readonly children?: ReactNode
}

/** Drawn anew only when something about this one key changes: there are many, and a letter must land at once. */
export const KeyButton = memo(function KeyButton(props: KeyButtonProps) {
  const { spellingKey: key, name, isPressed, isDisabled, next, onAction, children } = props
  const style: CSSProperties & Record<'--key-units', number> = { '--key-units': key.units }
  return (
    <button
      type="button"
      tabIndex={-1}
      disabled={isDisabled}
      aria-label={name}
      data-key={key.id}
      data-pressed={isPressed || undefined}
      data-next={next}
      // The focus stays where the letters are typed.
      onMouseDown={(event) => event.preventDefault()}
      onClick={() => onAction?.(key)}
      className="spelling-key"
      style={style}
    >
      {children ?? key.label}
    </button>
  )
})
