/*
 * Checks in a real browser that a highlight does not end while its entry is out of sight.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { ScrollView } from '@/ui/kit/surfaces/ScrollView'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { useHighlightEnd } from './use-highlight-end'
import { WordTileShell } from './word-tile-surface'

afterEach(() => {
  vi.useRealTimers()
})

function List({ onEnd }: { readonly onEnd: () => void }) {
  useHighlightEnd('far', onEnd)
  return (
    <div style={{ height: 200 }}>
      <ScrollView height="full">
        <div style={{ height: 1000 }} />
        <WordTileShell highlighted>far</WordTileShell>
      </ScrollView>
    </div>
  )
}

it('leaves an entry lit up until the list has come to it, however late that is', () => {
  // Only timeouts are faked; layout and scrolling stay the browser's own.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const onEnd = vi.fn(() => vi.clearAllTimers())
  drawOnPage(<List onEnd={onEnd} />)
  // Each time the wait runs out, the entry is still below 1000 pixels of filler in a 200 pixel
  // box, so the wait begins again.
  vi.advanceTimersByTime(5000)
  expect(onEnd).not.toHaveBeenCalled()
  document.querySelector('[data-highlighted]')?.scrollIntoView()
  vi.advanceTimersByTime(1000)
  expect(onEnd).toHaveBeenCalledOnce()
})
