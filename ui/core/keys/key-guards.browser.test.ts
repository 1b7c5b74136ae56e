/*
 * Puts real and made-up key presses to the guards and notes which of them let the key through. One
 * listener on the window asks the page rule, the global rule and the global rule that passes
 * through text fields, in that order, and adds a name to `fired` for each yes. Tests build a piece
 * of page, move the focus into it, press keys and compare the names.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { canFireGlobalShortcut, canFirePageShortcut, type PageGuardOptions } from './key-guards'
import { subscribeOverlayState } from './overlays'

/**
 * The listener reads this at each press, so a test can change the page options while it stays
 * attached.
 */
const options: { page: PageGuardOptions } = { page: {} }
let fired: string[] = []

function onKeyDown(event: KeyboardEvent): void {
  if (canFirePageShortcut(event, options.page)) fired.push('page')
  if (canFireGlobalShortcut(event)) fired.push('global')
  if (canFireGlobalShortcut(event, { passThroughEditable: true })) fired.push('everywhere')
}

beforeEach(() => {
  fired = []
  options.page = {}
  window.addEventListener('keydown', onKeyDown)
})
afterEach(() => {
  window.removeEventListener('keydown', onKeyDown)
  document.body.replaceChildren()
})

const all = ['page', 'global', 'everywhere']
const notPage = ['global', 'everywhere']

// Each row gives the page, the keys and the guards expected to agree. With Ctrl held the list
// appears twice, because pressing Ctrl is a keydown of its own before the arrow; the modifier also
// frees the arrow from the tab list.
it.each([
  ['a plain page', '<p tabindex="0" id="here"></p>', '1', all],
  ['a text field', '<input id="here">', '1', ['everywhere']],
  ['editable text', '<div contenteditable id="here">a</div>', '1', ['everywhere']],
  ['the hidden field of a spelling', '<div data-shortcut-transparent><input id="here"></div>', '1', all],
  ['an open dialog', '<p tabindex="0" id="here"></p><div role="dialog"></div>', '1', []],
  ['a field of a dialog fading out', '<div role="dialog" data-closed><input id="here"></div>', '1', all],
  ['a menu fading out', '<p tabindex="0" id="here"></p><div role="menu" data-closed></div>', '1', all],
  [
    'a note only shown',
    '<p tabindex="0" id="here"></p><div role="dialog" data-note-passive></div>',
    '1',
    all,
  ],
  ['a tab list', '<div role="tablist"><button id="here">a</button></div>', '{ArrowLeft}', notPage],
  [
    'a tab list, with Ctrl',
    '<div role="tablist"><button id="here">a</button></div>',
    '{Control>}{ArrowLeft}{/Control}',
    [...all, ...all],
  ],
  ['cut text', '<p tabindex="0" data-full-text-tip="closed" id="here"></p>', '{Enter}', notPage],
  ['cut text shown whole', '<p tabindex="0" data-full-text-tip="open" id="here"></p>', '{Escape}', notPage],
])('lets shortcuts through on %s', async (_, html, keys, expected) => {
  document.body.innerHTML = html
  document.getElementById('here')?.focus()
  await userEvent.keyboard(keys)
  expect(fired).toEqual(expected)
})

it('leaves Enter to a button reached by keyboard, unless its row claims it', async () => {
  document.body.innerHTML = '<input><div id="row"><button>打开</button></div>'
  // A click gives the button the focus without a visible ring, so the Enter that follows still
  // belongs to the page.
  await userEvent.click(page.getByRole('button'))
  await userEvent.keyboard('{Enter}')
  expect(fired).toContain('page')

  document.querySelector('input')?.focus()
  await userEvent.keyboard('{Tab}')
  // The earlier Enter has left `page` in the list, and Tab is recorded as well, so both must go
  // before the next check.
  fired = []
  await userEvent.keyboard('{Enter}')
  expect(fired).not.toContain('page')

  // The list needs no clearing here: it was just shown to hold no `page`, so one found now comes
  // from this press.
  options.page = { rowOwnsEnter: (focused) => focused.closest('#row') !== null }
  await userEvent.keyboard('{Enter}')
  expect(fired).toContain('page')
})

it('gives no key to a shortcut while an input method composes', () => {
  // Either sign of composing is enough alone. Ctrl+K is a press that the guards would otherwise
  // let through.
  for (const init of [{ isComposing: true }, { keyCode: 229 }])
    window.dispatchEvent(new KeyboardEvent('keydown', { key: 'k', ctrlKey: true, ...init }))
  expect(fired).toEqual([])
})

it('lets every page shortcut see an Escape that was handled already', () => {
  for (const key of ['Escape', 'Enter']) {
    const event = new KeyboardEvent('keydown', { key, cancelable: true })
    event.preventDefault()
    window.dispatchEvent(event)
  }
  // Both events arrive with their default prevented. The single entry is the page rule accepting
  // Escape; Enter and the global rules are turned down.
  expect(fired).toEqual(['page'])
})

it('tells when another overlay comes to the top', async () => {
  const onChange = vi.fn()
  const stop = subscribeOverlayState(onChange)
  const changes = async (change: () => void) => {
    change()
    // Gives the report one microtask to arrive. The result is the running total of calls, not the
    // calls of this step.
    await Promise.resolve()
    return onChange.mock.calls.length
  }
  const dialog = document.createElement('div')
  dialog.role = 'dialog'
  expect(await changes(() => document.body.append(document.createElement('p')))).toBe(0)
  expect(await changes(() => document.body.append(dialog))).toBe(1)
  // An overlay marked closed counts as gone while it is still in the document, so removing it
  // afterwards changes nothing and the total stays at 2.
  expect(await changes(() => dialog.setAttribute('data-closed', ''))).toBe(2)
  expect(await changes(() => dialog.remove())).toBe(2)
  stop()
  expect(await changes(() => document.body.append(dialog))).toBe(2)
})
