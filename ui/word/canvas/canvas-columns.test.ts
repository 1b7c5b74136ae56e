/*
 * Runs the column rules against the real preferences store and reads the outcome back through
 * canvasColumnsView, so the tests see sides rather than raw flags. The store is shared by the
 * tests, so each begins by switching the hiding permission off and on, and a test whose result
 * depends on the side sets the root side first.
 */
import { beforeEach, expect, test } from 'vitest'
import { useLocalPreferencesStore } from '@/ui/core/preferences/preferences-store'
import type { WingSide } from '@/ui/kit/columns/triptych-layout'
import {
  canvasColumnsView,
  setCanvasColumnHidingAllowed,
  setCanvasColumnShown,
  toggleCanvasColumnAt,
  toggleCanvasFocusMode,
} from './canvas-columns'

function stand(rootSide: WingSide): void {
  useLocalPreferencesStore
    .getState()
    .applyUserSettingsPatch({ learning: { learn_detail_root_side: rootSide } })
}

function shown() {
  const { canvasColumns, learning } = useLocalPreferencesStore.getState()
  return canvasColumnsView(canvasColumns, learning.learn_detail_root_side).shown
}

beforeEach(() => {
  // Off comes first because losing the permission is expected to bring both columns back, which
  // clears flags an earlier test left set.
  setCanvasColumnHidingAllowed(false)
  setCanvasColumnHidingAllowed(true)
})

test('a side is hidden with whatever stands there, and follows it to the other side', () => {
  stand('right')
  toggleCanvasColumnAt('left')
  expect(shown()).toEqual({ left: false, right: true })
  stand('left')
  // With the root on the right, the left toggle hid the sentence; the same flag now hides the
  // right side.
  expect(shown()).toEqual({ left: true, right: false })
  toggleCanvasColumnAt('right')
  expect(shown()).toEqual({ left: true, right: true })
})

test('focus mode hides what is left, and then brings back both', () => {
  stand('left')
  setCanvasColumnShown('sentence', false)
  toggleCanvasFocusMode()
  // The root was still shown, so the first toggle hides both instead of restoring the sentence.
  expect(shown()).toEqual({ left: false, right: false })
  toggleCanvasFocusMode()
  expect(shown()).toEqual({ left: true, right: true })
})

test('without the permission nothing stays hidden', () => {
  setCanvasColumnShown('root', false)
  setCanvasColumnHidingAllowed(false)
  toggleCanvasFocusMode()
  expect(shown()).toEqual({ left: true, right: true })
})
