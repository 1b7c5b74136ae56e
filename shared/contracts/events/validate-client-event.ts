/*
 * Decides whether an event may be sent, in stages that each need the one before. The envelope is
 * parsed first, then the name is checked, then the properties are parsed with the schema found
 * under that name, and last they are copied to plain JSON and measured. Failures come back as
 * issues in a result rather than as exceptions, and the caller must test `ok` to reach the event.
 */
import type { z } from '@/shared/contracts/content/schema'
import { CLIENT_EVENT_PROPS, ClientEvent, type ClientEventName, SERVER_EVENT_NAMES } from './client-events'
import { sanitizeFields } from './sanitize-json'

export interface ContractIssue {
  /** The path of the value in question, joined by dots. */
  readonly loc: string
  readonly type: string
  readonly msg: string
}

export type ClientEventValidation =
  | { readonly ok: true; readonly event: ClientEvent }
  | { readonly ok: false; readonly issues: readonly ContractIssue[] }

const NOT_ALLOWED = '取值不在契约允许的集合内'
const WRONG_FORMAT = '格式不符合契约'

/**
 * Keyed by the issue codes of zod. Several codes share a text, and a code not listed gets the
 * general text in issuesOf.
 */
export const CONTRACT_ISSUE_MESSAGES: Readonly<Record<string, string>> = {
  invalid_type: '类型不符合契约',
  invalid_value: NOT_ALLOWED,
  invalid_enum_value: NOT_ALLOWED,
  invalid_literal: NOT_ALLOWED,
  invalid_union: '不符合契约允许的任一形态',
  invalid_format: WRONG_FORMAT,
  invalid_string: WRONG_FORMAT,
  too_small: '小于契约允许的下界',
  too_big: '超过契约允许的上界',
  not_multiple_of: '不是契约要求的倍数',
  not_finite: '不是有限数值',
  unrecognized_keys: '存在未定义的属性',
}

const MAX_PROPS_BYTES = 4096
const MAX_SPELLING_PROPS_BYTES = 16_384

/**
 * `within` puts the place of the parsed part in front: path ['book_id'] within ['props'] gives
 * 'props.book_id', and an empty path gives just 'props'. Custom issues keep their own message.
 */
function issuesOf(error: z.ZodError, within: readonly string[] = []): ContractIssue[] {
  return error.issues.map((issue) => ({
    loc: [...within, ...issue.path].join('.'),
    type: issue.code,
    msg: issue.code === 'custom' ? issue.message : (CONTRACT_ISSUE_MESSAGES[issue.code] ?? '不符合事件契约'),
  }))
}

function refused(loc: string, type: string, msg: string): ClientEventValidation {
  return { ok: false, issues: [{ loc, type, msg }] }
}

function isClientEventName(name: string): name is ClientEventName {
  // An `in` test would also accept inherited names such as 'toString', and the look-up by name
  // would then yield a function instead of a schema.
  return Object.hasOwn(CLIENT_EVENT_PROPS, name)
}

/** A spelling attempt is tied to its judgment by its id and time, so it is worthless without them. */
function missingSpellingFacts(event: ClientEvent): ContractIssue[] {
  return (['event_id', 'occurred_at'] as const)
    .filter((field) => event[field] == null)
    .map((field) => ({ loc: field, type: 'custom', msg: `拼写事件必须携带 ${field}` }))
}

/** Checks an event before it is sent; the accepted one holds a copy of its properties in plain JSON. */
export function validateClientEvent(value: unknown): ClientEventValidation {
  const read = ClientEvent.safeParse(value)
  if (!read.success) return { ok: false, issues: issuesOf(read.error) }
  const event = read.data
  const name = event.event_name
  // Reserved names are tested before the table, so they get their own message even when the table
  // doesn't list them.
  if (SERVER_EVENT_NAMES.some((reserved) => reserved === name)) {
    return refused('event_name', 'invalid_value', '该事件只能由服务端写入')
  }
  if (!isClientEventName(name)) return refused('event_name', 'invalid_value', '事件名不在契约白名单内')

  const isSpelling = name === 'word_spelling_attempted'
  // Missing facts are collected, not returned at once, so the sender sees them together with the
  // faults of the properties.
  const issues = isSpelling ? missingSpellingFacts(event) : []
  const props = CLIENT_EVENT_PROPS[name].safeParse(event.props)
  if (!props.success) issues.push(...issuesOf(props.error, ['props']))
  if (issues.length > 0) return { ok: false, issues }

  // The copy is made from event.props, not from the output of the property schema, so changes that
  // schema makes to values don't reach the accepted event.
  const sanitized = sanitizeFields(event.props)
  if (!sanitized) return refused('props', 'custom', 'props 必须可 JSON 序列化')
  // Length is counted in UTF-8 bytes of the JSON text, quotes and keys included; the string's own
  // length would count '词' as 1 instead of 3.
  const bytes = new TextEncoder().encode(JSON.stringify(sanitized)).length
  if (bytes > (isSpelling ? MAX_SPELLING_PROPS_BYTES : MAX_PROPS_BYTES)) {
    return refused('props', 'too_big', 'props 超过体积上限')
  }
  return { ok: true, event: { ...event, props: sanitized } }
}
