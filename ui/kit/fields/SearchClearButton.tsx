import type { MouseEvent } from 'react'
import { CloseButton } from '@/ui/kit/buttons/CloseButton'

interface SearchClearButtonProps {
  readonly label: string
  readonly onClear: () => void
  readonly className?: string
}

/** Goes away with the text that it clears, and leaves the focus to the input. */
export function SearchClearButton({ label, onClear, className }: SearchClearButtonProps) {
  const clear = ({ currentTarget }: MouseEvent<HTMLElement>) => {
    currentTarget.closest('[data-slot=search-field]')?.querySelector('input')?.focus()
    onClear()
  }
  return <CloseButton label={label} onClick={clear} className={className} />
}
