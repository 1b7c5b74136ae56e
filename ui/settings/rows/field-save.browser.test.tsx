import { useState } from 'react'
import { flushSync } from 'react-dom'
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
  root = createRoot(document.createElement('div'))
  flushSync(() => root.render(<Row />))
})
afterEach(() => {
  flushSync(() => root.unmount())
  vi.useRealTimers()
})

/** Lets the promises settle and what follows be drawn. */
const drawn = (ms = 0) => vi.advanceTimersByTimeAsync(ms)

test('a failed save takes its value back, unless the learner has changed it again', async () => {
  void row.change(true)
  await drawn()
  expect(row.isOn).toBe(true)
  finish.failed()
  await drawn()
  expect([row.isOn, row.savedField]).toEqual([false, null])

  row.setIsOn(true)
  await drawn()
  void row.change(false)
  await drawn()
  row.setIsOn(true)
  finish.failed()
  await drawn()
  expect(row.isOn).toBe(true)
})

test('the badge of a saved row moves to the next and stays for a moment after the last', async () => {
  void row.change(true, 'first')
  finish.saved()
  await drawn(1_000)
  expect(row.savedField).toBe('first')
  void row.change(false, 'second')
  finish.saved()
  await drawn(1_270)
  expect(row.savedField).toBe('second')
  await drawn(20)
  expect(row.savedField).toBeNull()
})
