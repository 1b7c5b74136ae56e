import { addDays, businessDayStartOf } from '@/shared/contracts/calendar/business-date'
import type { Judgment, LearningMode, Side } from '@/shared/contracts/learning/enumerations'
import { followProgress } from '../../books/plan'
import { noteActions } from '../../books/study-time'
import { type Account, dayState } from '../../data/account'
import type { Book, Day } from '../../data/catalogue'
import { HOUR, SECOND } from '../../data/clock'
import { putAnswer, putMarkChange } from '../../data/facts'
import { hashOf } from '../../data/hash'
import { namedId } from '../../data/ids'
import type { Learner } from '../../data/learner'
import { defaultSettings } from '../../data/state'
import type { Answer, Attempt, Skips } from '../../data/study-log'
import { freshQueue, openNewAttempt } from '../attempts'
import { closeAttempt } from '../settlement'
import { NO_SKIPS } from '../skips'

/** What a word gets when it is passed. */
export type Grade = (wordId: string) => Judgment | 'browse'

export const recognizeAll: Grade = () => 'recognized'

const SESSION_HOURS = [7.5, 10.4, 16, 20.2, 21.5]

/** Lets an account live through days that are over, under the rules of every other day. */
export class Past {
  readonly learner: Learner
  readonly #name: string
  readonly #idStart: string
  readonly #today: string
  #now = 0
  #writes = 0

  constructor(account: Account, today: string) {
    const now = () => this.#now
    this.learner = { account, settings: defaultSettings, clock: { machineNow: now, studyNow: now } }
    this.#name = account.profile.nickname
    this.#idStart = namedId(`past:${this.#name}`).slice(0, -12)
    this.#today = today
  }

  date(daysAgo: number): string {
    return addDays(this.#today, -daysAgo)
  }

  /** Goes to the hour at which the learner usually sits down on that day. */
  goTo(daysAgo: number): void {
    const chance = hashOf(`${this.#name}/${daysAgo}`)
    const hour = SESSION_HOURS[Math.floor(chance * SESSION_HOURS.length)] ?? 20
    this.#now = businessDayStartOf(`${this.date(daysAgo)}T12:00:00+08:00`) + hour * HOUR
  }

  get now(): number {
    return this.#now
  }

  /** The account's own id with a running number in its last part: a history needs thousands of them. */
  #nextId(): string {
    this.#writes += 1
    return `${this.#idStart}${this.#writes.toString(16).padStart(12, '0')}`
  }

  /** A word takes some seconds, now this many, now that. */
  #passTime(): void {
    this.#now += Math.round((5 + 14 * hashOf(`${this.#name}/pause/${this.#writes}`)) * SECOND)
  }

  #answer(grade: ReturnType<Grade>, rest: Omit<Answer, 'id' | 'at' | 'kind'>): Answer {
    this.#passTime()
    const judged =
      grade === 'browse' ? { kind: 'browse' as const } : { kind: 'judgment' as const, judgment: grade }
    const answer: Answer = { id: this.#nextId(), at: this.#now, ...judged, ...rest }
    putAnswer(this.learner.account, answer)
    return answer
  }

  #seen(rest: Omit<Answer, 'id' | 'at' | 'kind'>): Answer {
    this.#passTime()
    const answer: Answer = { id: this.#nextId(), at: this.#now, kind: 'seen', ...rest }
    putAnswer(this.learner.account, answer)
    return answer
  }

  /** Goes through the first places of a Day, once more if it was completed before. */
  #walk(day: Day, grade: Grade, skips: Skips, places: number): Attempt {
    const { account } = this.learner
    const visit = this.#nextId()
    const times = [this.#now]
    const browses = day.places.every((place) => grade(place.word_id) === 'browse')
    const attempt = openNewAttempt(this.learner, day, freshQueue(account, day, skips, false), {
      skips,
      pass_method: browses ? 'browse' : 'judgment',
      review_queue_order: 'canonical',
      visit_id: visit,
      id: this.#nextId(),
    })
    const answers = attempt.queue.map((place, index) => {
      if (index >= places) return null
      const { word_id = '', round } = day.places[place] ?? {}
      const { book_id, side } = day
      const rest = {
        word_id,
        book_id,
        side,
        mode: 'planned' as const,
        day_id: day.id,
        attempt_id: attempt.id,
      }
      const isLook = round === 'R1' || round === 'R2'
      const answer = isLook ? this.#seen(rest) : this.#answer(grade(word_id), rest)
      times.push(answer.at)
      return answer.id
    })
    noteActions(account, visit, times)
    return { ...attempt, answers, updated_at: this.#now, track_ids: [visit] }
  }

  studyDay(day: Day, grade: Grade, skips: Skips = NO_SKIPS): void {
    const attempt = this.#walk(day, grade, skips, Number.POSITIVE_INFINITY)
    if (day.type === 'review') {
      dayState(this.learner.account, day.id).passed = day.places.map((_, place) => place)
    }
    closeAttempt(this.learner, attempt)
  }

  /** Begins a Day of new words and leaves it after so many. */
  beginDay(day: Day, grade: Grade, places: number): void {
    this.learner.account.attempts.put(this.#walk(day, grade, NO_SKIPS, places))
  }

  /** Judges words outside of the plan, and tells the session in which that was. */
  practise(
    mode: LearningMode,
    side: Side,
    book: Book | null,
    wordIds: readonly string[],
    grade: Grade,
  ): string {
    const session = `${mode}:${side}:${this.#nextId()}`
    const times = [this.#now]
    for (const word_id of wordIds) {
      const rest = { word_id, side, mode, session_id: session, ...(book && { book_id: book.id }) }
      times.push(this.#answer(grade(word_id), rest).at)
    }
    noteActions(this.learner.account, session, times)
    return session
  }

  mark(word_id: string, root_id?: string): void {
    this.#passTime()
    putMarkChange(this.learner.account, {
      id: this.#nextId(),
      word_id,
      ...(root_id !== undefined && { root_id }),
      marked: true,
      at: this.#now,
      entry_context: 'root_page',
    })
  }

  followProgress(): void {
    followProgress(this.learner)
  }
}
