import { expect, it } from 'vitest'
import { HomeIcon } from '@/ui/kit/icons/icons'
import { isImmersiveSessionRoute } from '@/ui/shell/route-frame/immersive-routes'
import { type NavEntry, sidebarNavEntries, windowTitleFor } from './nav-entries'

const plan: NavEntry = {
  label: '词书计划',
  icon: HomeIcon,
  href: '/',
  activeRoutes: [
    { kind: 'exact', path: '/book-plan' },
    { kind: 'family', path: '/learn' },
  ],
}

it.each([
  ['/dashboard', '首页 · 岚帆'],
  ['/dashboard/more', '岚帆'],
  ['/book-plan', '词书计划 · 岚帆'],
  ['/book-planner', '岚帆'],
  ['/learn/fsrs/1', '词书计划 · 岚帆'],
  ['/learning', '岚帆'],
])('the window on %s is called %s', (path, title) => {
  expect(windowTitleFor(path, [...sidebarNavEntries, plan])).toBe(title)
})

it.each([
  ['/learn/speed/1', true],
  ['/learn/preview/1/study/3', false],
  ['/vocabulary/batch-study', true],
  ['/vocabulary/batch-study/1', false],
])('a session on %s has the window for itself: %s', (path, isImmersive) => {
  expect(isImmersiveSessionRoute(path)).toBe(isImmersive)
})
