import { businessDateOf, businessDayStartOf } from '@/shared/contracts/calendar/business-date'
import type { Account } from '../data/account'
import { dayById } from '../data/catalogue'
import { answersByDay } from '../data/facts'
import type { Answer } from '../data/study-log'

export type StudyKind = 'new' | 'review' | 'practice'

/** New words of study Days; review of all kinds, the notebook included; rage and speed as practice. */
function kindOf(answer: Answer): StudyKind {
  if (answer.mode === 'rage' || answer.mode === 'speed') return 'practice'
  if (answer.mode === 'fsrs' || answer.mode === 'vocabulary') return 'review'
  return dayById(answer.day_id)?.type === 'review' ? 'review' : 'new'
}

/** What was studied on one date. */
export interface StudiedDate {
  readonly date: string
  readonly words: Readonly<Record<StudyKind, ReadonlySet<string>>>
  readonly allWords: ReadonlySet<string>
  /** Planned Days of any book. */
  readonly dayIds: ReadonlySet<string>
}

const gathered = new WeakMap<readonly Answer[], { readonly count: number; readonly studied: StudiedDate }>()

/** Of a long history only the dates that have grown are gathered again. */
function gather(start: number, answers: readonly Answer[]): StudiedDate {
  const known = gathered.get(answers)
  if (known?.count === answers.length) return known.studied
  const words = { new: new Set<string>(), review: new Set<string>(), practice: new Set<string>() }
  const allWords = new Set<string>()
  const dayIds = new Set<string>()
  for (const answer of answers) {
    words[kindOf(answer)].add(answer.word_id)
    allWords.add(answer.word_id)
    if (answer.mode === 'planned' && answer.day_id) dayIds.add(answer.day_id)
  }
  const studied = { date: businessDateOf(start), words, allWords, dayIds }
  gathered.set(answers, { count: answers.length, studied })
  return studied
}

/** What was studied on each date that has any study. */
export function studiedDates(account: Account): ReadonlyMap<string, StudiedDate> {
  const dates = [...answersByDay(account)].map(([start, answers]) => gather(start, answers))
  return new Map(dates.map((studied) => [studied.date, studied]))
}

export function studiedOn(account: Account, date: string): StudiedDate | undefined {
  const start = businessDayStartOf(`${date}T12:00:00+08:00`)
  const answers = answersByDay(account).get(start)
  return answers && gather(start, answers)
}

/** The dates on which a planned Day of any book was studied. */
export function plannedDates(account: Account): ReadonlySet<string> {
  const dates = [...studiedDates(account).values()]
  return new Set(dates.filter(({ dayIds }) => dayIds.size > 0).map(({ date }) => date))
}

export function isDayStudiedOn(account: Account, date: string): boolean {
  return (studiedOn(account, date)?.dayIds.size ?? 0) > 0
}
