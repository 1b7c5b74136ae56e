import { useNavigate } from '@tanstack/react-router'
import type { RouteTarget } from './route-target'

interface AnyPlace {
  readonly to: string
  readonly params?: Readonly<Record<string, string>>
  readonly search?: object
}

/** Goes to a place whose page the router may not know yet. `useNavigate` alone does once it knows them all. */
export function useGoTo(): (target: RouteTarget, how?: { readonly replace: boolean }) => Promise<void> {
  const navigate = useNavigate()
  return (place: AnyPlace, how) => navigate({ ...place, ...how })
}
