import { type AnyRouter, useRouter } from '@tanstack/react-router'

/** Tells whether the application has a page under a route: what would lead nowhere is not offered. */
export function useHasPage(): (route: string) => boolean {
  const { routesByPath } = useRouter<AnyRouter>()
  return (route) => route in routesByPath
}
