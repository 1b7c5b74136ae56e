/*
 * Checks in a real page which place a word key acts on and what becomes of the key event. `show`
 * registers each element with an id, and reading it writes that id to `done`, which the tests
 * compare with the offered keys and the shortcut target. The registry belongs to the imported
 * module and outlives a test, so registrations are gathered in `unregister` and ended afterwards.
 * The last test reaches the registry through the hook and a rendered component instead.
 */
import { flushSync } from 'react-dom'
import { createRoot } from 'react-dom/client'
import { afterEach, beforeEach, expect, it } from 'vitest'
import { userEvent } from 'vitest/browser'
import { liveShortcutGroups } from '@/ui/core/keys/live-shortcuts'
import { useWordCapabilities } from './use-word-capabilities'
import { getHomeReturnFocus, getWordShortcutTarget, registerWordCapabilities } from './word-capabilities'

let done: string[] = []
let unregister: (() => void)[] = []

beforeEach(() => {
  done = []
  unregister = []
})
afterEach(() => {
  // A registration left behind would keep its place in the shared registry and the key listener on
  // the window during the next test.
  for (const stop of unregister) stop()
  document.body.replaceChildren()
})

/** Every element with an id offers to read its word. */
function show(html: string): void {
  document.body.innerHTML = html
  for (const place of document.querySelectorAll('[id]')) {
    unregister.push(registerWordCapabilities(place, { read: () => done.push(place.id) }))
  }
}

const offeredKeys = () =>
  liveShortcutGroups()
    .flatMap(({ keys }) => keys)
    .map(({ action }) => action)

// Each row holds the markup, the ids that Space should read, and the id or class of the shortcut
// target. The last two differ for nested words, where `b` is read but `a` is the target, and for
// dialogs, which are the target themselves.
it.each([
  ['the last in the document', '<p id="a"></p><p id="b"></p>', ['b'], 'b'],
  ['the inner of two, though its own keys belong to the outer', '<p id="a"><b id="b"></b></p>', ['b'], 'a'],
  ['none that is put away', '<p id="a"></p><div hidden><p id="b"></p></div><p id="c" inert></p>', ['a'], 'a'],
  [
    'the innermost in the dialog',
    '<div role="dialog" class="top"><p id="a"><b id="b"></b></p><p id="c"></p></div><p id="d"></p>',
    ['b'],
    'top',
  ],
  ['none behind a dialog without a word', '<p id="a"></p><div role="dialog" class="top"></div>', [], 'top'],
  ['a word behind a closing dialog', '<p id="a"></p><div role="dialog" data-closed></div>', ['a'], 'a'],
])('reads %s', async (_name, html, read, target) => {
  show(html)
  await userEvent.keyboard(' ')
  expect(done).toEqual(read)
  expect(offeredKeys()).toEqual(read.map(() => 'speak'))
  const element = getWordShortcutTarget()
  // The open dialogs have no id, so `||` falls through to their class `top`.
  expect(element?.id || element?.className).toBe(target)
})

it('takes a key from everybody else, once for a held one, and never while the learner writes', async () => {
  show('<p id="a"></p><input>')
  const input = document.querySelector('input')
  // Notes the first `keydown` that gets as far as the body, and then removes itself.
  document.body.addEventListener('keydown', () => done.push('page'), { once: true })
  // Dispatching runs the listeners synchronously, so `defaultPrevented` is settled when it is
  // read.
  const press = (init: KeyboardEventInit, type = 'keydown') => {
    const event = new KeyboardEvent(type, { key: ' ', bubbles: true, cancelable: true, ...init })
    document.body.dispatchEvent(event)
    return event.defaultPrevented
  }
  expect([press({}), press({ repeat: true }), press({}, 'keyup')]).toEqual([true, true, true])
  expect(done).toEqual(['a'])
  expect(press({ isComposing: true })).toBe(false)
  input?.focus()
  expect(offeredKeys()).toEqual([])
  await userEvent.keyboard(' ')
  expect(input?.value).toBe(' ')
  // `page` comes from the composing press, which wasn't stopped. That used up the listener on the
  // body, so the space typed into the input adds no second entry.
  expect(done).toEqual(['a', 'page'])
})

it('keeps a newer registration of the same place when the older one ends', async () => {
  document.body.innerHTML = '<p tabindex="-1"><button></button></p>'
  const place = document.querySelector('p')
  const button = document.querySelector('button')
  if (!place) throw new Error('no place')
  const capabilities = { home: () => place, read: () => done.push('read') }
  const end = registerWordCapabilities(place, capabilities)
  const returnToFirst = getHomeReturnFocus(button)
  expect(returnToFirst()).toBe(true)
  expect(document.activeElement).toBe(place)

  // Element and capabilities are the same as before, so nothing but the registration itself can
  // tell the two apart.
  unregister.push(registerWordCapabilities(place, capabilities))
  end()
  // The function was made for the first registration and stays bound to it, whereas a fresh one
  // finds the second.
  expect(returnToFirst()).toBe(false)
  expect(getHomeReturnFocus(button)()).toBe(true)
  expect(getHomeReturnFocus(document.body)()).toBe(false)
  await userEvent.keyboard(' ')
  expect(done).toEqual(['read'])
})

interface WordProps {
  readonly favorite?: () => void
  readonly enabled?: boolean
}

function Word({ favorite, enabled = true }: WordProps) {
  useWordCapabilities(document.body, { read: () => {}, favorite }, enabled)
  return null
}

it('follows what a component offers', async () => {
  const root = createRoot(document.body.appendChild(document.createElement('div')))
  // `flushSync` applies the render and its layout effects before it returns, so the registry is up
  // to date for the next line.
  const draw = (word: React.ReactNode) => flushSync(() => root.render(word))

  draw(<Word favorite={() => done.push('old')} />)
  // The set of offered keys is unchanged here, so the place isn't registered again; the new
  // callback has to arrive through the object that is already registered.
  draw(<Word favorite={() => done.push('new')} />)
  expect(offeredKeys()).toEqual(['speak', 'word.favorite'])
  await userEvent.keyboard('s')
  expect(done).toEqual(['new'])
  draw(<Word />)
  expect(offeredKeys()).toEqual(['speak'])
  draw(<Word enabled={false} />)
  expect(offeredKeys()).toEqual([])
  flushSync(() => root.unmount())
})
