import type { MouseEvent } from 'react'
import { Button } from '@/ui/kit/buttons/Button'

const controls = {
  filters: '[data-slot=list-filter-trigger]',
  search: '[data-slot=search-field] input',
}

interface ClearNarrowingButtonProps {
  readonly label: string
  /** What narrows the list; it takes the focus, since this button goes away with the empty state. */
  readonly narrowedBy: keyof typeof controls
  readonly onClear: () => void
}

export function ClearNarrowingButton({ label, narrowedBy, onClear }: ClearNarrowingButtonProps) {
  const clear = ({ currentTarget }: MouseEvent<HTMLElement>) => {
    nearestElement(currentTarget, controls[narrowedBy])?.focus()
    onClear()
  }
  return (
    <Button type="button" variant="outline" onClick={clear}>
      {label}
    </Button>
  )
}

/** The match that shares the closest ancestor: the toolbar of this list, not of another one on the page. */
function nearestElement(start: HTMLElement, selector: string): HTMLElement | null {
  for (let ancestor = start.parentElement; ancestor; ancestor = ancestor.parentElement) {
    const match = ancestor.querySelector<HTMLElement>(selector)
    if (match) return match
  }
  return null
}
