/*
 * Pins which Node versions `isWantedNode` accepts: 20.19.0 passes while the newer 21.7.3 doesn't,
 * so no single minimum suffices.
 */
import { expect, test } from 'vitest'
import { isWantedNode } from './setup.mjs'

test('only versions of Node that can install everything are let through', () => {
  const versions = [
    '18.20.8',
    '20.18.3',
    '20.19.0',
    '21.7.3',
    '22.0.0',
    '22.11.0',
    '22.12.0',
    '23.0.0',
    '24.1.0',
  ]
  expect(versions.filter(isWantedNode)).toEqual(['20.19.0', '22.12.0', '23.0.0', '24.1.0'])
})
