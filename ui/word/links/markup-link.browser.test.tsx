/*
 * Checks in a real browser what a link asks of the popover controller and what the page shows
 * afterwards. The links are drawn with a controller that records each request and then allows or
 * refuses it, beside a popover tied to the same handle. The tests press links and compare the
 * recorded requests with whether the popover's text is on the page. Both are looked at, because a
 * refused request is recorded too but must open nothing.
 */
import type { ReactNode } from 'react'
import { expect, it } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { Popover, PopoverContent } from '@/ui/kit/popups/popover'
import { createPopoverHandle } from '@/ui/kit/popups/popover-handle'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { MarkupLink } from './MarkupLink'
import { MarkContextProvider } from './mark-context'
import { MarkupPopoverControllerContext, type MarkupPopoverRequest } from './markup-popover'
import { ChainContextBookProvider, ExampleScopeBookProvider, MarkupSourceProvider } from './reading-contexts'

/**
 * The returned array starts empty and fills as links are pressed, so read it after the clicks.
 * Each call makes its own, which keeps tests apart.
 */
function drawLinks(children: ReactNode, { refuses = false } = {}) {
  const handle = createPopoverHandle()
  const requests: MarkupPopoverRequest[] = []
  const controller = {
    // Gives the same handle for every layer, the one that the popover below listens to.
    getHandle: () => handle,
    openFromTrigger: (request: MarkupPopoverRequest) => {
      requests.push(request)
      return !refuses
    },
  }
  drawOnPage(
    <MarkupPopoverControllerContext value={controller}>
      {children}
      <Popover handle={handle}>
        <PopoverContent>释义</PopoverContent>
      </Popover>
    </MarkupPopoverControllerContext>,
  )
  return requests
}

/**
 * Serves both as props and as the expected part of a request. Without "as const" the type 'word'
 * would widen to string.
 */
const act = { identifier: 'act', targetType: 'word', targetId: 'w1' } as const

it('opens with the place at which the link was read', async () => {
  // The order of the providers counts: MarkupSourceProvider builds its source with the book of the
  // ChainContextBookProvider around it, and without a book there the source would be null.
  const requests = drawLinks(
    <MarkContextProvider value={{ entry_context: 'preview', book_id: 'b1' }}>
      <ChainContextBookProvider bookId="b1">
        <ExampleScopeBookProvider bookId="">
          <MarkupSourceProvider source={{ type: 'word', id: 'w0', field: 'memory_markup' }}>
            <MarkupLink {...act} />
          </MarkupSourceProvider>
        </ExampleScopeBookProvider>
      </ChainContextBookProvider>
    </MarkContextProvider>,
  )
  await userEvent.click(page.getByRole('button', { name: 'act' }))
  await expect.element(page.getByText('释义')).toBeVisible()
  // Extra keys in a request are let through, but the length of the array must match, so this also
  // proves that one click made one request.
  expect(requests).toMatchObject([
    {
      ...act,
      source: { source_type: 'word', source_id: 'w0', source_context_book_id: 'b1' },
      exampleScopeBookId: null,
      markEntry: { context: { entry_context: 'preview', book_id: 'b1' } },
    },
  ])
})

it('stays closed when the open is refused, by mouse and by keyboard', async () => {
  const requests = drawLinks(<MarkupLink {...act} />, { refuses: true })
  const link = page.getByRole('button', { name: 'act' })
  await userEvent.click(link)
  // Enter goes to what has the focus, which is the link after the click. The two requests below
  // show that mouse and keyboard both reach the controller.
  await userEvent.keyboard('{Enter}')
  expect(requests).toHaveLength(2)
  await expect.element(link).toHaveAttribute('aria-expanded', 'false')
  expect(page.getByText('释义').elements()).toEqual([])
})

it('makes a trigger of any content, and leaves a link a link', async () => {
  let pressed = 0
  const requests = drawLinks(
    <>
      <MarkupLink {...act}>
        <div onClickCapture={() => pressed++}>一块</div>
      </MarkupLink>
      <MarkupLink {...act}>
        <a href="#x" onClickCapture={(event) => event.preventDefault()}>
          地址
        </a>
      </MarkupLink>
      <MarkupLink {...act}>文字</MarkupLink>
    </>,
  )
  // A div takes no focus by itself, so besides the role of a button it needs a tabindex.
  await expect.element(page.getByRole('button', { name: '一块' })).toHaveAttribute('tabindex', '0')
  await expect.element(page.getByRole('link', { name: '地址' })).toHaveAttribute('aria-haspopup', 'dialog')
  // What the content has dealt with itself opens nothing.
  await userEvent.click(page.getByRole('link', { name: '地址' }))
  // A press that the content has cancelled doesn't even become a request, unlike one that the
  // controller refuses.
  expect(requests).toHaveLength(0)
  expect(page.getByText('释义').elements()).toEqual([])
  await userEvent.click(page.getByRole('button', { name: '文字' }))
  await expect.element(page.getByText('释义')).toBeVisible()
  await userEvent.keyboard('{Escape}')
  await userEvent.click(page.getByRole('button', { name: '一块' }))
  // One request from the text and one from the block. The block's own handler must have run as
  // well, and just once.
  expect(requests).toHaveLength(2)
  expect(pressed).toBe(1)
})
