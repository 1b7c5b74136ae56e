/*
 * Checks that trailing slashes are cut off, and that plain HTTP or a path not ending in `/legal`
 * throws.
 */
import { expect, it } from 'vitest'
import { parseLegalAddress } from './legal-address'

it('takes only a safe address of the legal pages into a build', () => {
  expect(parseLegalAddress('https://example.com/zh/legal//')).toBe('https://example.com/zh/legal')
  expect(() => parseLegalAddress('http://example.com/legal')).toThrow('HTTPS')
  expect(() => parseLegalAddress('https://example.com/terms')).toThrow('HTTPS')
})
