/*
 * Lays out the sidebar: the pages and the study calendar above, the changelog and the account menu
 * at the foot, and the host of the settings dialog beside it. The path decides which page is
 * marked and whether the digit keys work. Links and keys both take their numbers from `navPages`,
 * so the digit shown for a page is the one that leads to it. The unread count is read once here
 * and handed to both the account menu and the settings.
 */
import { Link, useLocation, useRouter } from '@tanstack/react-router'
import { useMemo, useState } from 'react'
import { StudyCalendarNavItem } from '@/ui/books/calendar/StudyCalendarNavItem'
import { bindingFromCatalog } from '@/ui/core/keys/key-binding'
import { useKeyBindings } from '@/ui/core/keys/use-key-bindings'
import { useLocalPreferencesStore } from '@/ui/core/preferences/preferences-store'
import { Sidebar } from '@/ui/kit/sidebar/Sidebar'
import { SidebarContent } from '@/ui/kit/sidebar/SidebarContent'
import { SidebarFooter } from '@/ui/kit/sidebar/SidebarFooter'
import { SidebarMenu } from '@/ui/kit/sidebar/SidebarMenu'
import { sidebarLabelClass } from '@/ui/kit/sidebar/SidebarMenuButton'
import { SidebarMenuItem } from '@/ui/kit/sidebar/SidebarMenuItem'
import { openSettings } from '@/ui/settings/entries/open-settings'
import { useUnreadNotificationCount } from '@/ui/settings/notifications/use-notifications'
import { openChangelog } from '@/ui/settings/release-notes/open-changelog'
import { isImmersiveSessionRoute } from '@/ui/shell/route-frame/immersive-routes'
import { AccountMenu } from './AccountMenu'
import { ChangelogNavItem } from './ChangelogNavItem'
import { isNavPageActive, navPages, sidebarNavEntries } from './nav-entries'
import { SettingsDialogHost } from './SettingsDialogHost'
import { SidebarNavItem } from './SidebarNavItem'

/** The learner's way between the pages, with their account at its foot. */
export function AppSidebar() {
  // Selecting the pathname alone spares a render when only the search or the hash changes.
  const path = useLocation({ select: ({ pathname }) => pathname })
  const keepsIcons = useLocalPreferencesStore((state) => state.keepCollapsedSidebarIcons)
  // Lifted up from the calendar's entry because the page links need it: while the calendar is
  // open, no page is marked as active.
  const [isCalendarOpen, setCalendarOpen] = useState(false)
  const { unreadCount } = useUnreadNotificationCount()
  // On the routes of an immersive session the digits are left alone, so a key pressed there does
  // not lead away from the page.
  usePageKeys({ enabled: !isImmersiveSessionRoute(path) })

  return (
    <>
      <Sidebar variant="inset" collapsible={keepsIcons ? 'icon' : 'offcanvas'}>
        <SidebarContent>
          <nav aria-label="页面">
            <SidebarMenu>
              {sidebarNavEntries.map((entry) => {
                // An entry with an `action` opens the calendar in place and has no href, so it
                // must be told apart before the fields of a page are read.
                if ('action' in entry) {
                  return (
                    <SidebarMenuItem key={entry.action}>
                      <StudyCalendarNavItem onOpenChange={setCalendarOpen} />
                    </SidebarMenuItem>
                  )
                }
                // The number below comes from the place in `navPages`, not from this loop, since
                // the calendar takes a place in the list but has no digit. With the calendar
                // second, the page after it is still number 2. The search goes by identity, so the
                // entry must be the same object in both lists; a copy would get 0.
                const { label, href, icon: Icon } = entry
                const isActive = !isCalendarOpen && isNavPageActive(entry, path)
                return (
                  <SidebarMenuItem key={href}>
                    <SidebarNavItem
                      label={label}
                      pageNumber={navPages.indexOf(entry) + 1}
                      isActive={isActive}
                    >
                      <Link to={href}>
                        <Icon filled={isActive} />
                        <span className={sidebarLabelClass}>{label}</span>
                      </Link>
                    </SidebarNavItem>
                  </SidebarMenuItem>
                )
              })}
            </SidebarMenu>
          </nav>
        </SidebarContent>
        <SidebarFooter>
          <SidebarMenu>
            <ChangelogNavItem onOpen={() => openChangelog()} />
          </SidebarMenu>
          <AccountMenu unreadCount={unreadCount} onOpenCategory={openSettings} />
        </SidebarFooter>
      </Sidebar>
      <SettingsDialogHost unreadCount={unreadCount} />
    </>
  )
}

/** The digits lead to the pages in their order. */
function usePageKeys({ enabled }: { readonly enabled: boolean }) {
  const router = useRouter()
  // Kept between renders, so that the binding is made anew only if the router changes.
  const bindings = useMemo(
    () => [
      bindingFromCatalog('global.navigate', (digit) => {
        // The digits count from 1 and the array from 0: '1' gives index 0. A digit past the last
        // page, or '0' with its index -1, finds undefined and does nothing.
        const page = navPages[Number(digit) - 1]
        if (page) void router.navigate({ to: page.href })
      }),
    ],
    [router],
  )
  useKeyBindings({ enabled, layer: 'global', bindings })
}
