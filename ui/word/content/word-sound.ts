// NOT BUILT
import { queryOptions } from '@tanstack/react-query'
import type { MarkupSource, SentenceKind } from '@/shared/contracts/content/markup-source'
import type { Accent, SentenceVoice } from '@/shared/contracts/content/voices'
import type { SoundAnswer } from '@/shared/contracts/content/word-detail'
import { queryKeys } from '@/ui/core/cache/query-keys'

export function wordAudioQuery(bookId: string, wordId: string, accent: Accent) {
  return queryOptions({
    queryKey: queryKeys.wordAudio(bookId, wordId, accent),
    queryFn: (): Promise<SoundAnswer> => Promise.reject(new Error('not built')),
  })
}

export interface AskedPhonetic {
  readonly wordId: string
  readonly source: MarkupSource | null
  readonly accent: Accent
}

export function fetchWordPhoneticAudio(_asked: AskedPhonetic): Promise<SoundAnswer> {
  return Promise.reject(new Error('not built'))
}

export interface AskedSentence {
  readonly bookId: string
  readonly sentenceKind: SentenceKind
  readonly sentenceId: string
  readonly accent: Accent
  readonly voice: SentenceVoice
  readonly source?: MarkupSource | null | undefined
}

export function fetchSentenceAudio(_asked: AskedSentence): Promise<SoundAnswer> {
  return Promise.reject(new Error('not built'))
}
