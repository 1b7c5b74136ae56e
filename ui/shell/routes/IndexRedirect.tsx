import { useNavigate } from '@tanstack/react-router'
import { useEffect } from 'react'
import { useAuthStore } from '@/ui/core/auth/auth-store'
import { LaunchTransition } from '@/ui/shell/route-frame/LaunchTransition'
import { firstAddress } from './first-address'

/** Stands in the window for as long as it is not known who is signed in. */
export function IndexRedirect() {
  const navigate = useNavigate()
  const href = useAuthStore(firstAddress)

  useEffect(() => {
    if (href) void navigate({ href, replace: true })
  }, [href, navigate])

  return <LaunchTransition dark />
}
