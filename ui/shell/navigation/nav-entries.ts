import type { LinkProps } from '@tanstack/react-router'
import type { ComponentType } from 'react'
import type { PairedIconProps } from '@/ui/kit/icons/icon'
import { HomeIcon, TreeStructureIcon } from '@/ui/kit/icons/icons'

/** The page itself, or it with all below it. */
interface NavRoute {
  readonly kind: 'exact' | 'family'
  readonly path: string
}

export interface NavEntry {
  readonly label: string
  readonly icon: ComponentType<PairedIconProps>
  readonly href: NonNullable<LinkProps['to']>
  /** Where the learner is still on the entry's page; without them, only on the page itself. */
  readonly activeRoutes?: readonly NavRoute[]
}

/** The pages of the sidebar, in its order; the first has the key 1. */
export const sidebarNavEntries: readonly NavEntry[] = [
  { label: '首页', icon: HomeIcon, href: '/dashboard' },
  { label: '词根澜越', icon: TreeStructureIcon, href: '/root-quorvane' },
]

function matchesNavRoute(path: string, route: NavRoute): boolean {
  return path === route.path || (route.kind === 'family' && path.startsWith(`${route.path}/`))
}

export function isNavEntryActive({ href, activeRoutes }: NavEntry, path: string): boolean {
  return activeRoutes ? activeRoutes.some((route) => matchesNavRoute(path, route)) : path === href
}

/** What the window is called on a page, after its entry in the sidebar. */
export function windowTitleFor(path: string, entries = sidebarNavEntries): string {
  const active = entries.find((entry) => isNavEntryActive(entry, path))
  return active ? `${active.label} · 岚帆` : '岚帆'
}
