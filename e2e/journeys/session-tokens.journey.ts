import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { signIn } from '../driver/desktop'
import { expect, test } from '../driver/journey'

test('the session survives a restart, encrypted, and the page never sees its refresh token', async ({
  app,
  page,
}) => {
  const { status, body } = await signIn(page)
  const { tokens } = JSON.parse(body).data
  expect(status).toBe(200)
  expect(Object.keys(tokens)).toEqual(['access_token'])
  expect(body).not.toContain('refresh_token')

  const stored = readFileSync(join(app.userDataFolder, 'tokens.enc'), 'latin1')
  expect(stored).not.toContain(tokens.access_token)
  expect(stored).not.toContain('refresh_token')

  const restarted = await app.restart()
  expect(await restarted.evaluate(() => desktop.getAccessToken())).toBe(tokens.access_token)
  const refreshed = await restarted.evaluate(() => desktop.refreshSession())
  expect(refreshed.status).toBe(200)
  expect(refreshed.body).not.toContain('refresh_token')
})

test('a refresh that a sign-out has overtaken brings nothing back', async ({ app, api, page }) => {
  await signIn(page)
  // The answer comes when the sign-out is done.
  await api.control('POST', 'answers', { path: '/api/v1/user/auth/refresh', delay_ms: 60_000 })
  const refresh = page.evaluate(() => desktop.refreshSession())
  refresh.catch(() => undefined)
  await expect
    .poll(() => api.control('GET', 'log?path=/api/v1/user/auth/refresh'))
    .toMatchObject({ entries: [{ status: null }] })
  await page.evaluate(() => desktop.clearSession())
  await api.control('DELETE', 'answers')

  await expect(refresh).rejects.toThrow(/QV_DESKTOP_ERROR:OPERATION_SUPERSEDED request_id=[0-9A-Z]{12}/)
  expect(await page.evaluate(() => desktop.getAccessToken())).toBeNull()
  const restarted = await app.restart()
  expect(await restarted.evaluate(() => desktop.getAccessToken())).toBeNull()
})

test('a redirect ends the refresh, and its token goes nowhere else', async ({ api, page }) => {
  await signIn(page)
  const path = '/api/v1/user/auth/refresh'
  await api.control('POST', 'answers', { path, status: 307, headers: { location: '/api/elsewhere' } })
  await expect(page.evaluate(() => desktop.refreshSession())).rejects.toThrow(
    'QV_DESKTOP_ERROR:ERR_BAD_RESPONSE',
  )
  expect(await api.control('GET', 'log?path=/api/elsewhere')).toMatchObject({ entries: [] })
})
