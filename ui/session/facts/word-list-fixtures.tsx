import { type QueryCache, QueryClient, QueryClientProvider } from '@tanstack/react-query'
import type { ReactNode } from 'react'
import { Popover, PopoverContent } from '@/ui/kit/popups/popover'
import { createPopoverHandle } from '@/ui/kit/popups/popover-handle'
import { drawOnPage } from '@/ui/kit/theme/drawn-page'
import { MarkupPopoverControllerContext } from '@/ui/word/links/markup-popover'

interface DrawnWordLists {
  /** The words that were opened. */
  readonly opened: readonly string[]
  /** What has been asked of the server. */
  readonly queries: QueryCache
}

/** Draws word lists on a page where their words open. */
export function drawWordLists(children: ReactNode): DrawnWordLists {
  const opened: string[] = []
  const client = new QueryClient()
  const handle = createPopoverHandle()
  const controller = {
    getHandle: () => handle,
    openFromTrigger: ({ targetId }: { readonly targetId: string }) => opened.push(targetId) > 0,
  }
  drawOnPage(
    <QueryClientProvider client={client}>
      <MarkupPopoverControllerContext value={controller}>
        {children}
        <Popover handle={handle}>
          <PopoverContent data-markup-popover-layer="primary" aria-label="单词">
            <button type="button">词义</button>
          </PopoverContent>
        </Popover>
      </MarkupPopoverControllerContext>
    </QueryClientProvider>,
  )
  return { opened, queries: client.getQueryCache() }
}
