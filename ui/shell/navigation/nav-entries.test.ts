/*
 * Checks which window title and which immersive state a path gives, with paths at the edges where
 * one begins like another.
 */
import { expect, it } from 'vitest'
import { isImmersiveSessionRoute } from '@/ui/shell/route-frame/immersive-routes'
import { windowTitleFor } from './nav-entries'

// `/learning` begins like `/learn` but has no slash after it, so it gets the bare title.
it.each([
  ['/dashboard', '首页 · 岚帆'],
  ['/dashboard/more', '岚帆'],
  ['/book-plan', '词书计划 · 岚帆'],
  ['/book-planner', '岚帆'],
  ['/learn/fsrs/1', '词书计划 · 岚帆'],
  ['/learning', '岚帆'],
  ['/recap/sweep', '词书计划 · 岚帆'],
  ['/data-center', '数据中心 · 岚帆'],
  ['/vocabulary/batch-study', '生词本 · 岚帆'],
])('the window on %s is called %s', (path, title) => {
  expect(windowTitleFor(path)).toBe(title)
})

it.each([
  ['/learn/speed/1', true],
  ['/learn/preview/1/study/3', false],
  ['/vocabulary/batch-study', true],
  ['/vocabulary/batch-study/1', false],
])('a session on %s has the window for itself: %s', (path, isImmersive) => {
  expect(isImmersiveSessionRoute(path)).toBe(isImmersive)
})
