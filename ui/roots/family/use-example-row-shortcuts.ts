import { useEffect, useState } from 'react'
import { registerWordCapabilities, type WordCapabilities } from '@/ui/word/keys/word-capabilities'

interface ExampleRowShortcuts {
  readonly rowSelector: string
  /** What the word keys do with the word of a row; nothing for a row without one. Another function starts anew. */
  readonly targetOf: (row: HTMLElement) => Readonly<WordCapabilities> | undefined
}

/**
 * In a dialog, the word keys act on the row that has the focus; on a page they belong to the word in front. Gives what
 * takes the element around the rows.
 */
export function useExampleRowShortcuts({ rowSelector, targetOf }: ExampleRowShortcuts) {
  const [container, setContainer] = useState<HTMLElement | null>(null)

  useEffect(() => {
    if (!container?.closest('[role="dialog"]')) return
    const listening = new AbortController()
    const { signal } = listening
    let withdraw = () => {}

    const offerFocusedRow = () => {
      if (signal.aborted) return
      withdraw()
      withdraw = () => {}
      const row = document.activeElement?.closest<HTMLElement>(rowSelector)
      const target = row && container.contains(row) ? targetOf(row) : undefined
      if (row && target) withdraw = registerWordCapabilities(row, { ...target })
    }

    offerFocusedRow()
    container.addEventListener('focusin', offerFocusedRow, { signal })
    // What has the focus next is known only then.
    container.addEventListener('focusout', () => queueMicrotask(offerFocusedRow), { signal })
    return () => {
      listening.abort()
      withdraw()
    }
  }, [container, rowSelector, targetOf])

  return setContainer
}
