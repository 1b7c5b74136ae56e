/*
 * A menu row that runs the caller's action and closes the menu; undefined children give the
 * default text.
 */
import type { ReactNode } from 'react'
import { DropdownMenuItem } from '@/ui/kit/popups/dropdown-menu'

interface ListFilterClearAllProps {
  readonly onAction: () => void
  readonly children?: ReactNode
}

export function ListFilterClearAll({ onAction, children = '清除全部筛选' }: ListFilterClearAllProps) {
  return (
    <DropdownMenuItem closeOnClick onClick={onAction}>
      {children}
    </DropdownMenuItem>
  )
}
