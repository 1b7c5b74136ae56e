import { type InputEvent, type RefObject, useCallback, useEffect, useEffectEvent } from 'react'
import {
  announceableBindings,
  findBindingForEvent,
  fireKeyBinding,
  guardedAnnouncements,
  type KeyBinding,
} from '@/ui/core/keys/key-binding'
import {
  canFirePageShortcut,
  isButtonLikeElement,
  isEditableElement,
  isImeComposing,
} from '@/ui/core/keys/key-guards'
import { registerLiveBindings } from '@/ui/core/keys/live-shortcuts'
import { isOverlayOpen } from '@/ui/core/keys/overlays'
import { keyOf } from '@/ui/session/spelling/typed-letters'

interface StageKeysOptions {
  /** The field that the learner types into without seeing it. */
  readonly inputRef: RefObject<HTMLInputElement | null>
  /** The word is still in front. */
  readonly isActive: boolean
  readonly isTyping: boolean
  readonly bindings: readonly KeyBinding[]
  readonly onLetter: (letter: string) => void
  /** A letter key came through: no input method is in its way. */
  readonly onLetterKey: () => void
  readonly onComposing: (isComposing: boolean) => void
}

const isLetterKey = ({ key, ctrlKey, altKey, metaKey }: KeyboardEvent) =>
  !ctrlKey && !altKey && !metaKey && keyOf(key) !== null

/** Brings the learner's keys to the stage, wherever on the page the focus is. Gives what the hidden field listens to. */
export function useStageKeys(options: StageKeysOptions) {
  const { inputRef, isActive, isTyping, bindings, onLetter, onLetterKey, onComposing } = options
  const focusInput = useCallback(() => inputRef.current?.focus({ preventScroll: true }), [inputRef])
  /** While the next word fades in, this one is still there. */
  const isLeft = () => inputRef.current?.closest('[inert]') !== null

  function handleKey(event: KeyboardEvent, from: 'input' | 'page'): void {
    const isLetter = isLetterKey(event)
    if (isLetter) onLetterKey()
    const binding = findBindingForEvent(bindings, event)
    if (binding) fireKeyBinding(event, binding)
    else if (isLetter && isTyping) {
      // In the field, the letter arrives as text.
      if (event.repeat || from === 'page') event.preventDefault()
      if (!event.repeat && from === 'page') onLetter(event.key)
    }
  }

  function takeText(input: HTMLInputElement): void {
    const text = input.value
    input.value = ''
    if (!isTyping) return
    for (const character of text) if (keyOf(character) !== null) onLetter(character)
  }

  /** Only once the key has passed everything else: what it opens must not take it for its own. */
  const onWindowKey = useEffectEvent((event: KeyboardEvent) => {
    if (isLeft()) return
    if (document.activeElement === inputRef.current) {
      if (!isImeComposing(event) || event.key === 'Escape') handleKey(event, 'input')
      return
    }
    if (!canFirePageShortcut(event)) return
    if (!findBindingForEvent(bindings, event) && !(isTyping && isLetterKey(event))) return
    focusInput()
    handleKey(event, 'page')
  })
  const onWindowClick = useEffectEvent(({ target }: MouseEvent) => {
    const pressed = target instanceof Element ? target : null
    if (isOverlayOpen() || isEditableElement(pressed) || !isButtonLikeElement(pressed)) return
    // What the click opens takes the focus for itself.
    requestAnimationFrame(() => {
      if (!isLeft() && !isOverlayOpen()) focusInput()
    })
  })

  useEffect(() => {
    if (!isActive) return
    const pressKey = (event: KeyboardEvent) => onWindowKey(event)
    const click = (event: MouseEvent) => onWindowClick(event)
    window.addEventListener('keydown', pressKey)
    window.addEventListener('click', click)
    return () => {
      window.removeEventListener('keydown', pressKey)
      window.removeEventListener('click', click)
    }
  }, [isActive])

  useEffect(() => {
    if (!isActive) return
    return registerLiveBindings(() => {
      const input = inputRef.current
      if (input?.closest('[inert]')) return []
      return document.activeElement === input
        ? announceableBindings(bindings)
        : guardedAnnouncements(bindings, { layer: 'page' })
    })
  }, [isActive, bindings, inputRef])

  return {
    focusInput,
    inputEvents: {
      onInput({ nativeEvent, currentTarget }: InputEvent<HTMLInputElement>) {
        if (!nativeEvent.isComposing) takeText(currentTarget)
      },
      onCompositionStart: () => onComposing(true),
      onCompositionEnd({ currentTarget }: { readonly currentTarget: HTMLInputElement }) {
        onComposing(false)
        takeText(currentTarget)
      },
    },
  }
}
