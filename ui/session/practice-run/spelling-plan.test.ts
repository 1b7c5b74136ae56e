/*
 * Checks which judgments a typed word sends, in what order, and what the session is told
 * afterwards. The save helper runs a plan against a fake submit function that records each call
 * and answers with the chosen fate. The first tests cover a word saved for the first time, with
 * its correction; the table covers a word that already has a saved rating.
 */
import { expect, it, test, vi } from 'vitest'
import { sampleId } from '@/ui/session/endpoints/study.fixture'
import type { JudgmentInput, SubmissionResult, SubmitOptions } from '@/ui/session/judgments/judgment-input'
import type { SpellingSubmission } from '@/ui/session/spelling/spelling-submission'
import { typedWord } from './practice.fixture'
import type { JudgedWord } from './practice-walk'
import { submitSpellingPlan } from './spelling-plan'

/**
 * A refusal is still a submitted request, only with a conflict in its response. Offline counts as
 * accepted, so the session moves on.
 */
type Fate = 'answered' | 'offline' | 'refused'

/**
 * These match the ids that the typed word is built with. Number 1 is also the id of the first
 * sample word, so both meanings occur below.
 */
const [typed, first, change] = [sampleId(1), sampleId(2), sampleId(3)]

interface Sent extends SubmitOptions {
  readonly input: JudgmentInput
}

async function save(plan: SpellingSubmission, fate: Fate, saved?: JudgedWord) {
  const sent: Sent[] = []
  const track = vi.fn()
  const result = await submitSpellingPlan(plan, {
    async submit(input, options): Promise<SubmissionResult> {
      // Recorded before the fate is decided, so refused and offline attempts count as sent, too.
      sent.push({ input, ...options })
      const request = {
        event_id: input.eventId ?? 'new',
        word_id: input.wordId,
        judgment: input.judgment,
        side: 'study',
        mode: 'speed',
        judgment_order: 3,
        timestamp: '',
        is_correction: false,
      } as const
      if (fate === 'offline') return { status: 'offline', request }
      const response = { success: true, time_spent_seconds: 1, today_total_seconds: 1 }
      return {
        status: 'submitted',
        request,
        response: { ...response, ...(fate === 'refused' && { conflict: true }) },
      }
    },
    track,
    resilience: 'offline-queue',
    reactionTime: { response_time_ms: 60_000, response_time_status: 'measured' },
    saved,
  })
  return { result, sent, track }
}

it('keeps a rating and its correction in order when the first had to wait, timed by the typing alone', async () => {
  // The word was on screen for 60,000 ms but typed in 900, and the smaller time is sent. As the
  // first rating was queued, the correction is forced offline as well, so it cannot overtake the
  // rating that it names.
  const { result, sent, track } = await save(typedWord(1, 'fuzzy', 'unknown'), 'offline')
  expect(result).toEqual({ wordId: sampleId(1), finalJudgment: 'unknown', eventId: first, advance: true })
  expect(sent).toMatchObject([
    { resilience: 'offline-queue', input: { eventId: first, responseTimeMs: 900 } },
    {
      forceOffline: true,
      suppressPerf: true,
      input: { correctedEventId: first, responseTimeStatus: 'unmeasured' },
    },
  ])
  expect(track.mock.calls).toEqual([
    [
      'word_spelling_attempted',
      expect.objectContaining({ judgment_event_id: first }),
      { event_id: typed, session_id: 'speed:study:1', occurred_at: '2026-03-01T02:00:00Z' },
    ],
  ])
})

it('corrects nothing that the server refused', async () => {
  // One request, no second one and no tracking: the refusal ends the plan before the correction,
  // and the session stays on the word.
  const { result, sent, track } = await save(typedWord(1, 'fuzzy', 'unknown'), 'refused')
  expect([result.advance, sent.length, track.mock.calls.length]).toEqual([false, 1, 0])
})

/**
 * The rating is the latest one, while the event id is still that of the first, which corrections
 * refer to.
 */
const saved: JudgedWord = { judgment: 'unknown', eventId: first }

// The saved rating is unknown. The same rating sends nothing, and recognized goes out as a
// correction with its own event id. Going back to fuzzy has no correction in the plan, so its
// event id is left undefined: the first one is already spent.
test.each<[string, SpellingSubmission, readonly Partial<JudgmentInput>[]]>([
  ['the rating it had', typedWord(1, 'fuzzy', 'unknown'), []],
  [
    'another one',
    typedWord(1, 'fuzzy', 'recognized'),
    [{ judgment: 'recognized', eventId: change, correctedEventId: first }],
  ],
  [
    'its very first one',
    typedWord(1, 'fuzzy'),
    [{ judgment: 'fuzzy', eventId: undefined, correctedEventId: first }],
  ],
])('a saved word that comes back with %s', async (_, plan, expected) => {
  const { result, sent, track } = await save(plan, 'answered', saved)
  // Comparing the whole list also fixes the number of requests, so an empty list proves that
  // nothing was sent.
  expect(sent.map(({ input }) => input)).toEqual(expected.map((input) => expect.objectContaining(input)))
  expect(result).toMatchObject({ advance: true, eventId: first })
  // The attempt is tracked when the word is first saved; a later change of its rating is not
  // another attempt.
  expect(track).not.toHaveBeenCalled()
})
