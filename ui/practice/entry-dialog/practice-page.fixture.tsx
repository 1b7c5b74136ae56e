import { QueryClient } from '@tanstack/react-query'
import { createMemoryHistory, createRootRoute, createRouter, RouterProvider } from '@tanstack/react-router'
import type { ReactNode } from 'react'
import type { ProxiedRequest } from '@/shared/contracts/bridge/requests'
import type { BookScope } from '@/shared/contracts/learning/book-scope'
import { type FakeAnswer, fakeHost, success } from '@/ui/core/api/host.fixture'
import { sampleScope } from '@/ui/core/books/books.fixture'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { SampleWordPage } from '@/ui/session/facts/SampleWordPage.fixture'
import type { practiceServer } from '@/ui/session/practice-run/practice.fixture'

type Answers = (request: ProxiedRequest) => FakeAnswer | Promise<FakeAnswer> | undefined

/** For tests: a host in front of a practice server, which knows the book's scope and answers some requests by itself. */
export function practiceHost(
  server: ReturnType<typeof practiceServer>,
  { scope = {}, answer = () => undefined }: { scope?: Partial<BookScope>; answer?: Answers } = {},
) {
  return fakeHost((request) => {
    if (request.endpoint.endsWith('/scope')) return success(sampleScope(scope))
    return answer(request) ?? server.host.request(request)
  })
}

/** For tests: what stands before a practice session, in an application without other pages. */
export function drawPracticePage(content: ReactNode) {
  const router = createRouter({
    routeTree: createRootRoute({ component: () => content }),
    history: createMemoryHistory(),
  })
  const client = new QueryClient({ defaultOptions: { queries: { retry: false } } })
  drawOnPage(
    <SampleWordPage client={client}>
      <div style={{ height: 680 }}>
        <RouterProvider router={router} />
      </div>
    </SampleWordPage>,
  )
  return client
}
