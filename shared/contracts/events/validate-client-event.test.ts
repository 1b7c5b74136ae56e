/*
 * Feeds whole events to validateClientEvent and compares the issues as "loc msg" strings, then
 * checks sanitizeJson directly. The tables cover names, property shapes and the size limit; a
 * separate test covers the facts a spelling attempt must carry outside its properties.
 */
import { expect, test } from 'vitest'
import { sanitizeJson } from './sanitize-json'
import { validateClientEvent } from './validate-client-event'

const event = (event_name: string, props?: object) => ({ event_name, session_id: 's', props })
const viewed = (entry: string) => event('book_viewed', { book_id: 'b', entry })
/** The bytes of the properties above around an empty `entry`. */
const FRAME = JSON.stringify({ book_id: 'b', entry: '' }).length
const search = {
  intent: 'typo',
  query_length_bucket: '3-5',
  result_type: 'word',
  rank: 0,
  access_state: 'full',
}

// An empty list means the event is accepted. The size rows rest on FRAME being 26: 4070 letters
// make exactly 4096 bytes and still pass, one more fails. The Chinese row has only 1426
// characters, but at three UTF-8 bytes each the text alone takes 4200 bytes.
test.each([
  ['one that only the server writes', event('identify'), ['event_name 该事件只能由服务端写入']],
  ['an unknown one', event('toString'), ['event_name 事件名不在契约白名单内']],
  ['a long name', event('x'.repeat(65)), ['event_name 超过契约允许的上界']],
  ['no properties where none belong', event('session_active'), []],
  ['properties where none belong', event('session_active', { a: 1 }), ['props 存在未定义的属性']],
  ['a missing property', event('book_switched', { from_book_id: 'a' }), ['props.to_book_id 类型不符合契约']],
  [
    'half a Day',
    event('day_started', { book_id: 'b', day_index: 2.5, mode: 'study' }),
    ['props.day_index 类型不符合契约'],
  ],
  ['a search', event('search_result_selected', search), []],
  [
    'a search with another access',
    event('search_result_selected', { ...search, access_state: 'trial' }),
    ['props.access_state 取值不在契约允许的集合内'],
  ],
  ['4096 bytes', viewed('x'.repeat(4096 - FRAME)), []],
  ['4097 bytes', viewed('x'.repeat(4097 - FRAME)), ['props props 超过体积上限']],
  ['1400 Chinese characters', viewed('词'.repeat(1400)), ['props props 超过体积上限']],
])('%s', (_, value, expected) => {
  const result = validateClientEvent(value)
  expect(result.ok ? [] : result.issues.map((issue) => `${issue.loc} ${issue.msg}`)).toEqual(expected)
})

// The id is absent and the time is null, and both must count as missing. arrayContaining leaves
// room for issues about other properties.
test('a spelling attempt needs its id and time, and says so beside the faults of its record', () => {
  const result = validateClientEvent({ ...event('word_spelling_attempted', {}), occurred_at: null })
  const places = result.ok ? [] : result.issues.map((issue) => issue.loc)
  expect(places).toEqual(expect.arrayContaining(['event_id', 'occurred_at', 'props.word_id']))
})

// JSON.stringify would turn undefined, NaN and a function inside an array into null; here each
// makes the whole value undefined instead.
test.each([
  [{ a: [1, 'b', null, { c: true }] }, { a: [1, 'b', null, { c: true }] }],
  [{ a: [1, undefined] }, undefined],
  [{ a: { b: Number.NaN } }, undefined],
  [[() => 1], undefined],
])('JSON of %o', (value, expected) => {
  expect(sanitizeJson(value)).toEqual(expected)
})
