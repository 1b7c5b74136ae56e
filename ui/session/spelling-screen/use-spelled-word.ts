/*
 * Builds what the card shows of the word in front, from the session's own detail if it has one and
 * otherwise from a detail read here. The caller reports progress through reach(): from 'judging'
 * on, the read goes up from basic to complete, so loading can begin before 'revealed' makes the
 * content visible. A meaning found by that read flows back into the word.
 */
import { useEffect, useMemo, useState } from 'react'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { reportFault } from '@/ui/core/failures/report-fault'
import { withBasicDetail, withFullWordDetail } from '@/ui/session/screen/with-word-detail'
import { wordDetailLoadState } from '@/ui/session/screen/word-detail-load-state'
import type { TypedForm } from '@/ui/session/spelling/spelling-options'
import { useWordCardDetail } from '@/ui/word/content/use-word-card-detail'
import { meaningText } from '@/ui/word/markup/meaning-text'
import type { SpelledWord, SpellingSessionModel } from './spelling-session-model'

type Stage = 'judging' | 'revealed'

/** The word in front as the card shows it. What the session doesn't load of it is loaded here. */
export function useSpelledWord(
  { bookId, mode, sessionId, detail: ownDetail }: SpellingSessionModel['state'],
  current: SpelledWord,
  form: TypedForm,
) {
  const { word_id: wordId, spelling, pronunciation, definition_cn, from_root_seen } = current
  const presented = `${sessionId} ${wordId}`
  const [reached, setReached] = useState<{ readonly presented: string; readonly stage: Stage } | null>(null)
  // A stage counts only for the session and word it was set for. When the next word comes, the
  // stored key no longer matches and the stage is null in that same render, without an effect to
  // reset it.
  const stage = reached?.presented === presented ? reached.stage : null

  const ownMeaning = meaningText(definition_cn)
  const isRead = ownDetail === undefined && stage !== null
  // Only recall by meaning can't do without one before the word is judged, so the other forms
  // start no read for it.
  const needsMeaning = form === 'meaning_recall' && ownMeaning === ''
  const read = useWordCardDetail(wordId, bookId, {
    level: isRead ? 'complete' : 'basic',
    enabled: isRead || needsMeaning,
    sentenceProjection: 'full',
  })
  const meaning = ownMeaning || meaningText(read.word?.definition_cn)
  // Reported only once the basic read is ready and still gives nothing; a read that is loading or
  // has failed is no proof that the entry lacks a meaning.
  const isMeaningless = needsMeaning && read.basic.status === 'ready' && meaning === ''
  useEffect(() => {
    if (!isMeaningless) return
    const error = new Error(`词条内容缺少中文释义: word_id=${wordId}`)
    reportFault(normalizeError(error), { error, extra: { wordId, bookId, mode } })
  }, [isMeaningless, wordId, bookId, mode])

  const parts = ownDetail?.wordDetail ?? null
  const word = useMemo(() => {
    const listed = {
      id: wordId,
      spelling,
      ...(pronunciation !== undefined && { pronunciation }),
      ...(meaning !== '' && { definition_cn: meaning }),
      ...(from_root_seen !== undefined && { from_root_seen }),
    }
    return parts ? withFullWordDetail(listed, parts) : withBasicDetail(listed, read.word)
  }, [wordId, spelling, pronunciation, meaning, from_root_seen, parts, read.word])

  const sections = ownDetail ?? read
  const isRevealed = stage === 'revealed'
  // Idle counts as awaited: a basic read that hasn't begun gives 'pending', and any other status
  // without a meaning gives 'failed', even 'ready'.
  const isBasicAwaited = read.basic.status === 'idle' || read.basic.status === 'loading'
  return {
    word,
    meaning,
    meaningState: meaning ? 'ready' : isBasicAwaited ? 'pending' : 'failed',
    retryMeaning: read.basic.retry,
    isRevealed,
    reach: (next: Stage) => setReached({ presented, stage: next }),
    content: isRevealed
      ? wordDetailLoadState({
          arrived: sections.word,
          error: sections.error,
          basic: { retry: sections.refetch },
        })
      : undefined,
    sections,
  } as const
}
