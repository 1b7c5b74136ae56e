import { useQuery } from '@tanstack/react-query'
import { getDesktopBridge } from './desktop-runtime'

/** Null where there is no host to ask. */
async function fetchAppVersion(): Promise<string | null> {
  const bridge = getDesktopBridge()
  if (typeof bridge?.getAppVersion !== 'function') return null
  const version = await bridge.getAppVersion().catch(() => null)
  return version || null
}

/** The version that runs, which may be newer than the page. Null until the host has told it. */
export function useAppVersion(): string | null {
  const { data = null } = useQuery({
    queryKey: ['desktop', 'app-version'],
    queryFn: fetchAppVersion,
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: Number.POSITIVE_INFINITY,
  })
  return data
}
