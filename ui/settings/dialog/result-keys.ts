import type { KeyboardEvent } from 'react'
import { isImeComposing } from '@/ui/core/keys/key-guards'
import { highlightedOption, resyncPointerHighlight } from '@/ui/kit/command/highlighted-option'

/**
 * Lets the keys of the search field reach the results, which know nothing of it: the arrows go through them, Enter takes
 * the highlighted one, or else the first.
 */
export function handleResultKey(
  event: KeyboardEvent,
  results: HTMLElement | null,
  clearSearch: () => void,
): void {
  const field = event.target
  if (!results || !(field instanceof HTMLInputElement) || isImeComposing(event.nativeEvent)) return
  field.removeAttribute('aria-activedescendant')
  const options = [...results.querySelectorAll<HTMLElement>('[role=option]')]
  const highlighted = highlightedOption(results)
  const place = highlighted ? options.indexOf(highlighted) : -1

  if (event.key === 'ArrowDown') highlight(field, options[place + 1] ?? options[0])
  else if (event.key === 'ArrowUp') highlight(field, options[place - 1] ?? options.at(-1))
  else if (event.key === 'Enter') (highlighted ?? options[0])?.click()
  else if (event.key === 'Escape') clearSearch()
  else return
  event.preventDefault()
  // One press closes one thing: the dialog stays.
  event.stopPropagation()
}

function highlight(field: HTMLInputElement, option: HTMLElement | undefined): void {
  if (!option) return
  resyncPointerHighlight(option)
  option.scrollIntoView({ block: 'nearest' })
  field.setAttribute('aria-activedescendant', option.id)
}
