/*
 * Turns the address of a Day's preview into the page's props and wraps the page in what it relies
 * on: the gate for reviews, the preview marks, and the book that word links and examples refer to.
 */
import { useParams, useSearch } from '@tanstack/react-router'
import { ReviewRouteGate } from '@/ui/day/rounds/ReviewRouteGate'
import { PreviewMarkContext } from '@/ui/session/preview-shell/PreviewMarkContext'
import { ChainContextBookProvider, ExampleScopeBookProvider } from '@/ui/word/links/reading-contexts'
import { DayPreviewPage } from './DayPreviewPage'

const from = '/_app/learn/preview/$bookId/$mode/$dayNumber'

export function DayPreviewRoute() {
  const { bookId, mode, dayNumber } = useParams({ from })
  const { filter, record_intent } = useSearch({ from })
  // The mode in the address is free text, so everything except 'review' is read as study. The gate
  // is enabled by this narrowed value and not by the raw one.
  const side = mode === 'review' ? 'review' : 'study'
  return (
    <ReviewRouteGate bookId={bookId} enabled={side === 'review'}>
      <PreviewMarkContext bookId={bookId}>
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
      </PreviewMarkContext>
    </ReviewRouteGate>
  )
}
