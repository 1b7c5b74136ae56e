import { useEffect, useEffectEvent, useMemo, useState } from 'react'
import type { StudyClock } from '@/ui/session/clock/study-clock'
import { entryIdsOf } from '@/ui/vocabulary/notebook/vocabulary-search'
import { useVocabularySessionList } from '@/ui/word/notebook/list-queries'
import { type VocabularyItem, vocabularyErrorText } from '@/ui/word/notebook/vocabulary-item'
import { fitsFilters, inDayOrder, splitVocabularyBatch } from './vocabulary-batch'
import type { VocabularySessionInput } from './vocabulary-judgment-session'
import type { VocabularyRun } from './vocabulary-run'
import { isSending, type VocabularyWalk } from './vocabulary-walk'
import { useVocabularyWordOrder } from './word-order'
import { createWordShuffle } from './word-shuffle'

interface VocabularyWordsOptions {
  readonly run: VocabularyRun
  readonly walk: VocabularyWalk
  readonly clock: StudyClock
  readonly input: VocabularySessionInput
}

const NO_WORDS: readonly VocabularyItem[] = []

/** Chooses the words of a session once, and says which of them are still in the notebook. */
export function useVocabularyWords({ run, walk, clock, input }: VocabularyWordsOptions) {
  const { q, filter_book_id, filter_target_type, sort_by = 'created_at', sort_order = 'DESC' } = input
  const { filter_unknown_count, filter_is_mastered, filter_reviewed, words: given } = input
  const wordOrder = useVocabularyWordOrder()
  const [shuffle] = useState(createWordShuffle)
  const changingFilters = { filter_unknown_count, filter_is_mastered, filter_reviewed }
  const list = useVocabularySessionList(
    { q, filter_book_id, filter_target_type, ...changingFilters, sort_by, sort_order },
    given === undefined,
  )

  // The same text while the caller means the same entries.
  const chosenIds = input.vocabularyIds?.join() ?? ''
  const listed = useMemo(() => {
    const selectedIds = new Set(entryIdsOf({ vocabulary_ids: chosenIds }))
    return list.data && splitVocabularyBatch(list.data.items, selectedIds, filter_target_type).words
  }, [list.data, chosenIds, filter_target_type])
  const present = given ?? listed
  const presentIds = useMemo(() => present && new Set(present.map(({ id }) => id)), [present])

  const choice = [q, filter_book_id, filter_unknown_count, filter_is_mastered, filter_reviewed]
  const givenKey = useMemo(() => given && `explicit:${given.map(({ id }) => id).join()}`, [given])
  // The learner's order is none of it: another one must not end the session under way.
  const key = givenKey ?? ['list', filter_target_type, chosenIds, ...choice, sort_by, sort_order].join('|')

  function inOrder(words: readonly VocabularyItem[]): readonly VocabularyItem[] {
    if (wordOrder === 'random') return shuffle.apply(words)
    return wordOrder === 'day_order' ? inDayOrder(words) : words
  }

  const begin = useEffectEvent(() => {
    clock.resetClock(0)
    const words = given ?? inOrder((listed ?? NO_WORDS).filter((word) => fitsFilters(word, input)))
    run.begin({ key, words })
  })
  const isChosen = walk.batch?.key === key
  // A list from before the last judgments would choose other words.
  const isRead = given !== undefined || (list.isSuccess && !list.isFetching)
  // The answer to a judgment of the session before would set the clock of the next one.
  const mayBegin = !isChosen && isRead && !isSending(walk)
  // biome-ignore lint/correctness/useExhaustiveDependencies: every choice of words begins a session of its own
  useEffect(() => {
    if (mayBegin) begin()
  }, [mayBegin, key])

  const failure = isChosen || list.isFetching ? null : list.error
  const error = useMemo(
    () => failure && new Error(vocabularyErrorText(failure), { cause: failure }),
    [failure],
  )
  return {
    batch: (isChosen && walk.batch?.words) || NO_WORDS,
    /** The entries that are in the notebook now; undefined while that is not known. */
    presentIds,
    isLoading: !isChosen && !error,
    error,
    /** Chooses anew, from a list that is read anew. */
    async reread(): Promise<void> {
      if (given === undefined) await list.refetch()
    },
    forgetOrder: shuffle.forget,
  }
}
