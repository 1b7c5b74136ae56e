import { expect, test } from 'vitest'
import { resolveEndpointUrl } from './endpoints'
import { validateProxiedRequest } from './proxied-request'

const request = {
  endpoint: '/api/v1/user/settings?part=ui',
  method: 'GET',
  body: null,
  response_type: 'json',
  app_version: null,
}

test('passes on what the page may ask for, and nothing beside it', () => {
  expect(validateProxiedRequest({ ...request, headers: { cookie: 'x' } }, false)).toEqual(request)
})

test.each([
  null,
  [request],
  { ...request, method: 'get' },
  { ...request, method: 'TRACE' },
  { ...request, body: { a: 1 } },
  { ...request, response_type: 'text' },
  { ...request, app_version: undefined },
])('refuses a malformed request: %j', (value) => {
  expect(() => validateProxiedRequest(value, false)).toThrow('Invalid desktop API request')
})

test.each([
  '/media/img/a.png',
  '//evil.example/api/',
  'https://evil.example/api/',
  '/api/v1/user/auth/refresh?x=1',
  '/api/v1/user/auth/x/../refresh',
  '/api/v1/user/auth/re\tfresh',
  '/api/v1/user/auth/%72efresh/',
])('refuses the endpoint %j', (endpoint) => {
  expect(() => validateProxiedRequest({ ...request, endpoint }, false)).toThrow(
    'Unsupported desktop API endpoint',
  )
})

test('an address never leaves the API', () => {
  const origin = 'https://api.lanfan.cn'
  expect(resolveEndpointUrl('/api/v1/a%20b?q=词', origin).href).toBe(`${origin}/api/v1/a%20b?q=%E8%AF%8D`)
  expect(() => resolveEndpointUrl('/api/../admin', origin)).toThrow('Unsupported desktop API endpoint')
  expect(() => resolveEndpointUrl('/api/v1', 'file://')).toThrow('Unsupported desktop API base URL')
})
