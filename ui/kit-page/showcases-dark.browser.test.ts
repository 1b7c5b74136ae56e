/*
 * Expects no lasting fault in any showcase, or in what opens from it, in a 1024 by 680 window.
 */
import { expect, it } from 'vitest'
import { faultsOfLook, lookWithoutMovement } from './showcase-looks'

lookWithoutMovement()

it('is legible and whole in dark, with large text', { timeout: 480_000 }, async () => {
  expect(await faultsOfLook({ theme: 'dark', fontSize: 'large' }, 1024, 680)).toEqual([])
})
