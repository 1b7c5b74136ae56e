/*
 * Reads one word as four separate queries and joins what has arrived into one record. The word
 * itself comes first in importance: its answer may name the book that the sentences and
 * frequencies are then asked for, while collocations need no book. The level decides which parts
 * are wanted, and an unwanted part stays idle. Each part keeps its own status, failure and retry,
 * and only the basic part decides `isLoading` and `isSuccess`.
 */
import { useQueryClient } from '@tanstack/react-query'
import { useCallback, useMemo } from 'react'
import type { MarkupSource } from '@/shared/contracts/content/markup-source'
import type { SentenceZone } from '@/shared/contracts/content/sentence-zone'
import type { Accent } from '@/shared/contracts/content/voices'
import type { WordDetail } from '@/shared/contracts/content/word-detail'
import {
  assembleWordDetail,
  sentenceZoneUiStatus,
  type WordParts,
  wordDetailError,
} from './assemble-word-detail'
import type { SectionStatus } from './section-status'
import { useContentPart } from './use-content-part'
import { useWordAccent } from './word-accent'
import type { WordDetailRecord } from './word-detail-record'
import {
  type SentenceProjection,
  sentenceZoneQuery,
  wordCollocationsQuery,
  wordDetailQuery,
  wordFrequenciesQuery,
} from './word-queries'

export type { SentenceProjection }
/**
 * `basic` reads the word alone, `sentence` adds the sentence zone, and `complete` adds frequencies
 * and collocations to both.
 */
export type WordDetailLevel = 'basic' | 'sentence' | 'complete'

export interface WordCardDetailOptions {
  readonly level: WordDetailLevel
  readonly source?: MarkupSource | null | undefined
  readonly sentenceProjection?: SentenceProjection
  readonly enabled?: boolean
}

export interface WordCardDetail {
  /**
   * Undefined until the basic part has an answer, whatever the other parts have brought by then.
   */
  readonly word: WordDetailRecord | undefined
  /** The same before it was put together, for screens that know more of the word. */
  readonly parts: WordParts | undefined
  readonly isLoading: boolean
  readonly isFetching: boolean
  /**
   * Drawn from the put-together word and the failure of the basic part. It can be set although
   * `word` is there, as when the word's texts are withheld. A failed sentence zone shows in
   * `sentenceZoneError` instead.
   */
  readonly error: unknown
  readonly sentenceZoneError: unknown
  readonly isSuccess: boolean
  readonly refetch: () => Promise<void>
  readonly basic: SectionStatus
  readonly sentenceZone: SectionStatus
  readonly frequencies: SectionStatus
  readonly collocations: SectionStatus
  readonly retryFrequencies: () => void
  readonly retryCollocations: () => void
  readonly retrySentenceZone: () => void
  /**
   * True only while a part that has failed and has no answer yet is being read again; a refresh of
   * something already shown does not count.
   */
  readonly isRetryingFrequencies: boolean
  readonly isRetryingCollocations: boolean
  readonly isRetryingSentenceZone: boolean
}

/**
 * Only a zone with status `ready` can count as empty. A withheld zone without sentences must not
 * look as if the word had none. `exam_level_examples` plays no part in the sum.
 */
function holdsNoSentence(zone: SentenceZone): boolean {
  const { status, examples, long_sentences, exam_examples } = zone
  return status === 'ready' && examples.length + long_sentences.length + exam_examples.length === 0
}

const holdsNothing = ({ length }: readonly unknown[]) => length === 0

/**
 * Turns the section status into the text that the word record carries. An idle zone leaves it
 * undefined, and a ready one lets the zone's own status through, so a withheld zone reads
 * `withheld` though its section is `ready`.
 */
function zoneStatusOf({ status }: SectionStatus, zone: SentenceZone | undefined): string | undefined {
  if (status === 'idle') return undefined
  if (status === 'ready') return sentenceZoneUiStatus(zone, 'ready')
  return status === 'context-missing' ? 'context_missing' : status
}

/**
 * Copies the word and points the two single fields at the given accent. The cached object must
 * stay untouched, since it still belongs to the query of the other accent.
 */
function inAccent(word: WordDetail, accent: Accent): WordDetail {
  return { ...word, pronunciation: word.pronunciations[accent], audio_url: word.audio_urls[accent] }
}

/** One word for a screen, part by part: what fails or takes long keeps nothing else back. */
export function useWordCardDetail(
  wordId: string | null | undefined,
  bookId: string | null | undefined,
  { level, source = null, sentenceProjection = 'free', enabled = true }: WordCardDetailOptions,
): WordCardDetail {
  const client = useQueryClient()
  const accent = useWordAccent()
  // The query builders need a text, so a missing id becomes an empty one, and `isOn` keeps such
  // queries from being sent.
  const id = wordId ?? ''
  const isOn = enabled && id !== ''
  const hasSentences = level !== 'basic'
  const isComplete = level === 'complete'
  const wantsZone = isOn && hasSentences
  const wantsRest = isOn && isComplete

  const basic = useContentPart(
    {
      ...wordDetailQuery(id, bookId, source, accent),
      enabled: isOn,
      // After a change of the accent the word stays, and says what it knows of the other one.
      initialData: () => {
        // The accent is part of the query key, so a change starts a new entry without data. It is
        // seeded from the other accent's entry, if there is one. The update time of 0 marks the
        // seed as stale, so the server is still asked.
        const other = accent === 'us' ? 'uk' : 'us'
        const known = client.getQueryData(wordDetailQuery(id, bookId, source, other).queryKey)
        return known && inAccent(known, accent)
      },
      initialDataUpdatedAt: 0,
    },
    { wanted: isOn },
  )
  // The book named by the word's answer wins over the one passed in. With `bookId` 'a' and an
  // answer naming 'b', sentences and frequencies may be asked for under 'a' first and under 'b'
  // once the word is there.
  const contentBookId = basic.answer?.content_book_id ?? bookId ?? ''
  const hasBook = contentBookId !== ''
  // Until the word itself has answered, its book may still turn up.
  const contextMissing = !hasBook && basic.section.status !== 'loading'

  // These parts keep showing their failure during a retry, so the screen does not fall back to
  // loading. The basic part does without this.
  const inPlace = { keepsFailure: true, contextMissing } as const
  const zone = useContentPart(
    { ...sentenceZoneQuery(id, contentBookId, sentenceProjection, source), enabled: wantsZone && hasBook },
    { ...inPlace, wanted: wantsZone, isEmpty: holdsNoSentence },
  )
  const frequencies = useContentPart(
    { ...wordFrequenciesQuery(id, contentBookId, source), enabled: wantsRest && hasBook },
    { ...inPlace, wanted: wantsRest, isEmpty: holdsNothing },
  )
  // Collocations are asked for without a book, so the missing context from `inPlace` is
  // overridden. The order matters: the override has to come after the spread.
  const collocations = useContentPart(
    { ...wordCollocationsQuery(id, source), enabled: wantsRest },
    { ...inPlace, contextMissing: false, wanted: wantsRest, isEmpty: holdsNothing },
  )

  // A disabled query still hands out what the cache holds for its key. Without this check a
  // `basic` view could carry sentences that another screen had loaded.
  const zoneAnswer = hasSentences ? zone.answer : undefined
  const zoneStatus = zoneStatusOf(zone.section, zoneAnswer)
  const frequencyList = isComplete ? frequencies.answer : undefined
  const frequenciesError = frequencies.section.status === 'error'
  const collocationList = isComplete ? collocations.answer : undefined
  // Carries the failure itself where there is one, `true` for an error without a value, and
  // `false` when the section has no error.
  const collocationsError = collocations.section.status === 'error' && (collocations.failure ?? true)
  // `useContentPart` returns a new object on each render, so the single values are listed as
  // dependencies, not the parts. Otherwise the word would be put together anew, with a new
  // identity, on each render.
  const parts = useMemo(
    (): WordParts | undefined =>
      basic.answer && {
        basic: basic.answer,
        contentSource: source,
        sentenceZone: zoneAnswer,
        sentenceZoneUiStatus: zoneStatus,
        sentenceZoneError: zone.failure,
        frequencies: frequencyList,
        frequenciesError,
        collocations: collocationList,
        collocationsError,
      },
    [
      basic.answer,
      source,
      zoneAnswer,
      zoneStatus,
      zone.failure,
      frequencyList,
      frequenciesError,
      collocationList,
      collocationsError,
    ],
  )
  const word = useMemo(() => parts && assembleWordDetail(parts), [parts])
  const error = useMemo(() => wordDetailError(word, basic.failure), [word, basic.failure])

  const readBasic = basic.refetch
  const readZone = zone.refetch
  const readFrequencies = frequencies.refetch
  const readCollocations = collocations.refetch
  // Resolves when the four reads are done. A part that is not enabled returns at once without
  // asking the server, so this can be called at any level.
  const refetch = useCallback(async () => {
    await Promise.all([readBasic(), readZone(), readFrequencies(), readCollocations()])
  }, [readBasic, readZone, readFrequencies, readCollocations])
  return {
    word,
    parts,
    isLoading: basic.section.status === 'loading',
    isFetching: [basic, zone, frequencies, collocations].some((part) => part.isFetching),
    error,
    sentenceZoneError: zone.failure,
    isSuccess: basic.answer !== undefined,
    refetch,
    basic: basic.section,
    sentenceZone: zone.section,
    frequencies: frequencies.section,
    collocations: collocations.section,
    retryFrequencies: frequencies.retry,
    retryCollocations: collocations.retry,
    retrySentenceZone: zone.retry,
    isRetryingFrequencies: frequencies.isRetrying,
    isRetryingCollocations: collocations.isRetrying,
    isRetryingSentenceZone: zone.isRetrying,
  }
}
