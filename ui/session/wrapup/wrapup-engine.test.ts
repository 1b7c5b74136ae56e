import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { later } from '@/ui/core/api/host.fixture'
import { testId, testItem, testRequest } from '@/ui/core/outbox/outbox.fixture'
import { useOfflineProgressStore } from '@/ui/core/outbox/progress-store'
import { StaleAccountError } from './account-guard'
import { recordEndRequest } from './record-end'
import {
  openedRecord,
  refused,
  sessionEnded,
  settled,
  startWrapup,
  status,
  unreachable,
} from './wrapup.fixture'
import type { WrapupOptions } from './wrapup-engine'

beforeEach(() => {
  vi.useFakeTimers({ now: Date.UTC(2026, 0, 1) })
  vi.spyOn(console, 'error').mockImplementation(() => undefined)
})
afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
})

const record: WrapupOptions<string>['record'] = {
  source: { mode: 'rage', book_id: 'book' },
  side: 'study',
}
const heldKeys = () => useOfflineProgressStore.getState().wrapupQueue.map(({ key }) => key)
const word = (position: number) => ({ walkedWordId: `w${position}` })

describe('the call that settles a session', () => {
  test.each([
    ['succeeds once', [], ['receipt', 'receipt'], 1, []],
    [
      'is tried as often as the learner asks, and takes the message back when it succeeds after all',
      [refused(), refused(), refused()],
      ['no', 'no', 'no', 'receipt'],
      4,
      ['unsaved', 'unsaved', 'unsaved', 'taken back'],
    ],
    [
      'keeps its second try when the sign-in session ended under it',
      [sessionEnded(), refused()],
      [sessionEnded().message, 'no', 'receipt'],
      3,
      ['unsaved', 'taken back'],
    ],
  ])('%s', async (_, replies, outcomes, sent, said) => {
    const { wrapup, calls, notices } = await startWrapup({ replies: { settle: replies } })
    for (const outcome of outcomes) {
      const end = wrapup.settle('complete', true)
      await expect(end.catch((error: Error) => error.message)).resolves.toBe(outcome)
    }
    expect(calls).toHaveLength(sent)
    expect(notices.filter((notice) => !notice.includes('recorded'))).toEqual(said)
  })

  test('is given up after two refusals by a screen that goes', async () => {
    const { wrapup, calls } = await startWrapup({ replies: { settle: [refused(), refused()] } })
    for (const _ of [1, 2, 3]) await expect(wrapup.leave()).resolves.toBe(false)
    expect(calls).toHaveLength(2)
  })

  test('is shared by all who end the session, and the first reason holds', async () => {
    const onReceipt = vi.fn()
    const { wrapup, calls } = await startWrapup({ onReceipt })
    const first = wrapup.settle('complete', true)
    expect(wrapup.settle('exit', false)).toBe(first)
    await expect(wrapup.leave()).resolves.toBe(true)
    expect(calls).toEqual(['settle complete'])
    expect(onReceipt).toHaveBeenCalledExactlyOnceWith('receipt')
  })

  test('waits without a network, and fails for good only when it is refused then', async () => {
    const replies = { settle: [unreachable(), unreachable(), refused()] }
    const { wrapup, notices, reconnect } = await startWrapup({ replies })
    const end = wrapup.settle('complete', true)
    const outcome = end.catch((error: Error) => error.message)
    await wrapup.queued
    await expect(wrapup.leave()).resolves.toBe(false)
    await reconnect()
    expect(heldKeys()).toEqual([wrapup.key])
    expect(notices).toEqual(['settle recorded, queued', 'queued'])
    await reconnect()
    await expect(outcome).resolves.toBe('no')
    expect(heldKeys()).toEqual([])
    expect(notices.slice(2)).toEqual(['unsaved'])
    await expect(wrapup.leave()).resolves.toBe(false)
  })

  test('goes after every judgment of the session that can still be sent, and after no other', async () => {
    const session_id = 'rage:study:1'
    const items = [
      testItem(1, { session_id, roundFailCount: 3 }),
      testItem(2, { session_id: 'another', roundFailCount: 3 }),
    ]
    const { wrapup, calls, notices, reconnect } = await startWrapup({ items })
    const end = wrapup.settle('exit', false)
    await wrapup.queued
    expect([calls, notices]).toEqual([[], []])
    await reconnect()
    await expect(end).resolves.toBe('receipt')
    expect(calls).toEqual(['judge 1', 'judge 2', 'settle exit'])
  })

  test.each([
    ['arrives', null, ['judge 1', 'settle complete']],
    ['comes back', unreachable(), ['judge 1', 'judge 1', 'settle complete']],
  ])('lets a judgment go first that is on its way, which %s', async (_, failure, sent) => {
    const answer = later<Error | null>()
    const replies = { judge: [answer.promise] }
    const { wrapup, calls, judge, reconnect } = await startWrapup({
      replies,
      judgments: { dayId: testId(500) },
    })
    const judged = judge(testRequest(1))
    const end = wrapup.settle('complete', true)
    await settled()
    expect(calls).toEqual(['judge 1'])
    answer.resolve(failure)
    await judged
    await settled()
    await reconnect()
    await expect(end).resolves.toBe('receipt')
    expect(calls).toEqual(sent)
  })

  test('waits for no judgment that was refused for good', async () => {
    const items = [testItem(1, { progress_id: 'day', stoppedReason: 'NOT_FOUND' })]
    const { wrapup } = await startWrapup({ items, judgments: { dayId: 'day' } })
    await expect(wrapup.settle('complete', true)).resolves.toBe('receipt')
  })

  test('fails when it can not even be prepared', async () => {
    const begun = later<void>()
    const { wrapup, calls } = await startWrapup({
      begin: () => begun.promise,
      prepare: () => {
        throw new Error('no facts')
      },
    })
    const end = wrapup.settle('exit', false)
    setTimeout(begun.resolve, 10)
    await Promise.all([expect(end).rejects.toThrow('no facts'), vi.advanceTimersByTimeAsync(10)])
    expect(calls).toEqual([])
  })

  test('comes after the begin, which succeeds once', async () => {
    const begin = vi.fn().mockRejectedValueOnce(unreachable()).mockResolvedValue('times')
    const { wrapup, calls } = await startWrapup({ begin, record })
    await wrapup.open()
    await wrapup.settle('complete', true)
    await wrapup.recordEndSettled
    expect(begin).toHaveBeenCalledTimes(2)
    expect(calls).toEqual(['start rage:study:1', 'settle complete', 'end complete 0'])
  })
})

describe('under another account', () => {
  test('nothing is sent any more', async () => {
    const { wrapup, calls, notices, session } = await startWrapup({ record })
    session.accountId = '43'
    await wrapup.open()
    wrapup.advance(1, word(1))
    await expect(wrapup.settle('exit', false)).rejects.toThrow(StaleAccountError)
    await wrapup.recordEndSettled
    await expect(wrapup.leave()).resolves.toBe(false)
    expect([calls, notices]).toEqual([[], []])
  })

  test('no answer is taken in, and what was held is not sent', async () => {
    const answer = later<void>()
    const onReceipt = vi.fn()
    const replies = { settle: [answer.promise] }
    const { wrapup, notices, session } = await startWrapup({ replies, onReceipt })
    const end = wrapup.settle('exit', false)
    await settled()
    session.accountId = '43'
    answer.resolve()
    await expect(end).rejects.toThrow(StaleAccountError)

    const held = await startWrapup({ replies: { settle: [unreachable()] }, onReceipt })
    held.wrapup.settle('exit', false).catch(() => undefined)
    await held.wrapup.queued
    const [entry] = useOfflineProgressStore.getState().wrapupQueue
    held.session.accountId = '43'
    await held.reconnect()
    await expect(entry?.send()).rejects.toThrow(StaleAccountError)
    expect(held.calls).toEqual(['settle exit'])
    expect([onReceipt.mock.calls, notices]).toEqual([[], []])
  })

  test('an end that waited for a judgment is not sent', async () => {
    const answer = later<void>()
    const { wrapup, calls, judge, session } = await startWrapup({ replies: { judge: [answer.promise] } })
    const judged = judge(testRequest(1, { session_id: wrapup.key }))
    const end = wrapup.settle('complete', true)
    await settled()
    session.accountId = '43'
    answer.resolve()
    await Promise.all([judged, expect(end).rejects.toThrow(StaleAccountError)])
    expect([calls, heldKeys()]).toEqual([['judge 1'], []])
  })
})

describe('the session record', () => {
  test.each([
    ['busy three times', [status(503), status(503), status(503)], [1, 2, 3], 'stalled'],
    ['busy once', [status(500)], [1, 2, 2], 'opened'],
    ['asked too often', [status(429)], [1, 1, 1], 'stalled'],
    ['refused', [refused()], [1, 1, 1], 'refused'],
    ['not reached once', [unreachable()], [1, 2, 2], 'opened'],
    ['never reached', [unreachable(), unreachable(), unreachable()], [1, 2, 3], 'stalled'],
  ])('is opened again as far as that helps: %s', async (_, start, attempts, outcome) => {
    const heard: string[] = []
    const { wrapup, calls } = await startWrapup({
      record,
      replies: { start },
      onRecordRefused: () => heard.push('refused') > 0,
    })
    wrapup.onRecordOpened(() => heard.push('opened'))
    wrapup.onRecordOpenStalled((error) => heard.push(error === start.at(-1) ? 'stalled' : 'wrong'))
    await wrapup.open()
    const sent = [calls.length]
    for (const delay of [1_000, 3_000]) {
      await vi.advanceTimersByTimeAsync(delay - 1)
      expect(calls).toHaveLength(sent.at(-1) ?? 0)
      await vi.advanceTimersByTimeAsync(1)
      sent.push(calls.length)
    }
    expect([sent, heard.at(-1)]).toEqual([attempts, outcome])
  })

  test('that is not answered in 20 seconds can be asked for again, and opens with whichever answer comes', async () => {
    const answer = later<void>()
    const lost = later<void>()
    const heard: string[] = []
    const { wrapup, calls } = await startWrapup({
      record,
      replies: { start: [answer.promise, lost.promise] },
    })
    wrapup.onRecordOpened(() => heard.push('opened'))
    wrapup.onRecordOpenStalled((error) => heard.push(String(error)))
    void wrapup.open()
    await vi.advanceTimersByTimeAsync(19_999)
    expect(heard).toEqual([])
    await vi.advanceTimersByTimeAsync(1)
    expect(heard).toEqual([expect.stringContaining('请求超时')])
    void wrapup.open()
    await settled()
    expect(calls).toEqual(['start', 'start'])
    answer.resolve()
    await settled()
    wrapup.advance(1, word(1))
    await vi.advanceTimersByTimeAsync(20_000)
    expect([heard.slice(1), calls.slice(2)]).toEqual([['opened'], ['advance 1 w1']])
  })

  test.each([
    ['refused', refused(), ['record recorded', 'unsaved']],
    ['found to have no words left', status(422), []],
  ])('that is %s only as the session ends is no matter for its screen', async (_, answer, told) => {
    const onRecordRefused = vi.fn(() => true)
    const replies = { start: [unreachable(), answer] }
    const { wrapup, notices } = await startWrapup({ record, replies, onRecordRefused })
    wrapup.advance(1, word(1))
    await settled()
    await wrapup.settle('exit', false)
    await wrapup.recordEndSettled
    expect(onRecordRefused).not.toHaveBeenCalled()
    expect(notices).toEqual(told)
  })

  test.each([
    ['could not be opened', unreachable(), ['start', 'settle exit']],
    ['is being opened', later<void>(), ['start', 'settle exit', 'end exit 0']],
  ])(
    'that %s when the learner leaves before the first word is not opened any more',
    async (_, reply, sent) => {
      const start = [reply instanceof Error ? reply : reply.promise]
      const { wrapup, calls, notices, reconnect } = await startWrapup({ record, replies: { start } })
      void wrapup.open()
      await settled()
      await wrapup.settle('exit', false)
      if (!(reply instanceof Error)) reply.resolve()
      await wrapup.recordEndSettled
      await reconnect()
      expect([calls, notices]).toEqual([sent, []])
    },
  )

  test('gets one position at a time, each time the furthest', async () => {
    const writing = later<void>()
    const { wrapup, calls } = await startWrapup({ record, replies: { advance: [writing.promise] } })
    wrapup.advance(2, word(2))
    await settled()
    for (const position of [3, 5, 4]) wrapup.advance(position, word(position))
    await settled()
    writing.resolve()
    await settled()
    expect(calls).toEqual(['start', 'advance 2 w2', 'advance 5 w5'])
  })

  test('is opened and brought up to date once the network is back', async () => {
    const replies = { start: [unreachable(), unreachable()] }
    const { wrapup, calls, synced, reconnect } = await startWrapup({ record, replies })
    const progress: number[] = []
    wrapup.onProgress(({ passed }) => progress.push(passed))
    await wrapup.open()
    wrapup.advance(1, word(1))
    await settled()
    expect(heldKeys()).toEqual([`${wrapup.key}:advance`])
    await reconnect()
    expect(calls).toEqual(['start', 'start', 'start', 'advance 1 w1'])
    expect([progress, synced]).toEqual([[1, 1], [1]])
  })

  test('that opened without a word judged before counts by its own words, and the session by its', async () => {
    const { wrapup, calls } = await startWrapup({ record })
    wrapup.advance(1, { walkedWordId: 'judged before' })
    await settled()
    const onProgress = vi.fn()
    wrapup.onProgress(onProgress)
    expect(onProgress).toHaveBeenLastCalledWith({ passed: 1, total: null })
    wrapup.advance(2, word(1))
    await settled()
    expect(calls).toEqual(['start', 'advance 1 w1'])
    wrapup.advance(3, word(2))
    await wrapup.settle('exit', false)
    await wrapup.recordEndSettled
    expect(calls).toContain('end exit 2')
  })

  test('that only opens once the network is back is no news to the learner', async () => {
    const { wrapup, calls, synced, reconnect } = await startWrapup({
      record,
      replies: { start: [unreachable()] },
    })
    const onStalled = vi.fn()
    wrapup.onRecordOpenStalled(onStalled)
    useOfflineProgressStore.setState({ isOnline: false })
    await wrapup.open()
    await vi.advanceTimersByTimeAsync(30_000)
    expect(calls).toEqual(['start'])
    useOfflineProgressStore.setState({ isOnline: true })
    await reconnect()
    expect([calls, heldKeys(), synced]).toEqual([['start', 'start'], [], []])
    expect(onStalled).not.toHaveBeenCalled()
  })

  test('takes a position that was walked for it, and none that was walked for another', async () => {
    const { wrapup, calls } = await startWrapup({ record })
    wrapup.advance(7, { ...word(7), onlyFor: 'another' })
    await settled()
    wrapup.advance(8, { ...word(8), onlyFor: 'another' })
    wrapup.advance(3, { ...word(3), onlyFor: 'record' })
    await settled()
    expect(calls).toEqual(['start', 'advance 3 w3'])

    const waiting = await startWrapup({ record })
    waiting.wrapup.advance(4, { ...word(4), onlyFor: 'record' })
    await settled()
    expect(waiting.calls).toEqual(['start', 'advance 4 w4'])
  })

  test('whose words the session takes over begins a new epoch when it opens', async () => {
    const { wrapup, calls } = await startWrapup({ record, rosterTakeover: true })
    wrapup.advance(1, { ...word(1), epoch: 0 })
    await settled()
    expect(wrapup.epoch).toBe(1)
    wrapup.advance(2, { ...word(2), epoch: 0 })
    await settled()
    expect(calls).toEqual(['start'])
  })

  test.each([
    ['walked to the end', { finished: true }, 9, false, ['complete', 9]],
    ['left on the way', { finished: false }, 9, false, ['exit', 9]],
    ['none of its own words walked', { finished: true }, null, true, ['exit', 6]],
    ['nothing walked', { finished: true }, null, false, ['complete', 0]],
  ])('is ended as it was walked: %s', (_, { finished }, position, isTakeover, [reason, sent]) => {
    const request = recordEndRequest({
      end: { reason: 'complete', finished, endedAt: '' },
      record: { ...openedRecord.record, position: 6 },
      lastWalked: position === null ? null : { position, wordId: 'w' },
      isTakeover,
    })
    expect(request).toMatchObject({ reason, position: sent })
  })

  test('is ended beside the settlement, with the last position, and later when the network fails', async () => {
    const writing = later<void>()
    const replies = { advance: [writing.promise], end: [unreachable()] }
    const { wrapup, calls, notices, reconnect } = await startWrapup({ record, replies })
    const marks: unknown[] = []
    wrapup.onRecordEnded((facts) => marks.push(facts.marks))
    wrapup.advance(1, word(1))
    await settled()
    wrapup.advance(2, word(2))
    await wrapup.settle('exit', false)
    await wrapup.recordEndSettled
    expect(heldKeys()).toEqual([`${wrapup.key}:record`])
    expect(notices).toEqual(['record recorded, queued', 'queued'])
    writing.resolve()
    await reconnect()
    expect(calls).toEqual(['start', 'advance 1 w1', 'settle exit', 'end exit 2', 'end exit 2'])
    expect(marks).toEqual([{ analysis: 1, mnemonic: 0 }])
  })

  test('speaks of no trouble to a learner who signs out before the server has answered', async () => {
    const replies = { settle: [sessionEnded()], end: [sessionEnded()] }
    const { wrapup, notices } = await startWrapup({ record, replies })
    await expect(wrapup.leave()).resolves.toBe(false)
    await wrapup.recordEndSettled
    expect(notices).toEqual([])
  })

  test('is left behind the word whose judgment was on its way as the session ended', async () => {
    const answer = later<void>()
    const replies = { judge: [answer.promise] }
    const judgments = { dayId: testId(500) }
    const { wrapup, calls, judge } = await startWrapup({ record, judgments, replies })
    await wrapup.open()
    const judged = judge(testRequest(1)).then(() => wrapup.advance(1, word(1)))
    const left = wrapup.leave()
    await settled()
    answer.resolve()
    await Promise.all([judged, left, wrapup.recordEndSettled])
    expect(calls).toEqual(['start', 'judge 1', 'settle exit', 'end exit 1'])
  })

  test('is opened again with an answer about changed words, but not once the session ends', async () => {
    const { wrapup, calls } = await startWrapup({ record })
    const decision = { target_id: 'record', command_id: 'c', skip_word_ids: [], restore_word_ids: [] }
    await expect(wrapup.reopenRecord(decision)).rejects.toThrow('不能带着决定再开一次')
    await wrapup.open()
    await expect(wrapup.reopenRecord(decision)).resolves.toMatchObject({ record: { id: 'record' } })
    await wrapup.settle('exit', false)
    await expect(wrapup.reopenRecord(decision)).rejects.toThrow('不能带着决定再开一次')
    expect(calls.filter((call) => call === 'start')).toHaveLength(2)
  })
})
