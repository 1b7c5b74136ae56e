import { formatCount } from '@/ui/core/phrases/numbers'
import { DropdownMenuValue } from '@/ui/kit/popups/dropdown-menu'

/** How many entries an option would leave. */
export function ListFilterCount({ value }: { readonly value?: number | undefined }) {
  // Undefined means there is no count to show; a count of 0 is still drawn.
  if (value === undefined) return null
  return <DropdownMenuValue className="tabular-nums">{formatCount(value)}</DropdownMenuValue>
}
