/*
 * Plays the learner for server tests: preview finds the id of a day, start opens a session, judge
 * answers its words and complete closes the attempt. The session returned by start is handed to
 * the later steps, since it carries the day, the words and the attempt id. DayStudent itself keeps
 * only the client and the book.
 */
import { randomUUID } from 'node:crypto'
import { type TestClient, testTime } from './client.fixture'

export interface Attempt {
  readonly id: string
  readonly position: number
  readonly queue_total: number
  readonly pass_method: string
}

export interface DaySession {
  readonly progress_id: string
  readonly current_index: number
  readonly total_words: number
  readonly current_word: object | null
  readonly all_words_excluded: boolean
  readonly session_words: readonly { readonly id: string; readonly review_round?: string }[]
  readonly judgment_history: readonly object[]
  readonly session_entry: { readonly attempt: Attempt | null; readonly resume_drift: Drift | null }
}

export interface Drift {
  readonly target_id: string
  readonly skip: readonly { readonly word_id: string; readonly reason: string; readonly place: string }[]
  readonly restore: readonly { readonly word_id: string }[]
}

export interface Preview {
  readonly day_id: string
  readonly session_entry: { readonly status: string; readonly blocked_reason: string | null }
}

/** Studies Days of one book as the session screens do. */
export class DayStudent {
  constructor(
    readonly client: TestClient,
    readonly bookId: string,
  ) {}

  /**
   * The extra text is appended as it stands, so it must begin with an ampersand.
   */
  preview(day: number, mode = 'study', more = ''): Promise<Preview> {
    const query = `book_id=${this.bookId}&mode=${mode}&day_number=${day}${more}`
    return this.client.ok('GET', `/learning/preview?${query}`)
  }

  /**
   * Fields in body come last and can replace the visit id.
   */
  async start(day: number, body: object = {}): Promise<DaySession> {
    const { day_id } = await this.preview(day, 'study', '&fields=metadata')
    return this.client.ok('POST', `/learning/day/${day_id}/start`, { visit_id: randomUUID(), ...body })
  }

  /**
   * Judges the word at one place as recognized unless more says otherwise. It returns the raw
   * answer, so a test can look at a refusal. The session is not updated: place has to match the
   * server's current position, 0 for the first word, 1 after one judgment.
   */
  judge(session: DaySession, place: number, more: object = {}) {
    return this.client.call<Record<string, unknown>>('POST', '/learning/judge', {
      event_id: randomUUID(),
      word_id: session.session_words[place]?.id,
      book_id: this.bookId,
      judgment: 'recognized',
      side: 'study',
      mode: 'planned',
      day_id: session.progress_id,
      judgment_order: place,
      timestamp: testTime(),
      is_correction: false,
      attempt_id: session.session_entry.attempt?.id,
      expected_position: place,
      ...more,
    })
  }

  complete(session: DaySession) {
    const attempt_id = session.session_entry.attempt?.id
    return this.client.ok<object>('POST', `/learning/day/${session.progress_id}/complete`, { attempt_id })
  }

  async study(day: number) {
    const session = await this.start(day)
    // One at a time, because place 1 is expected only after place 0 was judged.
    for (const place of session.session_words.keys()) await this.judge(session, place)
    return this.complete(session)
  }
}
