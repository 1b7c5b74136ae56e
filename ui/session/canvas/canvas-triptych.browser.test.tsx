/*
 * Measures the columns of the word canvas in a real browser, so that nothing shifts when a word
 * arrives or is revealed. The bare triptych gives the reference places, once with its wings and
 * once without, and the session card is then held against them.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import type { ReactNode } from 'react'
import { expect, it } from 'vitest'
import { createPopoverHandle } from '@/ui/kit/popups/popover-handle'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { decideWord } from '@/ui/word/detail/word-details.fixture'
import { MarkupPopoverControllerContext } from '@/ui/word/links/markup-popover'
import { CanvasTriptych } from './CanvasTriptych'
import { SessionWordCard } from './SessionWordCard'

/**
 * No query runs, so the panels are drawn without a server.
 */
const client = new QueryClient({ defaultOptions: { queries: { enabled: false } } })
const popover = createPopoverHandle()
const closedPopovers = { getHandle: () => popover, openFromTrigger: () => false }

/**
 * The width is also the key: another width mounts everything anew, while the same width updates
 * what is there.
 */
const draw = (content: ReactNode, width = 1100) =>
  drawOnPage(
    <QueryClientProvider client={client}>
      <MarkupPopoverControllerContext value={closedPopovers}>
        <div key={width} style={{ width, height: 500 }}>
          {content}
        </div>
      </MarkupPopoverControllerContext>
    </QueryClientProvider>,
  )

/**
 * Left edge and width in whole pixels, or undefined for a column that isn't there.
 */
const places = () =>
  ['[data-wing=left]', '[data-slot=canvas-triptych-center-card]', '[data-wing=right]'].map((selector) => {
    const box = document.querySelector(selector)?.getBoundingClientRect()
    return box && [Math.round(box.left), Math.round(box.width)]
  })
const panelsAt = (side: string) =>
  [...document.querySelectorAll(`[data-wing=${side}] [aria-label$=面板]`)].map((panel) => panel.ariaLabel)

it('keeps every column where the word will have it', () => {
  draw(<CanvasTriptych />, 0)
  const placeholder = document.querySelector('[data-slot=canvas-triptych-placeholder]') ?? document.body
  expect(getComputedStyle(placeholder).visibility).toBe('hidden')

  draw(<CanvasTriptych />)
  const revealed = places()
  expect(panelsAt('left')).toEqual(['词根词缀分析面板', '真题面板'])
  draw(<CanvasTriptych revealed={false} />)
  const [left, centre, right] = places()
  expect([left, right]).toEqual([undefined, undefined])
  draw(<CanvasTriptych rootSide="right" />)
  expect([panelsAt('left'), panelsAt('right')]).toEqual([['长难句面板'], ['词根词缀分析面板', '真题面板']])

  draw(<SessionWordCard word={decideWord} hasJudged detailsLayout="canvas" />)
  expect(places()).toEqual(revealed)
  // The canvas brings its own header; one more from the card around it would make two.
  expect(document.querySelectorAll('header')).toHaveLength(1)
  // The new key mounts a fresh card, so nothing revealed for the judged word is carried over.
  draw(<SessionWordCard key="next" word={decideWord} hasJudged={false} detailsLayout="canvas" />)
  expect(places()[1]).toEqual(centre)
})
