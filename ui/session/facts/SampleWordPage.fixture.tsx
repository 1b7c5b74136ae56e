/*
 * Gives components under test what word links need around them: a query client, a controller for
 * the word popover and the popover itself, tied together by one handle.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { type ReactNode, useState } from 'react'
import { Popover, PopoverContent } from '@/ui/kit/popups/popover'
import { createPopoverHandle } from '@/ui/kit/popups/popover-handle'
import { MarkupPopoverControllerContext } from '@/ui/word/links/markup-popover'

interface SampleWordPageProps {
  readonly client?: QueryClient
  readonly onOpen?: (wordId: string) => void
  readonly children: ReactNode
}

/** A page whose words open, without an application around it. */
export function SampleWordPage({ client, onOpen, children }: SampleWordPageProps) {
  // The initialiser runs once per mount, so the cache survives re-renders, and pages without a
  // `client` share nothing with each other.
  const [ownClient] = useState(() => new QueryClient())
  const [handle] = useState(() => createPopoverHandle())
  const controller = {
    getHandle: () => handle,
    // It reports the id to `onOpen` and does not open the popover through the handle itself.
    openFromTrigger({ targetId }: { readonly targetId: string }) {
      onOpen?.(targetId)
      return true
    },
  }
  return (
    <QueryClientProvider client={client ?? ownClient}>
      <MarkupPopoverControllerContext value={controller}>
        {children}
        <Popover handle={handle}>
          <PopoverContent data-markup-popover-layer="primary" aria-label="单词">
            <button type="button">词义</button>
          </PopoverContent>
        </Popover>
      </MarkupPopoverControllerContext>
    </QueryClientProvider>
  )
}
