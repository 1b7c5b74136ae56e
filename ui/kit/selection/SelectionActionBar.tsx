import type { ReactNode } from 'react'
import type { KeyAction } from '@/shared/contracts/keys/catalog'

export interface SelectionActionBarProps {
  readonly selectedCount: number
  /** The most that can be selected, so that the count keeps its width. */
  readonly selectionCapacity: number
  readonly label: string
  readonly onClear: () => void
  readonly clearDisabled?: boolean
  /** The key action whose keys the clear button names. */
  readonly clearShortcut?: KeyAction | undefined
  readonly notice?: ReactNode
  readonly children?: ReactNode
}

export function SelectionActionBar(_props: SelectionActionBarProps) {
  return null // NOT BUILT
}
