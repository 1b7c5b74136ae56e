import { StrictMode } from 'react'
import { flushSync } from 'react-dom'
import { expect, test } from 'vitest'
import { drawOnPage } from '@/ui/kit/theme/drawn-page'
import type { ErrorModeCode } from './spelling-options'
import { useSpellingController } from './use-spelling-controller'

interface ScreenProps {
  readonly id: string
  readonly errorMode: ErrorModeCode
  readonly onDraw: (controller: ReturnType<typeof useSpellingController>) => void
}

function Screen({ id, errorMode, onDraw }: ScreenProps) {
  onDraw(useSpellingController({ words: [{ id, word: 'cat' }], form: 'tracing', errorMode }))
  return null
}

test('a screen takes a word key by key, follows the error mode, and begins the next word anew', () => {
  const drawn: Parameters<ScreenProps['onDraw']>[0][] = []
  const show = (id: string, errorMode: ErrorModeCode) =>
    drawOnPage(
      <StrictMode>
        <Screen id={id} errorMode={errorMode} onDraw={(controller) => drawn.push(controller)} />
      </StrictMode>,
    )
  const type = (keys: string) =>
    flushSync(() => {
      for (const key of keys) drawn.at(-1)?.actions.commitChar(key)
    })
  const attempt = () => drawn.at(-1)?.snapshot.attempt

  show('w1', 'free')
  type('cax')
  expect(attempt()).toMatchObject({ committed: 'cax', phase: 'typing' })
  show('w1', 'nobksp')
  expect(attempt()?.phase).toBe('judging')

  show('w2', 'nobksp')
  expect(attempt()).toMatchObject({ wordId: 'w2', committed: '', phase: 'typing' })
  type('c')
  expect(attempt()?.committed).toBe('c')
})
