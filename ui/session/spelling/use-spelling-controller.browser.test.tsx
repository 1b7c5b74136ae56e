/*
 * Drives the spelling hook on a drawn page under StrictMode, where React repeats renders and
 * effects in development. Props change through draw, keys go through the hook's actions, and the
 * checks read its latest snapshot.
 */
import { StrictMode } from 'react'
import { flushSync } from 'react-dom'
import { expect, test } from 'vitest'
import { holdHook } from '@/ui/kit/theme/drawn-page.fixture'
import type { ErrorModeCode } from './spelling-options'
import { useSpellingController } from './use-spelling-controller'

test('a screen takes a word key by key, follows the error mode, and begins the next word anew', () => {
  const { draw, last } = holdHook(useSpellingController, (content) => <StrictMode>{content}</StrictMode>)
  const show = (id: string, errorMode: ErrorModeCode) =>
    draw({ words: [{ id, word: 'cat' }], form: 'tracing', errorMode })
  const type = (keys: string) =>
    flushSync(() => {
      for (const key of keys) last().actions.commitChar(key)
    })
  const attempt = () => last().snapshot.attempt

  show('w1', 'free')
  type('cax')
  expect(attempt()).toMatchObject({ committed: 'cax', phase: 'typing' })
  // Word and form are unchanged, so the letters typed so far survive; the hook's effect passes on
  // the new mode, under which the wrong x ends the typing.
  show('w1', 'nobksp')
  expect(attempt().phase).toBe('judging')

  show('w2', 'nobksp')
  expect(attempt()).toMatchObject({ wordId: 'w2', committed: '', phase: 'typing' })
  type('c')
  expect(attempt().committed).toBe('c')
})
