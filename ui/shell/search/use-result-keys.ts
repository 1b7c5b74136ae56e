import { type KeyboardEvent, type MouseEvent, type RefObject, useLayoutEffect, useRef, useState } from 'react'
import { isImeComposing } from '@/ui/core/keys/key-guards'
import { highlightedOption, resyncPointerHighlight } from '@/ui/kit/command/highlighted-option'
import { useWordCapabilities } from '@/ui/word/keys/use-word-capabilities'

const sections = ['word', 'root_family'] as const
type Section = (typeof sections)[number]

const rowsOf = (list: Element, section: Section) =>
  list.querySelectorAll(`[data-search-result-section="${section}"]`)

/** The row beside this one in the other column, or the last there when that is shorter. */
function rowBeside(list: Element, row: HTMLElement, section: Section): Element | undefined {
  const rows = [...rowsOf(list, section)]
  return rows[Number(row.dataset.searchResultRank) - 1] ?? rows.at(-1)
}

/**
 * Lets the arrow keys move between the two columns. The list itself knows only one long row of options, so its keys
 * are looked at before it sees them.
 */
export function useResultKeys() {
  const [interaction, setInteraction] = useState<'pointer' | 'keyboard'>('pointer')

  function onKeyDownCapture(event: KeyboardEvent<HTMLElement>) {
    if (isImeComposing(event.nativeEvent) || !event.key.startsWith('Arrow')) return
    const list = event.currentTarget
    const row = interaction === 'keyboard' ? highlightedOption(list) : null
    const swallow = () => {
      event.preventDefault()
      event.stopPropagation()
    }

    if (event.key === 'ArrowDown') setInteraction('keyboard')
    else if (event.key === 'ArrowUp') {
      if (!row) swallow()
      // From the top of the right column the list would go on at the bottom of the left one.
      else if (row === rowsOf(list, 'root_family')[0]) resyncPointerHighlight(rowsOf(list, 'word')[0])
    } else if (row && !(event.altKey || event.ctrlKey || event.metaKey || event.shiftKey)) {
      const [from, to]: readonly Section[] = event.key === 'ArrowRight' ? sections : [...sections].reverse()
      const target = to && row.dataset.searchResultSection === from && rowBeside(list, row, to)
      if (!target) return
      swallow()
      resyncPointerHighlight(target)
      target.scrollIntoView({ block: 'nearest' })
    }
  }

  return {
    'data-search-interaction': interaction,
    onKeyDownCapture,
    onPointerMoveCapture: () => setInteraction('pointer'),
  }
}

/** The list highlights by place, so rows that come in before the highlighted one would push the highlight off it. */
export function useSteadyHighlight(listRef: RefObject<Element | null>, rowCount: number) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the number of rows is what moves them
  useLayoutEffect(() => {
    const row = highlightedOption(listRef.current)
    if (!row) return
    const frame = requestAnimationFrame(() => resyncPointerHighlight(row))
    return () => cancelAnimationFrame(frame)
  }, [listRef, rowCount])
}

/**
 * What a result opens takes the focus, and with it the highlight. Once it is closed, the keys go on in the input, from
 * that result. Returns a function that notes which one it was.
 */
export function useReturnToRow(listRef: RefObject<Element | null>, inputRef: RefObject<HTMLElement | null>) {
  const openedRow = useRef<HTMLElement | null>(null)
  useWordCapabilities(listRef, {
    home() {
      // The list restores its highlight only when it hears of the focus, which comes back while React is deaf.
      requestAnimationFrame(() => resyncPointerHighlight(openedRow.current))
      return inputRef.current
    },
  })
  return (event: MouseEvent) => {
    openedRow.current = highlightedOption(event.currentTarget)
  }
}
