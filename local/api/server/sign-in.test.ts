/*
 * Follows an account through its sign-in life over HTTP: logging in, being locked or challenged,
 * refreshing tokens, losing a session and registering. The local signIn returns the raw answer, so
 * refusals can be examined, and withToken puts a chosen token on a new client, so that an old and
 * a new token can be tried side by side. Mail codes are read through the control door, which also
 * ends sessions on demand.
 */
import { describe, expect, test } from 'vitest'
import { serverForTests, type TestClient } from './client.fixture'

const server = serverForTests()

interface Tokens {
  readonly tokens: { readonly access_token: string; readonly refresh_token: string }
}

/**
 * Uses a new client for each try, so no token from an earlier sign-in travels along.
 */
const signIn = (email: string, password = 'Learner123') =>
  server.client().call<Tokens>('POST', '/auth/login', { email, password })
const status = (client: TestClient) => client.call('GET', '/session/status')

async function withToken(token: string): Promise<TestClient> {
  const client = server.client()
  client.token = token
  return client
}

describe('a sign-in', () => {
  // A code of 0 stands for success. The last case shows that spaces around the address and its
  // letter case do not matter.
  test.each([
    ['nobody@mail.localhost', 401, 'INVALID_CREDENTIALS'],
    ['merged@mail.localhost', 409, 'ACCOUNT_MERGED'],
    ['locked@mail.localhost', 423, 'ACCOUNT_LOCKED'],
    ['banned@mail.localhost', 403, 'PLATFORM_BAN'],
    [' Start@MAIL.localhost ', 200, 0],
  ])('of %s answers %i', async (email, wanted, code) => {
    expect(await signIn(email)).toMatchObject({ status: wanted, code })
  })

  // Four wrong passwords are answered as wrong, and the fifth answer already reports the lock. The
  // right password is then refused too, with the 30 seconds given both in the body and in
  // Retry-After.
  test('locks the account at the fifth wrong password, whatever comes next', async () => {
    const codes = []
    for (let tries = 0; tries < 5; tries += 1)
      codes.push((await signIn('start@mail.localhost', 'wrong')).code)
    expect(codes).toEqual([...Array(4).fill('INVALID_CREDENTIALS'), 'ACCOUNT_LOCKED'])
    const locked = await signIn('start@mail.localhost')
    expect(locked).toMatchObject({ status: 423, detail: { lock_expires_in: 30 } })
    expect(locked.headers.get('Retry-After')).toBe('30')
  })

  test('from abroad is finished with the code from the mail', async () => {
    const { detail } = await signIn('abroad@mail.localhost')
    const solve = (verification_code: string) =>
      server.client().call('POST', '/auth/overseas-challenge', { ...challenge, verification_code })
    // The type of detail says nothing about its fields. Object() turns null or undefined into an
    // empty object, on which Reflect.get yields undefined where it would otherwise throw.
    const challenge = { challenge_id: Reflect.get(Object(detail), 'challenge_id') }
    const { codes } = await server.control<{ codes: { code: string }[] }>('GET', 'mail?email=abroad')
    const code = codes[0]?.code ?? ''
    // The wrong code must differ from the real one by construction: 000000 is tried unless that is
    // the real code, and then 000001.
    expect(await solve(code === '000000' ? '000001' : '000000')).toMatchObject({
      code: 'VERIFICATION_CODE_INVALID',
    })
    expect(await solve(code)).toMatchObject({ status: 200, data: { user: { nickname: 'abroad' } } })
    // The wrong try left the challenge open, but the right one used it up, so the same code now
    // counts as expired.
    expect(await solve(code)).toMatchObject({ code: 'VERIFICATION_CODE_EXPIRED' })
  })
})

test('a refresh gives a new pair; its answer can be asked for again, and the old access token goes on', async () => {
  const first = (await signIn('start@mail.localhost')).data.tokens
  const refresh = (refresh_token: string) =>
    server.client().call<Tokens>('POST', '/auth/refresh', { refresh_token })
  const second = (await refresh(first.refresh_token)).data.tokens
  expect(second.access_token).not.toBe(first.access_token)
  // Sending the spent refresh token again gives the very same second pair, so a client that lost
  // the answer can repeat the call.
  expect((await refresh(first.refresh_token)).data.tokens).toEqual(second)
  expect(await status(await withToken(first.access_token))).toMatchObject({ status: 200 })

  // Logging out with the second access token also ends the first one and the refresh token, since
  // they belong to the same session.
  await (await withToken(second.access_token)).ok('POST', '/auth/logout')
  expect(await status(await withToken(first.access_token))).toMatchObject({ code: 'UNAUTHORIZED' })
  expect(await refresh(second.refresh_token)).toMatchObject({ status: 401, code: 'UNAUTHORIZED' })
})

describe('a session that was ended is told apart', () => {
  // The last column holds either a status or a code, and the check looks for it among both. After
  // expire_access only the access token is dead, so the refresh answers 200; after end or revoke
  // the refresh is refused with the same code as the call.
  test.each([
    ['expire_access', 'UNAUTHORIZED', 200],
    ['end', 'SESSION_EXPIRED', 'SESSION_EXPIRED'],
    ['revoke', 'SESSION_REVOKED', 'SESSION_REVOKED'],
  ])('%s', async (how, code, refreshed) => {
    const { tokens } = (await signIn('start@mail.localhost')).data
    await server.control('POST', 'sessions', { email: 'start', do: how })
    const client = await withToken(tokens.access_token)
    expect(await client.call('GET', '/books')).toMatchObject({ status: 401, code })
    const answer = await client.call('POST', '/auth/refresh', { refresh_token: tokens.refresh_token })
    expect([answer.status, answer.code]).toContain(refreshed)
  })

  test('by a change of the password, the caller included', async () => {
    const client = await server.signIn('start')
    const change = (old_password: string, new_password: string) =>
      client.call('PUT', '/settings/account/password', { old_password, new_password })
    expect(await change('wrong', 'Another123')).toMatchObject({ status: 401, code: 'INVALID_CREDENTIALS' })
    expect(await change('Learner123', 'short')).toMatchObject({
      detail: [{ loc: ['body', 'new_password'], type: 'custom' }],
    })
    expect(await change('Learner123', 'Learner123')).toMatchObject({ detail: [{ type: 'same_as_current' }] })
    expect(await change('Learner123', 'Another123')).toMatchObject({ status: 200 })
    expect(await client.call('GET', '/books')).toMatchObject({ code: 'SESSION_REVOKED' })
    // The status call reports the revoked session as data with a reason, whereas after a logout it
    // gave the code UNAUTHORIZED.
    expect((await status(client)).data).toEqual({ is_online: false, reason: 'revoked' })
    expect(await signIn('start@mail.localhost', 'Another123')).toMatchObject({ status: 200 })
  })
})

test('a registration needs the code from its mail and opens an account without a book', async () => {
  const client = server.client()
  const email = 'Fresh@mail.localhost'
  await client.ok('POST', '/auth/send-code', { email, scene: 'register' })
  expect(await client.call('POST', '/auth/send-code', { email, scene: 'register' })).toMatchObject({
    status: 429,
    code: 'EMAIL_RATE_LIMITED',
    detail: { lock_expires_in: 60 },
  })
  const { codes } = await server.control<{ codes: { code: string }[] }>('GET', 'mail?email=fresh')
  // The nickname comes back as 小 岚: outer spaces are cut and the inner run shrinks to one. The
  // address comes back in small letters.
  const form = {
    email,
    phone: '13800000000',
    nickname: '  小  岚 ',
    password: 'Learner123',
    verification_code: codes[0]?.code,
  }
  // A nickname refused here must not use up the mail code, because the next call registers with
  // the same one.
  expect(await client.call('POST', '/auth/register', { ...form, nickname: '岚!' })).toMatchObject({
    status: 422,
    detail: [{ loc: ['body', 'nickname'] }],
  })
  const { tokens, ...rest } = await client.ok<Tokens>('POST', '/auth/register', form)
  expect(rest).toMatchObject({ user: { email: 'fresh@mail.localhost', nickname: '小 岚' } })
  const fresh = await withToken(tokens.access_token)
  expect(await fresh.call('GET', '/progress')).toMatchObject({ status: 403, code: 'CONTENT_BOOK_REQUIRED' })
})
