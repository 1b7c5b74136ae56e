/*
 * Drives the hook through a bare component that hands its latest result out to the test, with no
 * dialog drawn. The steps build on one another: entering without drift, answering a question while
 * the preview changes beneath it, then cancelling a second question.
 */
import { expect, test } from 'vitest'
import type { SessionRecordPeek } from '@/shared/contracts/learning/record-answers'
import type { ResumeDrift } from '@/shared/contracts/learning/resume-drift'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { sampleChangedWord, sampleId, sampleSessionRecord } from '@/ui/session/endpoints/study.fixture'
import { resumeDriftAnswerKey, takeResumeDriftAnswer } from './answer-memo'
import { useRecordDriftHost } from './use-record-drift-host'

const source = { mode: 'rage', bookId: 'b', side: 'study' } as const
const key = resumeDriftAnswerKey({ kind: 'record', ...source })
const drift: ResumeDrift = { target_id: 't', skip: [sampleChangedWord(1)], restore: [] }
const record = sampleSessionRecord([sampleId(1), 'x', 'y'], { position: 1 })

/**
 * Set anew at each render, so the test has to read it after a draw to get callbacks that know the
 * open question.
 */
let host: ReturnType<typeof useRecordDriftHost> | undefined

function Entry({ preview }: { readonly preview: SessionRecordPeek }) {
  host = useRecordDriftHost({ ...source, preview, enabled: true })
  return null
}

test('an entry asks about changed words first, and leaves the answer to the session that it opens', () => {
  const went: string[] = []
  const show = (resume_drift: ResumeDrift | null) =>
    drawOnPage(<Entry preview={{ kind: 'resumable', record, resume_drift }} />)
  const goOn = () =>
    host?.continueWith(
      () => went.push('on'),
      () => went.push('back'),
    )

  show(null)
  goOn()
  expect([went, host?.dialog.open]).toEqual([['on'], false])

  show(drift)
  goOn()
  // The preview loses its drift while the question is open, yet the dialog keeps the one it was
  // asked with. The queue of 3 at position 1 leaves 2 words.
  show(null)
  expect(host?.dialog).toMatchObject({ open: true, drift, remainingWords: 2, walkedNone: false })
  host?.dialog.onAnswer({ skip: true, restore: true })
  show(drift)
  expect([went, host?.dialog.open]).toEqual([['on', 'on'], false])
  expect(takeResumeDriftAnswer(key)).toMatchObject({
    decision: { target_id: 't', skip_word_ids: [sampleId(1)] },
  })

  goOn()
  // Cancelling runs the stored way back only from a render that already holds the question, hence
  // the draw before it.
  show(drift)
  host?.dialog.onCancel()
  expect([went.at(-1), takeResumeDriftAnswer(key)]).toEqual(['back', null])
})
