import { Outlet } from '@tanstack/react-router'
import { useState } from 'react'
import { Button } from '@/ui/kit/buttons/Button'
import { LogoutConfirmDialog } from '@/ui/settings/account/LogoutConfirmDialog'
import { AppRouteTransition } from '@/ui/shell/route-frame/AppRouteTransition'
import { LaunchTransition } from '@/ui/shell/route-frame/LaunchTransition'
import { useAuthGuard } from './use-auth-guard'

/** Holds every page of a learner who is signed in. */
export function AppLayout() {
  const { authChecked } = useAuthGuard()
  const [isLeaving, setIsLeaving] = useState(false)
  if (!authChecked) return <LaunchTransition dark />
  return (
    <div className="flex h-dvh">
      <nav className="flex w-40 flex-col justify-end border-e p-4">
        <Button variant="ghost" onClick={() => setIsLeaving(true)}>
          退出登录
        </Button>
      </nav>
      <main id="main-content" tabIndex={-1} className="min-w-0 flex-1">
        <AppRouteTransition documentTitle="首页 · 岚帆" focusTargetId="main-content">
          <Outlet />
        </AppRouteTransition>
      </main>
      <LogoutConfirmDialog open={isLeaving} onOpenChange={setIsLeaving} />
    </div>
  )
}
