/*
 * Draws a menu label with the formatted number of options that match nothing, and draws nothing at
 * all for zero or less.
 */
import { formatCount } from '@/ui/core/phrases/numbers'
import { DropdownMenuGroup, DropdownMenuLabel } from '@/ui/kit/popups/dropdown-menu'

/** Says why options are missing from the menu. */
export function ListFilterNoMatchNote({ count }: { readonly count: number }) {
  if (count <= 0) return null
  return (
    <DropdownMenuGroup className="contain-inline-size">
      <DropdownMenuLabel>{`有 ${formatCount(count)} 个选项当前无匹配`}</DropdownMenuLabel>
    </DropdownMenuGroup>
  )
}
