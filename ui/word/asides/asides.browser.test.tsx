import { type ReactNode, useLayoutEffect, useRef, useState } from 'react'
import { createPortal } from 'react-dom'
import { expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import {
  useAsideBodyFill,
  useAsideFooterSlot,
  useAsideStackContentIdentity,
  useAsideTitleSlot,
} from './aside-context'
import { AsidePanelStateBlock, EmptyAside } from './aside-states'
import { ContentAside } from './ContentAside'
import { ContentAsideStack, type ContentAsideStackProps } from './ContentAsideStack'

/**
 * Without a host the row stays where the content stands, so it isn't lost when the panel closes.
 */
const inPlaceOr = (host: HTMLElement | null, row: ReactNode) => (host ? createPortal(row, host) : row)

function Roots({ word }: { readonly word: string }) {
  const title = useAsideTitleSlot(true)
  const footer = useAsideFooterSlot(true)
  return (
    <>
      {inPlaceOr(title, <button type="button">{word} 的词根</button>)}
      <p>{word}</p>
      {inPlaceOr(footer, <button type="button">下一条</button>)}
    </>
  )
}

/**
 * Finds the panel by the role region, which a labelled section has; this works for the workspace
 * surface, not for an inline one.
 */
const titleRow = () => page.getByRole('region').element().querySelector('[data-slot=panel-top-row]')

const titleColumn = () => document.querySelector('[data-slot=content-aside-title-column]')

/**
 * The same word is the content key and the React key, so another word starts a fade and mounts a
 * new Roots.
 */
function CollapsiblePanel({ word }: { readonly word: string }) {
  const [open, onOpenChange] = useState(true)
  return (
    <div style={{ height: 400, width: 300 }}>
      <ContentAside
        title="词根"
        surface={{ kind: 'workspace', contentKey: word }}
        collapse={{ open, onOpenChange }}
      >
        <Roots key={word} word={word} />
      </ContentAside>
    </div>
  )
}

it('lends its title row and a footer to the content while it is open', async () => {
  drawOnPage(<CollapsiblePanel word="abandon" />)
  expect(titleRow()?.textContent).toBe('abandon 的词根')
  await expect.element(page.getByRole('button', { name: '下一条' })).toBeVisible()

  await page.getByRole('button', { name: '收起词根' }).click()
  expect(titleRow()?.textContent).toBe('词根')
  // The content's two buttons now stand inside the hidden body, where a query by role doesn't find
  // them; the one left is the button that opens the panel again.
  expect(page.getByRole('button').elements()).toHaveLength(1)

  await page.getByRole('button', { name: '展开词根' }).click()
  expect(titleRow()?.textContent).toBe('abandon 的词根')
})

it('shows only the newer of two title rows while one content fades into the next', async () => {
  drawOnPage(<CollapsiblePanel word="abandon" />)
  // Follows the first drawing at once, so the check below looks at the panel without waiting for a
  // fade to end.
  drawOnPage(<CollapsiblePanel word="benefit" />)
  expect(
    page
      .getByRole('button', { name: /的词根/ })
      .elements()
      .map((row) => row.textContent),
  ).toEqual(['benefit 的词根'])
  // Waits until the old word has left the page, then makes sure that its leaving didn't take the
  // newer row along.
  await expect.poll(() => page.getByText('abandon').elements().length).toBe(0)
  expect(titleRow()?.textContent).toBe('benefit 的词根')
})

it('shows new content from its top', () => {
  const draw = (word: string) =>
    drawOnPage(
      <div style={{ height: 200 }}>
        <ContentAside title="真题" surface={{ kind: 'workspace', contentKey: word }}>
          <div style={{ height: 600 }}>{word}</div>
        </ContentAside>
      </div>,
    )
  const viewport = () => document.querySelector('[data-scroll-view-viewport]')
  draw('abandon')
  viewport()?.scrollTo(0, 300)
  draw('abandon')
  // The same key again is only a redraw, and the position must survive it. Without this check, a
  // panel that jumped to the top on each render would pass too.
  expect(viewport()?.scrollTop).toBe(300)
  draw('benefit')
  expect(viewport()?.scrollTop).toBe(0)
})

function MeasuredTitle({ onWidth }: { readonly onWidth: (width: number) => void }) {
  const host = useAsideTitleSlot(true)
  const rowRef = useRef<HTMLDivElement>(null)
  // Layout effects run before painting. The width is right at this point only if the host already
  // stands in the page; a detached one would give 0.
  useLayoutEffect(() => onWidth(rowRef.current?.clientWidth ?? 0), [onWidth])
  return host && createPortal(<div ref={rowRef} className="w-full" />, host)
}

it('lets a new title row find its width before anything is painted', () => {
  const onWidth = vi.fn()
  drawOnPage(
    <div style={{ width: 300 }}>
      <ContentAside title="词根">
        <MeasuredTitle onWidth={onWidth} />
      </ContentAside>
    </div>,
  )
  // Exactly one call, with the full width of the column: the row neither starts at 0 nor has to be
  // measured again.
  expect(onWidth.mock.calls).toEqual([[titleColumn()?.clientWidth]])
  expect(titleColumn()?.clientWidth).toBeGreaterThan(200)
})

/**
 * Claims the whole body with a single line of text, so its panel's height can't come from the
 * content.
 */
function Filling() {
  useAsideBodyFill(true)
  return <p>例句</p>
}

/**
 * Each line is 20 pixels high, and view is the identity reported to the stack. Height and identity
 * can thus change separately.
 */
function Exam({ view = 'exam', lines = 2 }: { readonly view?: string; readonly lines?: number }) {
  useAsideStackContentIdentity(view)
  return <div style={{ height: lines * 20 }}>{view}</div>
}

/**
 * The name is a suffix: an empty one finds the stack itself, "-bottom" its lower panel.
 */
const part = (name: string) => document.querySelector<HTMLElement>(`[data-slot=content-aside-stack${name}]`)
const heightOf = (name: string) => part(name)?.getBoundingClientRect().height ?? 0
const mode = () => part('')?.dataset.mode
const handle = () => page.getByRole('separator')

/**
 * The props come last, so a test can also take something away: top set to undefined removes the
 * upper panel.
 */
function drawStack(props: Partial<ContentAsideStackProps> = {}) {
  drawOnPage(
    <div style={{ height: 600, width: 300 }}>
      <ContentAsideStack
        contentKey="abandon"
        handleLabel="调整高度"
        top={<EmptyAside title="词根" />}
        bottom={
          <ContentAside title="真题" density="compact">
            <Exam />
          </ContentAside>
        }
        {...props}
      />
    </div>,
  )
}

const aside = (content: ReactNode) => (
  <ContentAside title="真题" density="compact">
    {content}
  </ContentAside>
)

it('gives the lower panel the height of its content, up to a limit', () => {
  drawStack()
  // Two lines make 40 pixels; the rest of the range leaves room for the title row and the
  // paddings.
  expect(heightOf('-bottom')).toBeGreaterThan(80)
  expect(heightOf('-bottom')).toBeLessThan(140)
  expect(heightOf('-top') + heightOf('-handle') + heightOf('-bottom')).toBeCloseTo(600, 0)

  // A hundred lines are 2000 pixels, far over the limit of two fifths: the panel stops at 240 and
  // the rest scrolls.
  drawStack({ bottom: aside(<Exam lines={100} />) })
  expect(heightOf('-bottom')).toBeCloseTo(240, 0)
  const viewport = part('-bottom')?.querySelector('[data-scroll-view-viewport]')
  expect(viewport?.clientHeight).toBeLessThan(240)
  expect(viewport?.scrollHeight).toBeGreaterThan(2000)

  // One line of text, yet 240 pixels, because the body is claimed. With the upper panel collapsed
  // the same content takes the room that is set free.
  drawStack({ bottom: aside(<Filling />) })
  expect(heightOf('-bottom')).toBeCloseTo(240, 0)
  drawStack({ bottom: aside(<Filling />), topCollapsed: true })
  expect(heightOf('-bottom')).toBeGreaterThan(400)

  drawStack({ top: undefined })
  expect(heightOf('-bottom')).toBe(600)
  expect(part('-handle')).toBeNull()
})

it('keeps a dragged height until other content, another view or a collapsed panel comes', async () => {
  drawStack({ bottom: aside(<Exam lines={5} />) })
  const shown = () => Number(handle().element().getAttribute('aria-valuenow'))
  // Waits for a measured share: five lines are 100 pixels, and with the title row the panel passes
  // 120, which is 20 percent of 600.
  await expect.poll(shown).toBeGreaterThan(20)
  const measured = shown()
  const resize = async (key: string) => {
    // Keys go to the focused element, so the handle needs the focus first.
    handle().element().focus()
    await userEvent.keyboard(key)
  }
  await resize('{ArrowUp}')
  expect(mode()).toBe('dragged')
  expect(shown()).toBe(measured + 1)
  // One more line changes the content's height but not its view, and so must not undo the drag.
  drawStack({ bottom: aside(<Exam lines={6} />) })
  expect(mode()).toBe('dragged')

  // Each entry changes one part of the key that the dragged height is tied to.
  for (const change of [
    { contentKey: 'benefit' },
    { bottom: aside(<Exam view="long" />) },
    { topCollapsed: true },
    { bottomCollapsed: true },
  ]) {
    drawStack()
    await resize('{ArrowDown}')
    expect(mode()).toBe('dragged')
    drawStack(change)
    expect(mode()).toBe('auto')
    // The first props bring back the earlier word, view and open panels, but the height dragged
    // under them must not return.
    drawStack()
    expect(mode()).toBe('auto')
  }
})

it('keeps a drag within its limits', async () => {
  drawStack()
  const place = handle().element().getBoundingClientRect()
  const send = (type: string, clientY: number) =>
    handle()
      .element()
      .dispatchEvent(
        new PointerEvent(type, { bubbles: true, pointerId: 1, clientY, clientX: place.left + 10 }),
      )
  expect(place.height).toBeGreaterThan(0)
  // The browser knows no active pointer for events made by a script, and the real method would
  // throw for this id.
  handle().element().setPointerCapture = () => {}
  const bottomOfStack = part('')?.getBoundingClientRect().bottom ?? 0
  send('pointerdown', place.top)
  // Distances are taken from the stack's lower edge. 300 of 600 pixels is 50 percent; 590 would be
  // 98 and stops at 80; 10 would be under 2 and stops at 20.
  for (const [distance, share] of [
    [300, 50],
    [590, 80],
    [10, 20],
  ] as const) {
    send('pointermove', bottomOfStack - distance)
    await expect.poll(() => Math.round(heightOf('-bottom'))).toBe(share * 6)
  }
  send('pointerup', bottomOfStack)
  expect(mode()).toBe('dragged')
})

it('tells the reason of a failure only where it is known', async () => {
  const draw = (error: unknown) =>
    drawOnPage(
      <AsidePanelStateBlock title="句子" emptyText="选中一个词后显示" isLoading={false} error={error} />,
    )
  // A plain error has no known reason, so its internal message must not reach the learner; the
  // alert holds the general text alone.
  draw(new Error('x is undefined'))
  expect(page.getByRole('alert').element().textContent).toBe('句子加载失败')
  // Without an error, and with loading over, the same block falls back to the empty text.
  draw(undefined)
  await expect.element(page.getByText('选中一个词后显示')).toBeVisible()
})
