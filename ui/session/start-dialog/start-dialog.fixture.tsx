/*
 * Draws the session start dialog on a page, with a query client and an in-memory router around it.
 * Changed props travel through a context, because the router renders the root component without
 * passing it any. Router and client are built once per module, so the address and cached answers
 * carry over from one draw to the next.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import {
  createMemoryHistory,
  createRootRoute,
  createRoute,
  createRouter,
  RouterProvider,
} from '@tanstack/react-router'
import { createContext, useContext } from 'react'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { SessionStartDialog } from './SessionStartDialog'

type DialogProps = Parameters<typeof SessionStartDialog>[0]

const ChangedProps = createContext<Partial<DialogProps>>({})

function StudyDayDialog() {
  return (
    <SessionStartDialog
      open
      onOpenChange={() => {}}
      mode="planned-study"
      explainer="按计划学这一天的词。"
      confirmLabel="开始学习"
      onConfirm={() => {}}
      availability={{ state: 'ready', willPass: 6, skipped: 0 }}
      browseAvailable
      {...useContext(ChangedProps)}
    />
  )
}

/**
 * No Outlet is rendered here, so the dialog stays up after a move to the preview route.
 */
const root = createRootRoute({ component: StudyDayDialog })
/** Where records of Days lead to. */
const dayPreview = createRoute({
  getParentRoute: () => root,
  path: 'learn/preview/$bookId/$mode/$dayNumber',
})
export const startDialogRouter = createRouter({
  routeTree: root.addChildren([dayPreview]),
  history: createMemoryHistory(),
  defaultNotFoundComponent: () => null,
})
/**
 * Without retries a refused request shows its error at once, and 'always' lets queries run even
 * when the browser counts as offline.
 */
const client = new QueryClient({ defaultOptions: { queries: { retry: false, networkMode: 'always' } } })

/** For tests: the dialog as the preview of a study Day opens it, but for what is given. */
export function drawStartDialog(props: Partial<DialogProps> = {}): void {
  drawOnPage(
    <ChangedProps value={props}>
      <QueryClientProvider client={client}>
        <RouterProvider router={startDialogRouter} />
      </QueryClientProvider>
    </ChangedProps>,
  )
}
