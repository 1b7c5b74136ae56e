import { useEffect, useEffectEvent, useRef } from 'react'
import type { SessionRecord, SessionRecordPeek } from '@/shared/contracts/learning/record-answers'
import type { SessionRecordStartBody } from '@/shared/contracts/learning/session-records'
import { useSessionRecord, useSessionRecordPeek } from '@/ui/session/endpoints/session-record-queries'
import { type RecordIntent, recordIntentKey } from './record-intent'

/**
 * Whether the settings of a page have to follow a record, so that the server goes on with it; null while that is open.
 * A record that would be gone on with anyway has the settings of the page.
 */
export function shouldAlign(
  intent: RecordIntent['intent'],
  record: Pick<SessionRecord, 'id' | 'status'> | undefined,
  peek: { readonly isPending: boolean; readonly data: SessionRecordPeek | undefined },
): boolean | null {
  if (!record) return null
  if (intent === 'restart') return true
  if (peek.isPending) return null
  const isOffered = peek.data?.kind === 'resumable' && peek.data.record.id === record.id
  return record.status === 'in_progress' && !isOffered
}

/** Says what a start would do, after the page's settings have followed the record that it was asked to open. */
export function useSessionOpening(
  request: SessionRecordStartBody | null,
  asked: RecordIntent | undefined,
  align: (record: SessionRecord, intent: RecordIntent['intent']) => void,
): SessionRecordPeek | null {
  const peek = useSessionRecordPeek(request)
  const named = useSessionRecord(asked?.id ?? null)
  const alignWith = useEffectEvent(align)
  const handledKey = useRef<string | null>(null)

  const verdict = asked ? shouldAlign(asked.intent, named.data, peek) : null
  const isHandled = verdict !== null || named.isError
  useEffect(() => {
    const key = recordIntentKey(asked)
    if (!asked || !isHandled || handledKey.current === key) return
    handledKey.current = key
    if (verdict && named.data) alignWith(named.data, asked.intent)
  }, [asked, isHandled, verdict, named.data])

  return peek.data ?? null
}
