import { StrictMode } from 'react'
import { expect, test } from 'vitest'
import type { ReasonCounts } from '@/shared/contracts/learning/practice'
import { holdHook } from '@/ui/kit/theme/drawn-page.fixture'
import type { SessionWordSource } from './session-word-source'
import { useOpeningSkippedList } from './use-opening-skipped-list'

const { draw } = holdHook(useOpeningSkippedList, (content) => <StrictMode>{content}</StrictMode>)

const skipping = (counts: ReasonCounts) => ({ counts, loadPage: async () => ({ skipped: [] }) })

function groupsIn(sessionId: string, source: SessionWordSource, known: number, confirmed = true) {
  const pool = { ...skipping({ known }), confirmed }
  const list = draw({ sessionId, source, pool, sessionWordIds: [] })
  return list?.groups.map(({ reason, count }) => `${reason} ${count}`) ?? null
}

test('each session keeps what its opening left out', () => {
  const roster: SessionWordSource = {
    kind: 'roster',
    recordId: 'r',
    words: [],
    position: 0,
    total: 0,
    openingSkipped: skipping({ seen: 3 }),
  }
  const fresh = { kind: 'fresh' } as const
  expect(groupsIn('first', fresh, 1, false)).toBeNull()
  expect(groupsIn('first', fresh, 1)).toEqual(['known 1'])
  expect(groupsIn('first', fresh, 2)).toEqual(['known 1'])
  expect(groupsIn('second', { kind: 'deciding' }, 2)).toBeNull()
  expect(groupsIn('second', roster, 2)).toEqual(['seen 3'])
  // The opening turned out to be another: the record's words are not those of this session.
  expect(groupsIn('second', fresh, 4)).toEqual(['known 4'])
})
