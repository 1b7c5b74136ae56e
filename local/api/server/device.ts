/*
 * Changes a learner's account as though another device had done it, so that tests can see how a
 * client copes. `DeviceAction` checks the request, and `carryOut` sends it by its `do` field to
 * the study and notebook functions or changes the account directly. Progress is then followed up,
 * as it is after an ordinary write.
 */
import { randomUUID } from 'node:crypto'
import { z } from '@/shared/contracts/content/schema'
import { JUDGMENTS, LEARNING_MODES, SIDES } from '@/shared/contracts/learning/enumerations'
import { followProgress } from '../books/plan'
import { NOTIFICATION_TYPES } from '../data/account'
import { bookById } from '../data/catalogue'
import type { Learner } from '../data/learner'
import { liveEntry } from '../data/notebook'
import { removeEntry } from '../notebook/changes'
import { revokeImpact, writeMarks } from '../notebook/marks'
import {
  completeDays,
  endAttempt,
  judgeElsewhere,
  moveAttempt,
  restartAttempt,
} from '../study/another-device'

const text = z.string()
const side = z.enum(SIDES)
/**
 * Whole numbers from 0 up; used for positions and for both ends of a range of days.
 */
const number = z.int().min(0)
const mark = { word_id: text, root_id: text.optional() }

/**
 * The value of `do` picks the one form that is checked, and inside `carryOut` it narrows the type.
 * A new action needs a form here and a case there.
 */
export const DeviceAction = z.discriminatedUnion('do', [
  z.object({ do: z.literal('move_attempt'), day_id: text, position: number }),
  z.object({ do: z.literal('end_attempt'), day_id: text }),
  z.object({ do: z.literal('restart_attempt'), day_id: text }),
  z.object({
    do: z.literal('judge'),
    book_id: text,
    word_id: text,
    side,
    mode: z.enum(LEARNING_MODES),
    judgment: z.enum(JUDGMENTS),
  }),
  z.object({ do: z.literal('mark'), ...mark }),
  z.object({ do: z.literal('unmark'), ...mark }),
  z.object({ do: z.literal('remove_entry'), content_id: text }),
  z.object({ do: z.literal('expire_record'), record_id: text }),
  z.object({ do: z.literal('complete_days'), book_id: text, side, from: number, to: number }),
  z.object({
    do: z.literal('notify'),
    type: z.enum(NOTIFICATION_TYPES),
    title: text,
    content: text.nullable().default(null),
    extra_data: z.record(text, z.unknown()).nullable().default(null),
  }),
  z.object({
    do: z.literal('settings'),
    ui: z.record(text, z.unknown()).optional(),
    learning: z.record(text, z.unknown()).optional(),
  }),
])
export type DeviceAction = z.infer<typeof DeviceAction>

/**
 * Sets or takes away one mark through the same `writeMarks` that takes a list of writes. A new
 * event id each time keeps repeated actions from sharing one.
 */
function setMark(
  learner: Learner,
  marked: boolean,
  target: { word_id: string; root_id?: string | undefined },
) {
  const write = {
    ...target,
    event_id: randomUUID(),
    occurred_at: learner.clock.studyNow(),
    entry_context: 'no_book' as const,
  }
  // The confirmation is worked out just before the write and passed straight on, so the action
  // needs no second request to confirm. Null becomes undefined when there is none.
  writeMarks(learner, marked, [write], revokeImpact(learner, [target]).confirmation ?? undefined)
}

function dropEntry(learner: Learner, contentId: string): void {
  // The action names the content, but `removeEntry` wants the id of the entry, so the live entry
  // is looked up first.
  const entry = liveEntry(learner.account, contentId)
  if (!entry) throw new Error('The notebook holds no such entry')
  removeEntry(learner, entry.id)
}

function expireRecord({ account }: Learner, recordId: string): void {
  const record = account.session_records.get(recordId)
  if (!record) throw new Error('There is no such session record')
  // Puts back a copy that differs only in its status; the record read above is not changed in
  // place.
  account.session_records.put({ ...record, status: 'expired' })
}

function completeDaysOf(learner: Learner, action: Extract<DeviceAction, { do: 'complete_days' }>): void {
  // The action carries only the book's id, while `completeDays` takes the book itself.
  const book = bookById(action.book_id)
  if (!book) throw new Error('There is no such book')
  completeDays(learner, book, action.side, action.from, action.to)
}

function notify({ account, clock }: Learner, action: Extract<DeviceAction, { do: 'notify' }>): void {
  // `do` only chose the action and must not be stored with the notification. The schema has
  // already turned an absent `content` or `extra_data` into null.
  const { do: _, ...notification } = action
  const created_at = clock.studyNow()
  account.notifications.push({ id: randomUUID(), ...notification, created_at, read_at: null })
}

function carryOut(learner: Learner, action: DeviceAction): void {
  const { account } = learner
  switch (action.do) {
    case 'move_attempt':
      moveAttempt(learner, action.day_id, action.position)
      break
    case 'end_attempt':
      endAttempt(learner, action.day_id)
      break
    case 'restart_attempt':
      restartAttempt(learner, action.day_id)
      break
    case 'judge':
      judgeElsewhere(learner, action)
      break
    case 'mark':
      setMark(learner, true, action)
      break
    case 'unmark':
      setMark(learner, false, action)
      break
    case 'remove_entry':
      dropEntry(learner, action.content_id)
      break
    case 'expire_record':
      expireRecord(learner, action.record_id)
      break
    case 'complete_days':
      completeDaysOf(learner, action)
      break
    case 'notify':
      notify(learner, action)
      break
    case 'settings': {
      const { ui, learning } = action
      // Replaces each named part as a whole: sending `ui` with one key drops its other keys, while
      // `learning` stays as it was if it is not sent.
      account.user_set = { ...account.user_set, ...(ui && { ui }), ...(learning && { learning }) }
    }
  }
}

export function actAsOtherDevice(learner: Learner, action: DeviceAction): void {
  carryOut(learner, action)
  // Comes last because it has to see the changed account; if the action throws, it is not reached.
  followProgress(learner)
}
