/*
 * Gives the components inside it a query cache and a popover that they can reach through context.
 * A request from a link stores its identifier, which the popover shows as its title.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { type ReactNode, useMemo, useState } from 'react'
import { Popover, PopoverContent, PopoverTitle } from '@/ui/kit/popups/popover'
import { createPopoverHandle } from '@/ui/kit/popups/popover-handle'
import { type MarkupPopoverController, MarkupPopoverControllerContext } from '@/ui/word/links/markup-popover'

/** What components of a word need around them: a cache, and a popover for links to open. */
export function WordSurroundings({ children }: { readonly children: ReactNode }) {
  // Made once for each mounted instance, so its cache outlasts renders and isn't shared with other
  // showcases. Queries fail at the first error.
  const [client] = useState(() => new QueryClient({ defaultOptions: { queries: { retry: false } } }))
  const [handle] = useState(() => createPopoverHandle())
  const [identifier, setIdentifier] = useState('')
  const controller = useMemo<MarkupPopoverController>(
    () => ({
      getHandle: () => handle,
      // This only sets the text; the popover is tied to its triggers by the shared handle.
      openFromTrigger(request) {
        setIdentifier(request.identifier)
        return true
      },
    }),
    [handle],
  )
  return (
    <QueryClientProvider client={client}>
      <MarkupPopoverControllerContext value={controller}>
        {children}
        <Popover handle={handle}>
          <PopoverContent>
            <PopoverTitle>{identifier}</PopoverTitle>
          </PopoverContent>
        </Popover>
      </MarkupPopoverControllerContext>
    </QueryClientProvider>
  )
}
