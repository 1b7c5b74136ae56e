import { useState } from 'react'
import { useAuthStore } from '@/ui/core/auth/auth-store'
import { Badge } from '@/ui/kit/buttons/Badge'
import { ExternalLinkIcon, QuestionIcon, SignOutIcon, UserCircleIcon } from '@/ui/kit/icons/icons'
import {
  DropdownMenu,
  DropdownMenuContent,
  DropdownMenuGroup,
  DropdownMenuItem,
  DropdownMenuLabel,
  DropdownMenuSeparator,
  DropdownMenuTrigger,
} from '@/ui/kit/popups/dropdown-menu'
import { SidebarMenuButton, sidebarLabelClass } from '@/ui/kit/sidebar/SidebarMenuButton'
import { useClosingWithSidebar } from '@/ui/kit/sidebar/use-closing-with-sidebar'
import { LogoutConfirmDialog } from '@/ui/settings/account/LogoutConfirmDialog'
import { helpCenterAddress } from './help-center'
import { ThemePreferenceMenu } from './ThemePreferenceMenu'

export function AccountMenu({ unreadCount }: { readonly unreadCount: number }) {
  const user = useAuthStore((state) => state.user)
  const nickname = user?.nickname?.trim() || '学习者'
  const email = user?.email || '暂时获取不到邮箱'
  const [isOpen, setIsOpen] = useState(false)
  const [wantsToLeave, setWantsToLeave] = useState(false)
  const [isLeaving, setIsLeaving] = useState(false)
  useClosingWithSidebar(isOpen, setIsOpen)

  /** A dialog that opened beside the closing menu would lose the focus to it. */
  function finishChange(open: boolean) {
    if (open || !wantsToLeave) return
    setWantsToLeave(false)
    setIsLeaving(true)
  }

  return (
    <>
      <DropdownMenu open={isOpen} onOpenChange={setIsOpen} onOpenChangeComplete={finishChange}>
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
          <span className={sidebarLabelClass}>我的账号</span>
          {unreadCount > 0 && (
            <Badge
              variant="info"
              size="count"
              className="ms-auto group-data-[collapsible=icon]/sidebar:hidden"
            >
              {unreadCount > 99 ? '99+' : unreadCount}
            </Badge>
          )}
        </DropdownMenuTrigger>
        <DropdownMenuContent side="top" align="start" className="account-menu-surface w-56">
          <DropdownMenuGroup>
            <DropdownMenuLabel className="truncate text-foreground">{nickname}</DropdownMenuLabel>
            <DropdownMenuLabel className="truncate pt-0 font-normal">{email}</DropdownMenuLabel>
          </DropdownMenuGroup>
          <DropdownMenuSeparator />
          <ThemePreferenceMenu />
          {helpCenterAddress && <HelpCenterItem address={helpCenterAddress} />}
          <DropdownMenuSeparator />
          <DropdownMenuItem variant="destructive" onClick={() => setWantsToLeave(true)}>
            <SignOutIcon />
            退出登录
          </DropdownMenuItem>
        </DropdownMenuContent>
      </DropdownMenu>
      <LogoutConfirmDialog open={isLeaving} onOpenChange={setIsLeaving} />
    </>
  )
}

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
