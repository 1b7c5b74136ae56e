/*
 * Draws a small page that joins record alignment, the practice request and the session opening,
 * and checks which settings a named record leaves behind. The fake host offers the record to a
 * peek only if the request already carries the record's scheme and `hide_done`, so a resumable
 * peek proves that the settings were taken over first. The page publishes its newest peek and plan
 * through `shown`, which the tests poll.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { StrictMode } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import type { SessionRecordPeek } from '@/shared/contracts/learning/record-answers'
import { fakeHost, refusal, success } from '@/ui/core/api/host.fixture'
import { applyUserSettingsPatch, settingsSnapshot } from '@/ui/core/preferences/preferences-store'
import { switchStorageAccount } from '@/ui/core/storage/account-scope'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { sampleId, sampleSessionRecord } from '@/ui/session/endpoints/study.fixture'
import { useSessionPlan } from '@/ui/session/plans/use-session-plan'
import type { RecordIntent } from './record-intent'
import { usePracticeSessionRecordRequest } from './use-practice-record-request'
import { useRecordAlignment } from './use-record-alignment'
import { useSessionOpening } from './use-session-opening'

const opened = sampleSessionRecord([sampleId(1)])
/**
 * These settings differ from what the tests start with, so one that was taken over can be told
 * from one that was left.
 */
const record = {
  ...opened,
  settings: {
    ...opened.settings,
    scheme: 'weak-first',
    exclude_known: true,
    order: 'random',
    hide_done: true,
  },
} as const

beforeEach(() => {
  localStorage.clear()
  switchStorageAccount('42')
  applyUserSettingsPatch({ learning: { hide_done: false } })
  // Vitest runs a function returned from `beforeEach` after the test, which puts the account and
  // the stubbed `desktop` back.
  return () => {
    switchStorageAccount(null)
    vi.unstubAllGlobals()
  }
})

const practice = { mode: 'speed', bookId: sampleId(900), side: 'study' } as const
let shown:
  | { readonly peek: SessionRecordPeek | null; readonly plan: ReturnType<typeof useSessionPlan> }
  | undefined

function Page({ intent }: { readonly intent: RecordIntent }) {
  const { align, aligning } = useRecordAlignment('speed')
  const request = usePracticeSessionRecordRequest(practice)
  // While the settings are being aligned the opening gets no request, so it can't ask with
  // settings that are about to change.
  const peek = useSessionOpening(aligning ? null : request, intent, align)
  shown = { peek, plan: useSessionPlan('speed') }
  return null
}

function openPage(intent: RecordIntent['intent'], isKnown = true) {
  const host = fakeHost(({ endpoint, body }) => {
    // Whatever isn't a peek is answered as the reading of the named record, with a 404 where the
    // record is to be unknown.
    if (!endpoint.endsWith('/peek')) return isKnown ? success(record) : refusal(404, 'NOT_FOUND')
    const isAligned = body?.includes('"scheme":"weak-first"') && body.includes('"hide_done":true')
    return success(isAligned ? { kind: 'resumable', record } : { kind: 'fresh', fresh_queue_total: 3 })
  })
  vi.stubGlobal('desktop', host)
  drawOnPage(
    <StrictMode>
      <QueryClientProvider client={new QueryClient({ defaultOptions: { queries: { retry: false } } })}>
        <Page intent={{ id: record.id, intent }} />
      </QueryClientProvider>
    </StrictMode>,
  )
  return host
}

test('a page asked to go on with a record takes its settings, and the server finds it', async () => {
  openPage('continue')
  await expect.poll(() => shown?.peek?.kind).toBe('resumable')
  const { selectedPlan, effectiveConfig } = shown?.plan ?? {}
  expect(selectedPlan?.id).toBe('weak-first')
  expect(effectiveConfig).toMatchObject({ skipKnown: true, skipAnalysisMarked: false, wordOrder: 'random' })
  expect(settingsSnapshot().learning.hide_done).toBe(true)

  // A plan chosen afterwards has to stick: the body no longer names weak-first, the host answers
  // with a fresh queue, and the record doesn't pull its own plan back.
  shown?.plan.selectPlan('coverage')
  await expect.poll(() => shown?.peek?.kind).toBe('fresh')
  expect(shown?.plan.selectedPlan.id).toBe('coverage')
})

test('a restart takes the plan, but leaves what is hidden', async () => {
  openPage('restart')
  await expect.poll(() => shown?.plan.selectedPlan.id).toBe('weak-first')
  // Still the false from `beforeEach`, although the record says true.
  expect(settingsSnapshot().learning.hide_done).toBe(false)
})

test('a record that can’t be read changes nothing', async () => {
  const { sent } = openPage('continue', false)
  await expect.poll(() => shown?.peek?.kind).toBe('fresh')
  // Waits for the request that names the record. Without it the test would also pass if the record
  // had never been asked for, since a fresh peek and the plan 'coverage' are what an untouched
  // page shows.
  await expect
    .poll(() => sent.map(({ endpoint }) => endpoint))
    .toContainEqual(expect.stringContaining(record.id))
  expect(shown?.plan.selectedPlan.id).toBe('coverage')
})
