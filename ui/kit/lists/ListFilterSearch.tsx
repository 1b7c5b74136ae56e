import { type FocusEvent, type KeyboardEvent, type ReactNode, useRef, useState } from 'react'
import { FilledSearchField } from '@/ui/kit/fields/FilledSearchField'

interface ListFilterSearchProps {
  readonly 'aria-label': string
  readonly placeholder?: string
  /** The options for a search text. */
  readonly children: (query: string) => ReactNode
}

/** What moves through the menu or out of it stays the menu's business; all else is typed. */
const menuKeys = ['Escape', 'Tab', 'ArrowDown', 'ArrowUp']

function keepFromMenu(event: KeyboardEvent) {
  if (!menuKeys.includes(event.key)) event.stopPropagation()
}

/** A search over the options of a menu, at its top. */
export function ListFilterSearch({ 'aria-label': ariaLabel, placeholder, children }: ListFilterSearchProps) {
  const [query, setQuery] = useState('')
  const inputRef = useRef<HTMLInputElement>(null)
  const usesPointer = useRef(false)

  /** The keyboard enters a menu at its first option. Here it starts with the search above it. */
  const startInSearch = ({ currentTarget, relatedTarget }: FocusEvent) => {
    if (!usesPointer.current && !currentTarget.contains(relatedTarget)) inputRef.current?.focus()
  }

  const returnToSearch = (event: KeyboardEvent) => {
    const firstOption = event.currentTarget.querySelector('[role^=menuitem]')
    if (event.key !== 'ArrowUp' || event.target !== firstOption) return
    event.preventDefault()
    event.stopPropagation()
    inputRef.current?.focus()
  }

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: it only guides the focus between search and options
    <div
      role="presentation"
      onPointerMoveCapture={() => {
        usesPointer.current = true
      }}
      onFocus={startInSearch}
      onKeyDownCapture={returnToSearch}
      // The menu remembers an option meanwhile, but no key would choose it.
      className="has-[input:focus]:**:data-highlighted:bg-transparent"
    >
      {/* biome-ignore lint/a11y/noStaticElementInteractions: it only keeps typing from the menu */}
      <div role="presentation" onKeyDown={keepFromMenu} className="flex px-1 pb-1">
        <FilledSearchField
          inputRef={inputRef}
          size="compact"
          ariaLabel={ariaLabel}
          placeholder={placeholder}
          value={query}
          onValueChange={setQuery}
        />
      </div>
      {children(query)}
    </div>
  )
}
