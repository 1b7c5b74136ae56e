/*
 * Takes in what the learner does with a word, as a judgment, a browse or a mere look, and replies
 * with where the attempt now stands. For a new answer, judge and markSeen follow one path:
 * attemptToPass checks the attempt, recordAnswer stores the answer, passPlace moves the attempt
 * on, and keepAnswer files the response under the event id. The check must come first, so that a
 * conflict throws before the answer is stored. A correction takes a shorter way: it rewrites the
 * stored judgment and passes no place.
 */
import { businessDateOf } from '@/shared/contracts/calendar/business-date'
import type { JudgeResponse, JudgmentRequest } from '@/shared/contracts/learning/judgments'
import { openAttempt } from '../books/days'
import { cancelLeaveStudied } from '../books/leave'
import { noteActions, studyTimes } from '../books/study-time'
import type { Account } from '../data/account'
import { bookById, type Day, dayById } from '../data/catalogue'
import { studyTimeOf } from '../data/clock'
import { putAnswer } from '../data/facts'
import { keepAnswer } from '../data/given-answers'
import type { Learner } from '../data/learner'
import { liveEntry } from '../data/notebook'
import { invalidField, Refusal } from '../data/refusal'
import type { Served } from '../data/served'
import type { Answer, Attempt } from '../data/study-log'
import { addEntry, removeEntry } from '../notebook/changes'
import { wordById } from '../words/presented'
import { dayOfAttempt, passPlace, placeInQueue, positionOf } from './attempts'
import { placeWord } from './session-words'

type JudgeAnswer = Served<typeof JudgeResponse>

/** An answer counts for the book it names, when that holds the word. */
function countedBook(wordId: string, bookId: string | undefined): string | undefined {
  const book = bookById(bookId)
  return book?.origin.has(wordId) ? book.id : undefined
}

/** Stores a new answer with what follows from it anywhere. */
export function recordAnswer(learner: Learner, answer: Answer, trackId: string | undefined): void {
  const { account } = learner
  const strength = account.memory_strength ?? 'standard'
  // The strength in force now is kept with the judgment, so the record shows the setting it was
  // made under. A browse or a seen word is given none here.
  putAnswer(account, answer.kind === 'judgment' ? { ...answer, strength } : answer)
  if (trackId !== undefined) noteActions(account, trackId, [answer.at])
  // Only an answer given on a planned Day counts here, and by the business date of the answer
  // itself, which can differ from today's when it arrives late.
  if (answer.mode === 'planned' && answer.day_id) cancelLeaveStudied(account, businessDateOf(answer.at))
}

/** The judgment that an earlier write made, whether it is named by its own id or by that of a correction. */
export function judgmentMadeBy(account: Account, eventId: string | undefined): Answer | undefined {
  if (eventId === undefined) return undefined
  // Say e1 made the judgment and e2 corrected it. The response to e2 was filed with answer id e1,
  // so a further correction that names e2 still finds e1; an id with nothing filed is tried as it
  // stands.
  const id = account.given_answers.get(`study:${eventId}`)?.answer_id ?? eventId
  const answer = account.judgments.get(id)
  return answer?.kind === 'judgment' ? answer : undefined
}

export function correctJudgment(
  { account, clock }: Learner,
  old: Answer,
  judgment: Answer['judgment'],
): Answer {
  // The record keeps its id, its first time and its links to Day and attempt. A repeated
  // correction overwrites the former one.
  const corrected: Answer = {
    ...old,
    judgment,
    corrected_at: clock.studyNow(),
    strength: account.memory_strength ?? 'standard',
  }
  putAnswer(account, corrected)
  return corrected
}

type PassConflict = Record<'current_position' | 'queue_total', number> & {
  readonly attempt_id: string | null
}

/**
 * The detail carries the actual position, from which the sender can catch up; with no open attempt
 * the id is null and both numbers are 0.
 */
function conflictWith(attempt: Attempt | undefined): Refusal {
  const detail: PassConflict = attempt
    ? { attempt_id: attempt.id, current_position: positionOf(attempt), queue_total: attempt.queue.length }
    : { attempt_id: null, current_position: 0, queue_total: 0 }
  return new Refusal('CONFLICT', { detail })
}

interface PassWrite {
  readonly attempt_id?: string | undefined
  readonly day_id?: string | undefined
  readonly expected_position?: number | undefined
  readonly word_id: string
  readonly order: number
}

/** The attempt that a write wants to move on, if it names one; refused when another device was faster. */
function attemptToPass({ account }: Learner, write: PassWrite): Attempt | undefined {
  if (write.attempt_id === undefined) return undefined
  const attempt = account.attempts.get(write.attempt_id)
  if (!attempt || attempt.closed) {
    // When the named attempt is not found or is closed, the refusal describes the Day's attempt
    // that is open now, if there is one.
    const day = dayById(attempt?.day_id ?? write.day_id)
    throw conflictWith(day && openAttempt(account, day))
  }
  // expected_position may be left out, but the word must stand at the given order in either case.
  // With the attempt at position 5, a write that expects 4 is refused.
  const isExpected = write.expected_position === undefined || write.expected_position === positionOf(attempt)
  if (!isExpected || placeInQueue(attempt, write.order)?.word_id !== write.word_id) {
    throw conflictWith(attempt)
  }
  return attempt
}

/** Where an attempt stands after a write. */
function attemptAnswer(
  learner: Learner,
  attempt: Attempt | undefined,
): Pick<JudgeAnswer, 'attempt' | 'progress' | 'next_word'> {
  if (!attempt) return { attempt: undefined, progress: undefined, next_word: undefined }
  const position = positionOf(attempt)
  const next = placeInQueue(attempt, position)
  return {
    attempt: { id: attempt.id, position },
    progress: {
      current_index: position,
      completed: position,
      total: attempt.queue.length,
      current_round: next?.round ?? null,
    },
    next_word: next && placeWord(learner, next),
  }
}

type NotebookOutcome = Pick<JudgeAnswer, 'auto_added_to_vocabulary' | 'auto_removed_vocabulary_id'>

const notebookUntouched: NotebookOutcome = {
  auto_added_to_vocabulary: undefined,
  auto_removed_vocabulary_id: undefined,
}

/** A word judged "unknown" joins the notebook when the learner wants that; a correction takes it out again. */
function followInNotebook(
  learner: Learner,
  answer: Answer,
  autoAdd: boolean | undefined,
): NotebookOutcome & { readonly answer: Answer } {
  const { account } = learner
  if (answer.judgment !== 'unknown') {
    // Only the entry that this very answer added is taken out; one that the learner had before
    // stays, as the answer holds no id for it.
    const added = account.vocabulary.find((entry) => entry.id === answer.added_entry_id && !entry.is_removed)
    if (!added) return { ...notebookUntouched, answer }
    removeEntry(learner, added.id)
    const { added_entry_id: _, ...rest } = answer
    return { ...notebookUntouched, answer: rest, auto_removed_vocabulary_id: added.id }
  }
  // A word already in the notebook gets no second entry, and the answer gets no link to the
  // existing one.
  if (!autoAdd || liveEntry(account, answer.word_id)) {
    return { ...notebookUntouched, answer, auto_added_to_vocabulary: false }
  }
  const entry = addEntry(learner, 1, answer.word_id, {
    source_book_id: answer.book_id,
    source_day_number: bookById(answer.book_id)?.origin.get(answer.word_id)?.day_number,
    source_side: answer.side,
  })
  const noted = { ...answer, added_entry_id: entry.id }
  return { ...notebookUntouched, answer: noted, auto_added_to_vocabulary: true }
}

function answerFrom(learner: Learner, request: JudgmentRequest, day: Day | undefined): Answer {
  const isBrowse = request.judgment_source === 'browse'
  const book_id = countedBook(request.word_id, request.book_id)
  // Optional keys are left out when they have no value instead of being stored as undefined, and a
  // browse gets no judgment even if the request carries one. The time comes from the request's
  // timestamp, so an answer sent late keeps its own moment.
  return {
    id: request.event_id,
    kind: isBrowse ? 'browse' : 'judgment',
    word_id: request.word_id,
    ...(!isBrowse && { judgment: request.judgment }),
    ...(book_id !== undefined && { book_id }),
    side: request.side,
    mode: request.mode,
    at: studyTimeOf(learner.clock, request.timestamp),
    ...(day && { day_id: day.id }),
    ...(request.attempt_id !== undefined && { attempt_id: request.attempt_id }),
    ...(request.session_id !== undefined && { session_id: request.session_id }),
    ...(request.session_entry_source !== undefined && { entry: request.session_entry_source }),
  }
}

/** A word may have left the library and still stand in the learner's notebook, to be gone through there. */
function refuseUnknownWord({ account }: Learner, wordId: string): void {
  // A live entry with target_type_id 1 lets the word pass without a look into the library;
  // otherwise wordById is called for its check alone, as its result is not used.
  if (liveEntry(account, wordId)?.target_type_id !== 1) wordById(wordId)
}

export function judge(learner: Learner, request: JudgmentRequest): JudgeAnswer {
  const { account, clock } = learner
  refuseUnknownWord(learner, request.word_id)
  const trackId = request.visit_id ?? request.session_id ?? request.attempt_id
  // A corrected_event_id that leads to no judgment ends in the other branch, so the request is
  // stored as a new answer.
  const corrected = judgmentMadeBy(account, request.corrected_event_id)
  let attempt: Attempt | undefined
  let answer: Answer
  if (corrected) {
    answer = correctJudgment(learner, corrected, request.judgment)
    // Looked up only to report where it stands; its position is not compared with the request,
    // since a correction passes no place.
    attempt = account.attempts.get(request.attempt_id ?? '')
    // recordAnswer is not called on this path, so the action is noted here.
    if (trackId !== undefined) noteActions(account, trackId, [studyTimeOf(learner.clock, request.timestamp)])
  } else {
    const toPass = attemptToPass(learner, { ...request, order: request.judgment_order })
    answer = answerFrom(learner, request, toPass ? dayOfAttempt(toPass) : dayById(request.day_id))
    recordAnswer(learner, answer, trackId)
    attempt = toPass && passPlace(learner, toPass, request.judgment_order, answer.id)
  }
  // Read back because recordAnswer stored a copy with the strength added, which answer lacks;
  // writing answer itself again below would lose it.
  const stored = account.judgments.get(answer.id) ?? answer
  const { answer: followed, ...notebook } =
    stored.kind === 'judgment'
      ? followInNotebook(learner, stored, request.auto_add_vocabulary)
      : { ...notebookUntouched, answer: stored }
  // followInNotebook hands back the same object when the link to a notebook entry did not change,
  // so identity is enough to tell whether a write is needed.
  if (followed !== stored) putAnswer(account, followed)
  const response = {
    success: true,
    conflict: undefined,
    ...attemptAnswer(learner, attempt),
    ...studyTimes(account, trackId, clock.studyNow()),
    ...notebook,
  }
  keepAnswer(account, 'study', request.event_id, response, answer.id)
  return response
}

export interface SeenRequest {
  readonly event_id: string
  readonly word_id: string
  readonly day_id: string
  readonly completion_order: number
  readonly timestamp: string
  readonly attempt_id?: string | undefined
  readonly expected_position?: number | undefined
  readonly visit_id?: string | undefined
}

/** In the first two rounds a word is only looked at. */
const SEEN_ROUNDS: readonly (string | undefined)[] = ['R1', 'R2']

export function markSeen(learner: Learner, request: SeenRequest): JudgeAnswer {
  const { account, clock } = learner
  const named = dayById(request.day_id)
  if (!named) throw new Refusal('NOT_FOUND')
  wordById(request.word_id)
  const toPass = attemptToPass(learner, { ...request, order: request.completion_order })
  const day = toPass ? dayOfAttempt(toPass) : named
  // Without an attempt, the first place of the word in the Day decides its round.
  const place = toPass
    ? placeInQueue(toPass, request.completion_order)
    : day.places.find(({ word_id }) => word_id === request.word_id)
  // A place that is not found, or has no round, gives undefined here and is refused too.
  if (!SEEN_ROUNDS.includes(place?.round)) {
    throw invalidField('completion_order', '只有 R1 和 R2 可以标记看过', 'invalid_value')
  }
  const book_id = countedBook(request.word_id, day.book_id)
  const trackId = request.visit_id ?? request.attempt_id
  const answer: Answer = {
    id: request.event_id,
    kind: 'seen',
    word_id: request.word_id,
    ...(book_id !== undefined && { book_id }),
    side: day.side,
    mode: 'planned',
    at: studyTimeOf(learner.clock, request.timestamp),
    day_id: day.id,
    ...(toPass && { attempt_id: toPass.id }),
  }
  recordAnswer(learner, answer, trackId)
  const attempt = toPass && passPlace(learner, toPass, request.completion_order, answer.id)
  const response = {
    success: true,
    conflict: undefined,
    ...attemptAnswer(learner, attempt),
    ...studyTimes(account, trackId, clock.studyNow()),
    ...notebookUntouched,
  }
  // Filed in the same way as a judgment, though judgmentMadeBy does not return it for correction,
  // because its kind is 'seen'.
  keepAnswer(account, 'study', request.event_id, response, answer.id)
  return response
}
