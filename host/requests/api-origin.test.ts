/*
 * Checks resolveApiOrigin in both modes: a packaged build must refuse whatever is not a public
 * HTTPS address, while a development run accepts plain HTTP and falls back to a local server when
 * nothing is set.
 */
import { expect, test } from 'vitest'
import { resolveApiOrigin } from './api-origin'

const start =
  'QV_API_ORIGIN: Packaged desktop API URL must use a public HTTPS origin (https://api.example.com); '
const local = `${start}localhost, *.localhost, and IP literals are not allowed`

test.each([
  ['', `${start}the variable is missing`],
  ['api.lanfan.cn', `${start}the value is not a valid URL`],
  ['http://api.lanfan.cn', `${start}the protocol must be HTTPS`],
  ['https://LOCALHOST.', local],
  ['https://api.localhost:8443', local],
  ['https://0x7f.1', local],
  ['https://[::1]:8443', local],
])('a packaged build refuses "%s"', (address, message) => {
  expect(() => resolveApiOrigin(address, true)).toThrow(message)
})

test.each([
  ['https://api.lanfan.cn/v1?x=1', true, 'https://api.lanfan.cn'],
  ['http://127.0.0.1:9000/', false, 'http://127.0.0.1:9000'],
  ['', false, 'http://127.0.0.1:8000'],
])('"%s" (packaged: %s) leads to %s', (address, packaged, origin) => {
  expect(resolveApiOrigin(address, packaged)).toBe(origin)
})

test('a developer is told which setting is wrong', () => {
  expect(() => resolveApiOrigin('//', false)).toThrow('QV_API_ORIGIN: the value is not a valid URL')
})
