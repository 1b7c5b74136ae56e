/*
 * Picks a short run of words behind the current one and hands them to the content supply as
 * demands of priority 'later'. Until the caller asks for another run, it follows the session's
 * current index.
 */
import { useCallback, useState } from 'react'
import type { DaySession } from '@/shared/contracts/learning/days'
import { useContentSupplyDemands } from '@/ui/word/supply/use-content-supply-demands'

const WORDS_AHEAD = 3

interface AheadOptions {
  readonly scope: string
  readonly bookId: string
  readonly words: readonly { readonly id: string }[]
  readonly session: DaySession | undefined
}

/** Has the content of the words after the current one fetched ahead. Returns a function that moves on to later ones. */
export function useWordsAhead({ scope, bookId, words, session }: AheadOptions) {
  const [asked, setAsked] = useState<{ session: DaySession | undefined; start: number; count: number }>()
  const preload = useCallback(
    (start: number, count = WORDS_AHEAD) => setAsked({ session, start, count }),
    [session],
  )
  // With a current index of 4 this covers the indexes 5, 6 and 7.
  const first = { start: (session?.current_index ?? 0) + 1, count: WORDS_AHEAD }
  // A request counts only for the session object it was made with; a new object brings back the
  // default run.
  const { start, count } = asked?.session === session && asked ? asked : first
  // A negative count would make slice count from the wrong end, so it becomes zero.
  const ahead = session ? words.slice(start, start + Math.max(count, 0)) : []
  useContentSupplyDemands({
    scope,
    demands: ahead.map(({ id }) => ({ wordId: id, bookId, priority: 'later' })),
  })
  return preload
}
