/*
 * Draws the account button of the sidebar with its menu, and the dialog that confirms signing out.
 * Name and address come from the auth store, while the unread count and the way into the settings
 * come from the parent. Entries that open something else leave their action with `afterClosing`,
 * so it waits until the menu has gone. Signing out does not happen here: the entry only opens the
 * confirmation.
 */
import { useState } from 'react'
import { useAuthStore } from '@/ui/core/auth/auth-store'
import { Badge } from '@/ui/kit/buttons/Badge'
import {
  BellIcon,
  ExternalLinkIcon,
  QuestionIcon,
  SettingsIcon,
  SignOutIcon,
  UserCircleIcon,
} from '@/ui/kit/icons/icons'
import {
  DropdownMenu,
  DropdownMenuContent,
  DropdownMenuGroup,
  DropdownMenuItem,
  DropdownMenuLabel,
  DropdownMenuSeparator,
  DropdownMenuTrigger,
} from '@/ui/kit/popups/dropdown-menu'
import { useAfterClosing } from '@/ui/kit/popups/use-after-closing'
import { SidebarMenuButton, sidebarLabelClass } from '@/ui/kit/sidebar/SidebarMenuButton'
import { useClosingWithSidebar } from '@/ui/kit/sidebar/use-closing-with-sidebar'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { LogoutConfirmDialog } from '@/ui/settings/account/LogoutConfirmDialog'
import { SETTINGS_CATEGORY_LABEL, type SettingsCategory } from '@/ui/settings/entries/categories'
import { helpCenterAddress } from './help-center'
import { ThemePreferenceMenu } from './ThemePreferenceMenu'

interface AccountMenuProps {
  readonly unreadCount: number
  readonly onOpenCategory: (category: SettingsCategory) => void
}

export function AccountMenu({ unreadCount, onOpenCategory }: AccountMenuProps) {
  const user = useAuthStore((state) => state.user)
  // Trimming comes first and `||` also catches the empty string, so a nickname of '  ' becomes ''
  // and then '学习者', just as a missing user does.
  const nickname = user?.nickname?.trim() || '学习者'
  const email = user?.email || '暂时获取不到邮箱'
  // The menu's state is kept here rather than inside the menu, because the sidebar hook below must
  // be able to change it too.
  const [isOpen, setIsOpen] = useState(false)
  // Kept apart from the menu's state, with the dialog drawn beside the menu and not in it, so the
  // confirmation remains when the menu closes.
  const [isLeaving, setIsLeaving] = useState(false)
  // The two halves belong together: the items hand in what is to follow, and the menu reports
  // through `onOpenChangeComplete` that its closing is complete. Unless that is passed to the
  // menu, the actions have no signal to wait for.
  const { afterClosing, onOpenChangeComplete } = useAfterClosing()
  useClosingWithSidebar(isOpen, setIsOpen)

  // The trigger shows unread notifications in one of two ways: a dot on the icon while the sidebar
  // is collapsed to icons, and the count beside the label otherwise. The opposite `group-data`
  // classes keep them from showing together, so they must be changed as a pair. The aria-label
  // gives the count in either state, and in full where the badge shortens it.
  return (
    <>
      <DropdownMenu open={isOpen} onOpenChange={setIsOpen} onOpenChangeComplete={onOpenChangeComplete}>
        <DropdownMenuTrigger
          render={<SidebarMenuButton className="text-control-sm" />}
          aria-label={`打开账号菜单，${email}${unreadCount > 0 ? `，${unreadCount} 条未读通知` : ''}`}
        >
          <span className="relative flex">
            <UserCircleIcon />
            {unreadCount > 0 && (
              <span className="absolute -end-1 -top-0.5 hidden size-1.5 rounded-full bg-info ring-2 ring-sidebar group-data-[collapsible=icon]/sidebar:block" />
            )}
          </span>
          <span className={sidebarLabelClass}>{SETTINGS_CATEGORY_LABEL.account}</span>
          <UnreadBadge count={unreadCount} className="group-data-[collapsible=icon]/sidebar:hidden" />
        </DropdownMenuTrigger>
        <DropdownMenuContent side="top" align="start" className="account-menu-surface w-56">
          <DropdownMenuGroup>
            <DropdownMenuLabel className="truncate text-foreground">{nickname}</DropdownMenuLabel>
            <DropdownMenuLabel className="truncate pt-0 font-normal">{email}</DropdownMenuLabel>
          </DropdownMenuGroup>
          <DropdownMenuSeparator />
          <DropdownMenuItem onClick={() => afterClosing(() => onOpenCategory('notifications'))}>
            <BellIcon />
            消息通知
            <UnreadBadge count={unreadCount} />
          </DropdownMenuItem>
          <DropdownMenuItem onClick={() => afterClosing(() => onOpenCategory('general'))}>
            <SettingsIcon />
            设置
          </DropdownMenuItem>
          <ThemePreferenceMenu />
          {helpCenterAddress && <HelpCenterItem address={helpCenterAddress} />}
          <DropdownMenuSeparator />
          <DropdownMenuItem variant="destructive" onClick={() => afterClosing(() => setIsLeaving(true))}>
            <SignOutIcon />
            退出登录
          </DropdownMenuItem>
        </DropdownMenuContent>
      </DropdownMenu>
      <LogoutConfirmDialog open={isLeaving} onOpenChange={setIsLeaving} />
    </>
  )
}

function UnreadBadge({ count, className }: { readonly count: number; readonly className?: string }) {
  // Nothing is drawn for zero, so the callers can pass the count without checking it.
  if (count === 0) return null
  // A count of 99 is written out, and 100 becomes '99+', which keeps the badge narrow.
  return (
    <Badge variant="info" size="count" className={mergeClassNames('ms-auto', className)}>
      {count > 99 ? '99+' : count}
    </Badge>
  )
}

/**
 * A menu item rendered as a real link. The aria-label replaces the visible text for screen readers
 * and adds that the page opens in the browser, which sighted users learn from the trailing icon.
 * AccountMenu leaves the item out when there is no address.
 */
function HelpCenterItem({ address }: { readonly address: string }) {
  return (
    <DropdownMenuItem
      render={<a href={address} target="_blank" rel="noopener noreferrer" />}
      aria-label="帮助中心（在浏览器中打开）"
    >
      <QuestionIcon />
      帮助中心
      <ExternalLinkIcon className="ms-auto" />
    </DropdownMenuItem>
  )
}
