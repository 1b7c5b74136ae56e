/*
 * Gives an account a past in which several things are left half done. Nine days ago a speed
 * practice broke off; yesterday one Day was completed, the next was begun, and a rage practice was
 * left, followed by marks and notes. The clock of the Past dates all of it, so each block starts
 * with goTo and the steps run in the order of time.
 */
import type { Judgment } from '@/shared/contracts/learning/enumerations'
import { StudySessionSettings } from '@/shared/contracts/learning/session-records'
import { alignPlan } from '../../books/plan'
import type { Note } from '../../data/account'
import { type Book, bookNamed } from '../../data/catalogue'
import { namedId } from '../../data/ids'
import { rootId, wordId } from '../../data/words/links'
import { openingSegment } from '../skips'
import type { Past } from './past'

const GRADES: readonly Judgment[] = ['recognized', 'fuzzy', 'unknown']
/** Longer ago than a session record can be gone on with. */
const FORGOTTEN_DAYS = 9

/** A practice left after some of its words, under the settings that the application has at first. */
function leavePractice(
  past: Past,
  book: Book,
  mode: 'rage' | 'speed',
  words: readonly string[],
  walked: number,
  grade: (wordId: string) => Judgment,
): void {
  // Read before practise, which moves the clock on with each word; updated_at below is read after
  // it and so comes later.
  const started_at = past.now
  // Only the first words are answered, while the record keeps them all. With 3 walked, the
  // position is 3 and the fourth word comes next.
  const session = past.practise(mode, 'study', book, words.slice(0, walked), grade)
  past.learner.account.session_records.put({
    id: namedId(`record:middle/${mode}`),
    source: { mode, book_id: book.id, day_number: null },
    side: 'study',
    settings: StudySessionSettings.parse({ scheme: 'coverage', order: 'frequency', hide_done: false }),
    status: 'in_progress',
    position: walked,
    word_ids: [...words],
    started_at,
    updated_at: past.now,
    learning_session_ids: [session],
    skipped: [openingSegment(started_at, [])],
  })
}

function sampleNote(kind: Note['kind'], content_id: string, text: string, updated_at: number): Note {
  return { id: namedId(`note:middle/${content_id}`), kind, content_id, text, updated_at }
}

/** A learner who came back yesterday after a week away, and has left something unfinished everywhere. */
export function liveMiddleHistory(past: Past): void {
  const { account } = past.learner
  const book = bookNamed('b30')
  const [first, second] = book.days.study
  // A book with fewer than two study Days leaves the account without any history.
  if (!first || !second) return
  const known = first.places.map((place) => place.word_id)
  const ahead = second.places.map((place) => place.word_id)
  // Judgments go round by the word's place in the book: places 0, 1, 2 give recognized, fuzzy,
  // unknown, and 3 is recognized again. A word from outside the book also counts as recognized.
  const grade = (word: string) => GRADES[book.word_ids.indexOf(word) % GRADES.length] ?? 'recognized'

  past.goTo(FORGOTTEN_DAYS)
  // Stored as in progress all the same; withPresentStatus turns it into expired when it is read.
  leavePractice(past, book, 'speed', [...known, ...ahead], 3, grade)

  past.goTo(1)
  alignPlan(past.learner, book, first.number)
  past.studyDay(first, grade)
  past.beginDay(second, grade, 2)
  leavePractice(past, book, 'rage', [...known.slice(2), ...ahead.slice(4)], 2, grade)
  past.mark(wordId('respect'), rootId('-spect-'))
  past.mark(wordId('visible'))
  past.mark(wordId('generous'), rootId('-gen-'))
  account.notes = [
    sampleNote('word', wordId('respect'), '名词也很常用：show respect for。', past.now),
    sampleNote('word', wordId('achieve'), '别漏了 i：ach-ie-ve。', past.now),
    sampleNote('root', rootId('-spect-'), '看到 spect 就想“看”。', past.now),
  ]
}
