/*
 * Draws the frame around every signed-in page: sidebar, top bar and the workspace in which the
 * router's outlet changes. The guard comes first, and until it has let the learner through only
 * the launch screen is drawn, so neither the watches nor a page are mounted. After that the
 * watches stand beside the pages rather than inside them, and so outlast a change of page.
 */
import '@/ui/kit/theme/rare-fonts.css'
import { Outlet, useLocation } from '@tanstack/react-router'
import type { ReactNode } from 'react'
import { StartTodayLearningProvider } from '@/ui/books/day-actions/start-today-learning'
import { useStartTodayLearning } from '@/ui/books/day-actions/use-start-today-learning'
import { AppWorkspace } from '@/ui/kit/page/AppWorkspace'
import { AppSidebarProvider } from '@/ui/kit/sidebar/AppSidebarProvider'
import { SidebarInset } from '@/ui/kit/sidebar/SidebarInset'
import { AppSidebar } from '@/ui/shell/navigation/AppSidebar'
import { windowTitleFor } from '@/ui/shell/navigation/nav-entries'
import { AppRouteTransition } from '@/ui/shell/route-frame/AppRouteTransition'
import { LaunchTransition } from '@/ui/shell/route-frame/LaunchTransition'
import { SessionWatch } from '@/ui/shell/session-watch/SessionWatch'
import { AppChrome } from '@/ui/shell/top-bar/AppChrome'
import { BookAutoPromptGate } from './BookAutoPromptGate'
import { ContentVersionWatch } from './ContentVersionWatch'
import { OfflineSyncWatch } from './OfflineSyncWatch'
import { SkipLink } from './SkipLink'
import { useAuthGuard } from './use-auth-guard'

/**
 * One id ties three places together: the skip link moves the focus to it, the route transition
 * gets it as its focus target, and SidebarInset carries it. The tabIndex of -1 there lets code
 * focus the element without making it a stop for Tab.
 */
const MAIN_ID = 'main-content'

/** Holds every page of a learner who is signed in, and what watches over them all. */
export function AppLayout() {
  const { authChecked } = useAuthGuard()
  if (!authChecked) return <LaunchTransition dark />
  return (
    <>
      <SessionWatch />
      <OfflineSyncWatch />
      <ContentVersionWatch />
      <BookAutoPromptGate />
      <SkipLink targetId={MAIN_ID} />
      <TodayLearning>
        <AppSidebarProvider>
          <AppSidebar />
          <AppChrome />
          <SidebarInset frameless id={MAIN_ID} tabIndex={-1} className="overflow-hidden">
            <AppWorkspace>
              <CurrentPage />
            </AppWorkspace>
          </SidebarInset>
        </AppSidebarProvider>
      </TodayLearning>
    </>
  )
}

/** Lets every part of the frame start today's learning. */
function TodayLearning({ children }: { readonly children: ReactNode }) {
  return <StartTodayLearningProvider value={useStartTodayLearning()}>{children}</StartTodayLearningProvider>
}

function CurrentPage() {
  // Selecting the path alone spares a new render when only the search or the hash changes.
  const path = useLocation({ select: ({ pathname }) => pathname })
  return (
    <AppRouteTransition documentTitle={windowTitleFor(path)} focusTargetId={MAIN_ID}>
      <Outlet />
    </AppRouteTransition>
  )
}
