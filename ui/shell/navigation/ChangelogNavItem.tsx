/*
 * Draws the sidebar's entry for the release notes, and leaves the opening of them to its parent.
 */
import { MegaphoneIcon } from '@/ui/kit/icons/icons'
import { SidebarMenuButton, sidebarLabelClass } from '@/ui/kit/sidebar/SidebarMenuButton'
import { SidebarMenuItem } from '@/ui/kit/sidebar/SidebarMenuItem'
import { useChangelogSeen } from '@/ui/settings/release-notes/changelog-seen'

/**
 * One text for the tooltip, the visible label and the spoken name, so the three can't drift apart.
 */
const name = '更新日志'

/** Marked by a dot until the learner has looked at the newest release note. */
export function ChangelogNavItem({ onOpen }: { readonly onOpen: () => void }) {
  // The dot below has no text of its own, so the same flag also extends the aria-label; otherwise
  // a screen reader would not learn of unread notes.
  const { hasUnread } = useChangelogSeen()
  return (
    <SidebarMenuItem>
      <SidebarMenuButton
        className="text-control-sm"
        tooltip={name}
        aria-label={hasUnread ? `${name}，有未读内容` : name}
        onClick={onOpen}
      >
        <span className="relative flex">
          <MegaphoneIcon />
          {hasUnread && (
            <span className="absolute -end-1 -top-0.5 size-1.5 rounded-full bg-info ring-2 ring-sidebar" />
          )}
        </span>
        <span className={sidebarLabelClass}>{name}</span>
      </SidebarMenuButton>
    </SidebarMenuItem>
  )
}
