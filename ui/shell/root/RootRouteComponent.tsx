import { Outlet } from '@tanstack/react-router'
import { Toaster } from '@/ui/kit/toasts/Toaster'

export function RootRouteComponent() {
  return (
    <>
      <Outlet />
      <Toaster />
    </>
  )
}
