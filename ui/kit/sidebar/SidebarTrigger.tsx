/*
 * Draws the icon button that toggles the surrounding sidebar, in a tooltip tied to the
 * `global.sidebar` action; it needs a provider above it.
 */
import { Button, type ButtonProps } from '@/ui/kit/buttons/Button'
import { SidebarIcon } from '@/ui/kit/icons/icons'
import { ShortcutTooltip } from '@/ui/kit/shortcuts/ShortcutTooltip'
import { useSidebar } from './sidebar-context'

/**
 * The icon and the size are fixed here, so callers can't pass them.
 */
type SidebarTriggerProps = Omit<ButtonProps, 'children' | 'size'>

/** Opens and closes the sidebar. */
export function SidebarTrigger({
  'aria-label': label = '切换侧边栏',
  variant = 'ghost',
  onClick,
  ...rest
}: SidebarTriggerProps) {
  const { toggleSidebar } = useSidebar()
  return (
    <ShortcutTooltip label={label} action="global.sidebar">
      <Button
        data-sidebar="trigger"
        data-slot="sidebar-trigger"
        variant={variant}
        size="icon"
        aria-label={label}
        {...rest}
        onClick={(event) => {
          // The caller's handler runs first and can't hold back the toggle.
          onClick?.(event)
          toggleSidebar()
        }}
      >
        <SidebarIcon />
      </Button>
    </ShortcutTooltip>
  )
}
