import { useParams, useSearch } from '@tanstack/react-router'
import { useMemo } from 'react'
import { isUuid } from '@/shared/contracts/ids/uuid'
import { ReviewRouteGate } from '@/ui/day/rounds/ReviewRouteGate'
import { MarkContextProvider, type MarkEntryContext } from '@/ui/word/links/mark-context'
import { ChainContextBookProvider, ExampleScopeBookProvider } from '@/ui/word/links/reading-contexts'
import { DayPreviewPage } from './DayPreviewPage'

const from = '/_app/learn/preview/$bookId/$mode/$dayNumber'

export function DayPreviewRoute() {
  const { bookId, mode, dayNumber } = useParams({ from })
  const { filter, record_intent } = useSearch({ from })
  const side = mode === 'review' ? 'review' : 'study'
  const markContext = useMemo(
    (): MarkEntryContext =>
      isUuid(bookId) ? { entry_context: 'preview', book_id: bookId } : { entry_context: 'no_book' },
    [bookId],
  )
  return (
    <ReviewRouteGate bookId={bookId} enabled={side === 'review'}>
      <MarkContextProvider value={markContext}>
        <ChainContextBookProvider bookId={bookId}>
          <ExampleScopeBookProvider bookId={bookId}>
            <DayPreviewPage
              // Another Day is another page.
              key={[bookId, side, dayNumber].join()}
              planned={{ bookId, mode: side, dayNumber: Number(dayNumber) }}
              unlearnedOnly={filter === 'unlearned'}
              recordIntent={record_intent}
            />
          </ExampleScopeBookProvider>
        </ChainContextBookProvider>
      </MarkContextProvider>
    </ReviewRouteGate>
  )
}
