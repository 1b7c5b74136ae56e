import type { LinkProps } from '@tanstack/react-router'
import type { ComponentType } from 'react'
import type { PairedIconProps } from '@/ui/kit/icons/icon'
import {
  BookOpenIcon,
  ChartBarIcon,
  HomeIcon,
  TreeStructureIcon,
  VocabularyBookIcon,
} from '@/ui/kit/icons/icons'

/** The page itself, or it with all below it. */
interface NavRoute {
  readonly kind: 'exact' | 'family'
  readonly path: string
}

export interface NavPage {
  readonly label: string
  readonly icon: ComponentType<PairedIconProps>
  readonly href: NonNullable<LinkProps['to']>
  /** Where the learner is still on the entry's page; without them, only on the page itself. */
  readonly activeRoutes?: readonly NavRoute[]
}

/** Opens beside the sidebar and leaves the page as it is. */
interface NavAction {
  readonly action: 'calendar-popover'
}

const isPage = (entry: NavPage | NavAction): entry is NavPage => 'href' in entry

/** The entries of the sidebar, in its order. */
export const sidebarNavEntries: readonly (NavPage | NavAction)[] = [
  { label: '首页', icon: HomeIcon, href: '/dashboard' },
  {
    label: '词书计划',
    icon: BookOpenIcon,
    href: '/book-plan',
    activeRoutes: [
      { kind: 'exact', path: '/book-plan' },
      { kind: 'family', path: '/learn' },
      { kind: 'family', path: '/recap' },
    ],
  },
  { label: '词根澜越', icon: TreeStructureIcon, href: '/root-quorvane' },
  {
    label: '生词本',
    icon: VocabularyBookIcon,
    href: '/vocabulary',
    activeRoutes: [{ kind: 'family', path: '/vocabulary' }],
  },
  { action: 'calendar-popover' },
  { label: '数据中心', icon: ChartBarIcon, href: '/data-center' },
]

/** Those that are pages; the first has the key 1. */
export const navPages: readonly NavPage[] = sidebarNavEntries.filter(isPage)

function matchesNavRoute(path: string, route: NavRoute): boolean {
  return path === route.path || (route.kind === 'family' && path.startsWith(`${route.path}/`))
}

export function isNavPageActive({ href, activeRoutes }: NavPage, path: string): boolean {
  return activeRoutes ? activeRoutes.some((route) => matchesNavRoute(path, route)) : path === href
}

/** What the window is called on a page, after its entry in the sidebar. */
export function windowTitleFor(path: string): string {
  const active = navPages.find((page) => isNavPageActive(page, path))
  return active ? `${active.label} · 岚帆` : '岚帆'
}
