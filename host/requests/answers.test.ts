/*
 * Checks that refresh tokens are removed from answers, and that answers without one come back
 * character for character.
 */
import { expect, test } from 'vitest'
import { stripRefreshTokens } from './answers'

const answer = (tokens: unknown) => JSON.stringify({ code: 0, data: { user: 1, tokens }, request_id: 'x' })
const pair = { access_token: 'a', refresh_token: 'r' }

test('takes the refresh token out, however it is written', () => {
  const text = answer({ ...pair, device_secret: 's' })
  // The name is now escaped: a plain text search misses it, but JSON parsing restores it.
  const hidden = text.replace('refresh_token', 'refresh\\u005ftoken')
  for (const sent of [text, hidden]) {
    // The device secret goes too, since only the access token is put back.
    expect(stripRefreshTokens(sent, true)).toEqual({ text: answer({ access_token: 'a' }), captured: pair })
  }
  // Without capture, nothing is handed over for keeping.
  expect(stripRefreshTokens(text, false).captured).toBeNull()
})

test.each([
  '{ "data": { "tokens": { "access_token": "a" } } }',
  '{ "data": { "tokens": { "access_token": "a", "refresh_token": null } } }',
  'refresh_token',
  '{ "note": "a refresh_token \\u4e2d" }',
])('leaves %s as it came', (text) => {
  // The spaces inside the braces survive only if the text isn't serialized again.
  expect(stripRefreshTokens(text, true)).toEqual({ text, captured: null })
})
