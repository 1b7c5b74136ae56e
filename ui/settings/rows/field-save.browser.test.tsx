/*
 * Runs useOptimisticFieldSave in a bare component and checks what becomes of the value and the
 * badge when a save ends. Row hands each render's result to the module's row, and the save's
 * promise leaves its two endings in finish. Fake timers make the badge's moment exact.
 */
import { act, useState } from 'react'
import { createRoot, type Root } from 'react-dom/client'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { useOptimisticFieldSave } from './use-optimistic-field-save'

let root: Root
let row: ReturnType<typeof useRow>
let finish: { saved(): void; failed(): void }

/** One switch of a settings pane whose saving the test ends as it likes. */
function useRow() {
  const [isOn, setIsOn] = useState(false)
  const saving = useOptimisticFieldSave(
    () =>
      new Promise((resolve, reject) => {
        // The executor runs as soon as the save is called, so finish is set once change returns,
        // and it belongs to the latest save.
        finish = { saved: () => resolve(null), failed: () => reject(new Error('full')) }
      }),
  )
  const change = (next: boolean, field = 'switch') =>
    saving.saveField({ data: {}, field, next, previous: isOn, setValue: setIsOn })
  return { isOn, setIsOn, change, savedField: saving.savedField }
}

function Row() {
  row = useRow()
  return null
}

beforeEach(() => {
  vi.useFakeTimers()
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true)
  root = createRoot(document.createElement('div'))
  act(() => root.render(<Row />))
})
afterEach(() => {
  act(() => root.unmount())
  vi.unstubAllGlobals()
  vi.useRealTimers()
})

/** Returns when the promises have settled and all that follows is drawn. */
const after = (change: () => void, ms = 0) =>
  act(async () => {
    change()
    await vi.advanceTimersByTimeAsync(ms)
  })

test('a failed save takes its value back, unless the learner has changed it again', async () => {
  await after(() => void row.change(true))
  expect(row.isOn).toBe(true)
  await after(() => finish.failed())
  expect([row.isOn, row.savedField]).toEqual([false, null])

  await after(() => row.setIsOn(true))
  // This save sends false. By the time it fails the row shows true again, which isn't what was
  // sent, so the value is left alone.
  await after(() => void row.change(false))
  await after(() => row.setIsOn(true))
  await after(() => finish.failed())
  expect(row.isOn).toBe(true)
})

test('the badge of a saved row moves to the next and stays for a moment after the last', async () => {
  await after(() => void row.change(true, 'first'))
  await after(() => finish.saved(), 1_000)
  expect(row.savedField).toBe('first')
  await after(() => void row.change(false, 'second'))
  // The first badge's timer, if it weren't cleared, would run out within these 1,270 ms and take
  // the second badge with it; the 20 ms below end the second's own.
  await after(() => finish.saved(), 1_270)
  expect(row.savedField).toBe('second')
  await after(() => {}, 20)
  expect(row.savedField).toBeNull()
})
