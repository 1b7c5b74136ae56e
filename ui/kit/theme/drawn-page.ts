import './theme.css'
import type { ReactNode } from 'react'
import { flushSync } from 'react-dom'
import { createRoot, type Root } from 'react-dom/client'
import { afterEach } from 'vitest'

let root: Root | undefined

/** For tests in the browser: draws the content on an empty page under the real style sheet, effects included. */
export function drawOnPage(content: ReactNode): void {
  root ??= createRoot(document.body.appendChild(document.createElement('div')))
  const drawn = root
  flushSync(() => drawn.render(content))
}

afterEach(() => {
  flushSync(() => root?.unmount())
  root = undefined
  document.body.replaceChildren()
})
