import { type ReactNode, useRef, useState } from 'react'
import { PhoneticAudioPlayer, type PhoneticAudioPlayerHandle } from '@/ui/word/audio/PhoneticAudioPlayer'
import { useWordCapabilities } from '@/ui/word/keys/use-word-capabilities'

/** Lets the read key play the word of the row that has the focus. It adds no box around the list. */
export function ListReadAloudScope({ children }: { readonly children: ReactNode }) {
  const scopeRef = useRef<HTMLDivElement>(null)
  const playerRef = useRef<PhoneticAudioPlayerHandle>(null)
  const [isOnWord, setIsOnWord] = useState(false)

  /** What a row has opened belongs to it only for React. */
  const wordIdAt = (element: EventTarget | null): string | undefined => {
    if (!(element instanceof Element) || !scopeRef.current?.contains(element)) return undefined
    return element.closest<HTMLElement>('[data-list-word-id]')?.dataset.listWordId
  }
  const followFocus = (focused: EventTarget | null) => setIsOnWord(wordIdAt(focused) !== undefined)

  const read = () => {
    const wordId = wordIdAt(document.activeElement)
    if (wordId !== undefined) playerRef.current?.play(wordId)
  }
  useWordCapabilities(scopeRef, { read }, isOnWord)

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: it only notes where the focus is
    <div
      ref={scopeRef}
      className="contents"
      onFocus={({ target }) => followFocus(target)}
      onBlur={({ relatedTarget }) => followFocus(relatedTarget)}
    >
      {children}
      <PhoneticAudioPlayer ref={playerRef} />
    </div>
  )
}
