import { Outlet, useLocation } from '@tanstack/react-router'
import { AppWorkspace } from '@/ui/kit/page/AppWorkspace'
import { AppSidebarProvider } from '@/ui/kit/sidebar/AppSidebarProvider'
import { SidebarInset } from '@/ui/kit/sidebar/SidebarInset'
import { AppSidebar } from '@/ui/shell/navigation/AppSidebar'
import { windowTitleFor } from '@/ui/shell/navigation/nav-entries'
import { OsSupportNotice } from '@/ui/shell/notices/OsSupportNotice'
import { AppRouteTransition } from '@/ui/shell/route-frame/AppRouteTransition'
import { LaunchTransition } from '@/ui/shell/route-frame/LaunchTransition'
import { SessionWatch } from '@/ui/shell/session-watch/SessionWatch'
import { AppChrome } from '@/ui/shell/top-bar/AppChrome'
import { OfflineSyncWatch } from './OfflineSyncWatch'
import { SkipLink } from './SkipLink'
import { useAuthGuard } from './use-auth-guard'

const MAIN_ID = 'main-content'

/** Holds every page of a learner who is signed in, and what watches over them all. */
export function AppLayout() {
  const { authChecked } = useAuthGuard()
  if (!authChecked) return <LaunchTransition dark />
  return (
    <>
      <SessionWatch />
      <OfflineSyncWatch />
      <OsSupportNotice allowed />
      <SkipLink targetId={MAIN_ID} />
      <AppSidebarProvider>
        <AppSidebar />
        <AppChrome />
        <SidebarInset frameless id={MAIN_ID} tabIndex={-1} className="overflow-hidden">
          <AppWorkspace>
            <CurrentPage />
          </AppWorkspace>
        </SidebarInset>
      </AppSidebarProvider>
    </>
  )
}

function CurrentPage() {
  const path = useLocation({ select: ({ pathname }) => pathname })
  return (
    <AppRouteTransition documentTitle={windowTitleFor(path)} focusTargetId={MAIN_ID}>
      <Outlet />
    </AppRouteTransition>
  )
}
