/*
 * The light counterpart, in a wider window of 1280 by 832, with movement reduced as well.
 */
import { expect, it } from 'vitest'
import { faultsOfLook, lookWithoutMovement } from './showcase-looks'

lookWithoutMovement()

it('is legible and whole in light, with medium text', { timeout: 480_000 }, async () => {
  expect(await faultsOfLook({ theme: 'light', fontSize: 'medium' }, 1280, 832)).toEqual([])
})
