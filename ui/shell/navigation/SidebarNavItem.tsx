/*
 * Wraps a page's link in a sidebar button and gives it a tooltip that can show its keyboard
 * shortcut.
 */
import type { ReactElement } from 'react'
import { useLiveShortcut } from '@/ui/core/keys/use-live-shortcut'
import { ShortcutChordList } from '@/ui/kit/shortcuts/ShortcutChordList'
import { SidebarMenuButton } from '@/ui/kit/sidebar/SidebarMenuButton'
import { useSidebar } from '@/ui/kit/sidebar/sidebar-context'

interface SidebarNavItemProps {
  readonly label: string
  /** The digit that leads here. */
  readonly pageNumber: number
  readonly isActive: boolean
  /** The link. */
  readonly children: ReactElement
}

export function SidebarNavItem({ label, pageNumber, isActive, children }: SidebarNavItemProps) {
  const { open } = useSidebar()
  // The binding covers all the digits, so the key narrows it to this page: number 3 asks for the
  // chord with '3'.
  const { live, ariaKeyShortcuts } = useLiveShortcut({
    action: 'global.navigate',
    chordKey: String(pageNumber),
  })
  // The tooltip is hidden only when the sidebar is open and no shortcut is live, as it would
  // merely repeat the visible label.
  return (
    <SidebarMenuButton
      render={children}
      isActive={isActive}
      aria-current={isActive ? 'page' : undefined}
      aria-keyshortcuts={ariaKeyShortcuts}
      tooltip={{
        children: live ? <ShortcutChordList items={[{ label, chords: live.chords }]} /> : label,
        hidden: open && !live,
      }}
    />
  )
}
