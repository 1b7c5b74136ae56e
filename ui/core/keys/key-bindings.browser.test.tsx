/*
 * Mounts key bindings in a real React root and presses keys in the browser. Each binding made by
 * `bind` writes its name and the key into `done`, so the order of that list shows which set
 * answered and when. Other tests read the live shortcuts, directly or through `Hint`, to see that
 * what is offered follows the focus, overlays and the enabled flag. Each test starts with an empty
 * list and a new root.
 */
import { flushSync } from 'react-dom'
import { createRoot, type Root } from 'react-dom/client'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import type { KeyAction, KeyVariant } from '@/shared/contracts/keys/catalog'
import { bindingFromCatalog } from './key-binding'
import { liveBindingFor, liveShortcutGroups } from './live-shortcuts'
import { type KeyBindingsOptions, useKeyBindings } from './use-key-bindings'
import { useLiveShortcut } from './use-live-shortcut'

let root: Root
let done: string[] = []

beforeEach(() => {
  done = []
  const holder = document.createElement('div')
  document.body.append(holder)
  root = createRoot(holder)
})
afterEach(() => {
  // The unmount has to finish before the body is emptied, so that React still finds its holder in
  // place.
  flushSync(() => root.unmount())
  document.body.replaceChildren()
})

/**
 * The name defaults to the action; tests that bind one key in two sets pass their own to tell them
 * apart.
 */
const bind = (action: KeyAction, name: string = action, variant?: KeyVariant) =>
  bindingFromCatalog(action, (key) => done.push(`${name} ${key}`), variant)

function Keys(options: KeyBindingsOptions) {
  useKeyBindings(options)
  return null
}

function Hint({ action, chordKey }: { action: KeyAction; chordKey?: string }) {
  const { live, ariaKeyShortcuts } = useLiveShortcut({ action, chordKey })
  return <output>{live ? `${live.label} ${ariaKeyShortcuts}` : 'none'}</output>
}

/** Effects attach the listeners; they have run once this returns. */
function draw(content: React.ReactNode): void {
  flushSync(() => root.render(content))
}

const hint = () => document.querySelector('output')?.textContent

it('gives a key to the first set that wants it, and Escape to all', async () => {
  const screen = [bind('session.next', 'screen'), bind('session.exit', 'screen')]
  const panel = [bind('home.start', 'panel'), bind('browse.clear', 'panel')]
  // Both sets want Enter, and the first one prevents its default, after which canFirePageShortcut
  // turns the event down for the second. Escape is exempt from that check, so it reaches both.
  draw([<Keys key="1" enabled bindings={screen} />, <Keys key="2" enabled bindings={panel} />])
  await userEvent.keyboard('{Enter}{Escape}')
  expect(done).toEqual(['screen Enter', 'screen Escape', 'panel Escape'])
})

it('takes a key before the page sees it in the capture phase, but only when it fires', async () => {
  const seen = vi.fn()
  // The listener goes away after one call. As the 2 must not reach it, it is still there to catch
  // the 3.
  document.body.addEventListener('keydown', seen, { once: true })
  const late = [bind('list.judge', 'late')]
  // In this variant the set answers 2 but not 3, so the 3 travels on to the page and to the late
  // set.
  const early = [bind('session.judge', 'early', 'two')]
  draw([<Keys key="1" enabled bindings={late} />, <Keys key="2" enabled bindings={early} phase="capture" />])
  await userEvent.keyboard('2')
  expect(seen).not.toHaveBeenCalled()
  await userEvent.keyboard('3')
  expect(seen).toHaveBeenCalled()
  expect(done).toEqual(['early 2', 'late 3'])
})

it('swallows the repeats of a held key unless the action repeats', async () => {
  const hold = (key: string) => {
    // Without `cancelable`, preventDefault would have no effect and `defaultPrevented` would stay
    // false for a key that was taken.
    const event = new KeyboardEvent('keydown', { key, repeat: true, cancelable: true })
    window.dispatchEvent(event)
    return event.defaultPrevented
  }
  const bindings = [bind('session.scrollPage'), bind('list.move')]
  draw(<Keys enabled bindings={bindings} />)
  // PageDown is taken and runs, ArrowDown is taken without running, and `x` belongs to no binding
  // and is left alone.
  expect([hold('PageDown'), hold('ArrowDown'), hold('x')]).toEqual([true, true, false])
  expect(done).toEqual(['session.scrollPage PageDown'])
})

it('keeps the search key in a text field, where the digits belong to the text', async () => {
  const page = [bind('session.judge')]
  const everywhere = [bind('global.search')]
  draw([
    <Keys key="1" enabled bindings={page} />,
    <Keys key="2" enabled bindings={everywhere} layer="global" />,
    <input key="3" />,
  ])
  expect(liveBindingFor('session.judge')).toBeDefined()
  document.querySelector('input')?.focus()
  // The same guards that judge a real press also judge what is offered, so the digit vanishes once
  // the field has the focus.
  expect(liveBindingFor('session.judge')).toBeUndefined()
  expect(liveBindingFor('global.search')).toBeDefined()
  await userEvent.keyboard('1{Control>}k{/Control}')
  expect(done).toEqual(['global.search k'])
})

it('leaves the keys of what lies under another screen to that screen', async () => {
  const ownerRef = { current: document.createElement('div') }
  // The owner is never put into the document; the guard looks for `inert` on the element itself
  // and its ancestors, which works on a detached one too.
  ownerRef.current.inert = true
  const [under, above] = [[bind('browse.search', 'under')], [bind('browse.search', 'above')]]
  draw([
    <Keys key="1" enabled bindings={under} ownerRef={ownerRef} />,
    <Keys key="2" enabled bindings={above} />,
  ])
  await userEvent.keyboard('/')
  // The change is made without drawing again, so the second press passes only if the owner is
  // looked at when the key goes down.
  ownerRef.current.inert = false
  await userEvent.keyboard('/')
  expect(done).toEqual(['above /', 'under /'])
  ownerRef.current.inert = true
  // This leaves out the set above, so nothing else can offer the action and hide the covered one.
  draw(<Keys key="1" enabled bindings={under} ownerRef={ownerRef} />)
  expect(liveBindingFor('browse.search')).toBeUndefined()
})

it('shows the chords that work now', async () => {
  const navigate = [bind('global.navigate')]
  const show = (enabled: boolean, chordKey?: string) =>
    draw([
      <Keys key="1" enabled={enabled} bindings={navigate} />,
      <Hint key="2" action="global.navigate" chordKey={chordKey} />,
    ])
  show(true, '3')
  await expect.poll(hint).toBe('页面跳转 Control+3')
  // The action has chords for 1 to 5, so asking for 7 leaves no chord and thus no binding.
  show(true, '7')
  await expect.poll(hint).toBe('none')
  show(false, '3')
  await expect.poll(hint).toBe('none')
  // Brings the hint back first; otherwise `none` after the dialog opens would prove nothing.
  show(true, '3')
  await expect.poll(hint).toBe('页面跳转 Control+3')
  const dialog = document.createElement('div')
  dialog.role = 'dialog'
  document.body.append(dialog)
  await expect.poll(hint).toBe('none')
})

it('hands out the same binding until it changes', () => {
  const render = (variant?: KeyVariant) =>
    draw(<Keys enabled bindings={[bind('session.next', 'next', variant)]} />)
  render()
  const first = liveBindingFor('session.next')
  render()
  // Every render builds a new binding, yet the earlier object comes back because its label and
  // chords are equal. The variant below changes the label and so gives a new one.
  expect(liveBindingFor('session.next')).toBe(first)
  render('seen')
  expect(liveBindingFor('session.next')?.label).toBe('看过')
})

it('groups what the keyboard does, main actions first and each once', () => {
  // The order is mixed on purpose and `speak` is there twice. Since `word.favorite` comes before
  // it, `speak` can lead its group only by being a main action.
  const bindings = (['session.focusLeft', 'word.favorite', 'speak', 'session.judge', 'speak'] as const).map(
    (action) => bind(action),
  )
  draw(<Keys enabled bindings={bindings} />)
  expect(liveShortcutGroups().map(({ label, keys }) => [label, ...keys.map(({ action }) => action)])).toEqual(
    [
      ['学习', 'session.judge'],
      ['当前单词', 'speak', 'word.favorite'],
      ['阅读与栏目', 'session.focusLeft'],
    ],
  )
})
