/*
 * Shows a submenu's panel with defaults for a place beside its trigger, and registers the panel's
 * element with the aim of the menu around it.
 */
import { useCallback, useContext } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { DropdownMenuContent, type DropdownMenuContentProps } from './DropdownMenuContent'
import { SubmenuAimContext } from './submenu-aim'

export function DropdownMenuSubContent({ className, ...rest }: DropdownMenuContentProps) {
  const registerPanel = useContext(SubmenuAimContext)?.registerPanel
  // Memoised, as React detaches and attaches a ref again whenever its function changes. What
  // registerPanel returns is passed on to React.
  const positionerRef = useCallback(
    (panel: HTMLDivElement | null) => (panel ? registerPanel?.(panel) : undefined),
    [registerPanel],
  )
  return (
    <DropdownMenuContent
      data-slot="dropdown-menu-sub-content"
      side="right"
      sideOffset={0}
      alignOffset={-4}
      warmGroup="submenu"
      positionerRef={positionerRef}
      {...rest}
      className={mergeClassNames('w-auto min-w-24', className)}
    />
  )
}
