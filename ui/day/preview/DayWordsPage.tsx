/*
 * Loads the words of a Day and shows them one at a time, each first concealed and then revealed.
 * The route component reads the Day from the address and chooses between the words, an empty state
 * and an error with a retry. The inner component keeps position and reveal in one state, moved by
 * the shelf's buttons and the next key alike. From that state follow the detail to load, the
 * neighbours to ask for and the word whose note stays concealed.
 */
import { useQuery } from '@tanstack/react-query'
import { useParams } from '@tanstack/react-router'
import { useCallback, useEffect, useMemo, useState } from 'react'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { bindingFromCatalog } from '@/ui/core/keys/key-binding'
import { useKeyBindings } from '@/ui/core/keys/use-key-bindings'
import { renderBlockedStateFallback } from '@/ui/kit/blocked-states/BlockedStateFallback'
import { Button } from '@/ui/kit/buttons/Button'
import { Empty } from '@/ui/kit/feedback/Empty'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { BooksIcon, ChevronLeftIcon } from '@/ui/kit/icons/icons'
import { FadePresence } from '@/ui/kit/motion/FadePresence'
import { WorkspacePanels } from '@/ui/kit/page/WorkspacePanels'
import { useCanvasColumnKeyBindings } from '@/ui/word/canvas/canvas-columns'
import { WordCardSkeleton } from '@/ui/word/card/WordCardSkeleton'
import { useWordCardDetail } from '@/ui/word/content/use-word-card-detail'
import { setConcealedNoteWordId } from '@/ui/word/notes/concealed-word'
import { buildNeighbourDemands } from '@/ui/word/supply/neighbour-demands'
import { useContentSupplyDemands } from '@/ui/word/supply/use-content-supply-demands'
import { CardSettings } from './CardSettings'
import { DayWordCard } from './DayWordCard'
import { type DayWord, dayWordsQuery, type PlannedDay } from './day-words'

/**
 * The words of a Day on the card, one after the other, with nothing judged or kept. The Day's study session takes the
 * place of this page.
 */
export function DayWordsPage() {
  const params = useParams({ from: '/_app/words/$bookId/$mode/$dayNumber' })
  // Route parameters are strings: a mode other than `review` is taken as `study`, and the Day
  // number is converted for the query.
  const day: PlannedDay = {
    bookId: params.bookId,
    mode: params.mode === 'review' ? 'review' : 'study',
    dayNumber: Number(params.dayNumber),
  }
  const { data: words, error, refetch } = useQuery(dayWordsQuery(day))
  // Data is looked at before the error, so words that have loaded stay on screen when a later
  // fetch fails. With neither data nor error the query is still loading, and nothing is drawn.
  if (words)
    return words.length > 0 ? (
      <DayWords day={day} words={words} />
    ) : (
      <Empty icon={BooksIcon} title="这一天没有单词" />
    )
  if (!error) return null
  return (
    <div className="flex size-full items-center justify-center">
      <InlineFeedback message={normalizeError(error).userMessage} onAction={() => refetch()} />
    </div>
  )
}

interface DayWordsProps {
  readonly day: PlannedDay
  readonly words: readonly DayWord[]
}

function DayWords({ day, words }: DayWordsProps) {
  // Position and reveal change together, so no render can show the next word with its meaning
  // already open.
  const [{ index, revealed }, setPlace] = useState({ index: 0, revealed: false })
  // Affects only the button's label; the return to the first word happens in `goOn`.
  const isLast = index === words.length - 1
  // One action with two steps: the first call reveals the word, the second moves to the next one,
  // concealed. The remainder wraps the end round to the start: with 5 words, index 4 gives (4 + 1)
  // % 5 = 0. The updater form reads the latest place, so two quick calls don't both work from the
  // same old index, and the callback depends on the length alone.
  const goOn = useCallback(
    () =>
      setPlace((place) =>
        place.revealed
          ? { index: (place.index + 1) % words.length, revealed: false }
          : { ...place, revealed: true },
      ),
    [words.length],
  )
  const bindings = useMemo(() => [bindingFromCatalog('session.next', goOn, 'buffered')], [goOn])
  useKeyBindings({ enabled: true, bindings })
  // The column keys work only while the details are open. The hook in the argument still runs on
  // every render, as React requires; only `enabled` changes.
  useKeyBindings({ enabled: revealed, bindings: useCanvasColumnKeyBindings() })

  const wordId = words[index]?.id
  // Publishes the word as concealed until it is revealed. The cleanup runs before the next effect
  // and on leaving the page, so no word stays marked as concealed afterwards.
  useEffect(() => {
    setConcealedNoteWordId(revealed ? null : (wordId ?? null))
    return () => setConcealedNoteWordId(null)
  }, [revealed, wordId])

  const demands = buildNeighbourDemands({
    items: words,
    selectedIndex: index,
    // Gives the same pair of word and book that the detail below is asked for with.
    resolve: ({ id }) => ({ wordId: id, bookId: day.bookId }),
  })
  useContentSupplyDemands({ scope: 'day-words', demands })
  const detail = useWordCardDetail(wordId, day.bookId, {
    level: 'complete',
    sentenceProjection: 'full',
  })

  // Built once for two places: inside the card when the detail is there, and under the skeleton or
  // the error otherwise, so one can move on even from a word that failed to load. Stepping back
  // also conceals the word again. The empty span at the end balances the back button.
  const shelf = (
    <div className="flex items-center justify-center gap-3 p-4">
      <Button
        variant="ghost"
        size="icon"
        aria-label="上一个"
        disabled={index === 0}
        onClick={() => setPlace({ index: index - 1, revealed: false })}
      >
        <ChevronLeftIcon />
      </Button>
      <Button className="min-w-40" onClick={goOn}>
        {revealed ? (isLast ? '从头再看' : '下一个') : '显示释义'}
      </Button>
      <span className="w-control-md" />
    </div>
  )
  // The fade is keyed by the word's id, so it follows a change of word and not a reveal. The card
  // needs a word and no error; a detail that has both shows the error with its retry.
  return (
    <WorkspacePanels className="flex flex-col gap-2">
      <div className="flex items-center justify-between pt-1">
        <h1 className="text-l3">
          Day {day.dayNumber}
          <span className="ml-3 text-muted-foreground tabular-nums">
            {index + 1} / {words.length}
          </span>
        </h1>
        <CardSettings />
      </div>
      <FadePresence contentKey={wordId} tier="fast" className="min-h-0 flex-1">
        {detail.word && !detail.error ? (
          <DayWordCard word={detail.word} detail={detail} day={day} revealed={revealed} shelf={shelf} />
        ) : (
          <div className="workspace-panel flex h-full flex-col">
            <div className="flex flex-1 items-center justify-center">
              {detail.error ? (
                renderBlockedStateFallback(
                  detail.error,
                  <InlineFeedback
                    message={normalizeError(detail.error).userMessage}
                    onAction={detail.refetch}
                    actionPending={detail.isFetching}
                  />,
                )
              ) : (
                <WordCardSkeleton topic="recall" />
              )}
            </div>
            {shelf}
          </div>
        )}
      </FadePresence>
    </WorkspacePanels>
  )
}
