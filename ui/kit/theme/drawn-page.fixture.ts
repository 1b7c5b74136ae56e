import './theme.css'
import { createElement, type ReactNode } from 'react'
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

function Holder({ hold }: { readonly hold: () => void }) {
  hold()
  return null
}

/** Draws a component that holds the hook, anew with every `draw`. `last` is what the hook gave when it was last drawn. */
export function holdHook<Options, Value>(
  useValue: (options: Options) => Value,
  within: (content: ReactNode) => ReactNode,
) {
  const given: Value[] = []
  function last(): Value {
    const [value] = given.slice(-1)
    if (value === undefined) throw new Error('Nothing is drawn')
    return value
  }
  return {
    last,
    draw(options: Options): Value {
      drawOnPage(within(createElement(Holder, { hold: () => given.push(useValue(options)) })))
      return last()
    },
  }
}

/** The same for a hook without options. */
export function drawHook<Value>(
  useValue: () => Value,
  within: (content: ReactNode) => ReactNode,
): () => Value {
  const { draw, last } = holdHook<void, Value>(useValue, within)
  draw()
  return last
}

afterEach(() => {
  flushSync(() => root?.unmount())
  root = undefined
  document.body.replaceChildren()
})

/** What the browser is about to paint next, after all that still changes in the same frame. */
export function atNextPaint<Seen>(look: () => Seen): Promise<Seen> {
  return new Promise((resolve) => {
    const observer = new ResizeObserver(() => {
      observer.disconnect()
      resolve(look())
    })
    observer.observe(document.body)
  })
}
