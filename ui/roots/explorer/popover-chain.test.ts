/*
 * Runs projectPopoverChain over short histories of opening, going back and closing, without
 * drawing anything. Each history is replayed from the empty chain by follow, and the action under
 * test is then applied to the result. One table holds the actions that change the chain, another
 * those that must leave it alone, and the last test fills the chain to its limit. Entries are
 * named by single letters, so that a whole chain reads as a string such as "a b c".
 */
import { expect, it } from 'vitest'
import { emptyChain, type PopoverChain, type PopoverChainEntry } from './popover-chain'
import { type PopoverChainAction, projectPopoverChain } from './project-popover-chain'

const entries = new Map<string, PopoverChainEntry>()

/** The same object for the same name. `act@b1` is the word "act" read in the book b1. */
function entry(name: string): PopoverChainEntry {
  // "b@1" gives the identifier b and the book 1. A plain "b" has no book, so its source is null.
  const [identifier = '', book] = name.split('@')
  const source = book
    ? ({
        source_type: 'word',
        source_id: 'w',
        source_field: 'relations',
        source_context_book_id: book,
      } as const)
    : null
  const made = entries.get(name) ?? {
    request: {
      identifier,
      targetType: 'word',
      targetId: identifier,
      source,
      exampleScopeBookId: null,
      sessionWordRead: null,
      markEntry: { context: { entry_context: 'no_book' } },
    },
    placement: { anchor: null, align: 'start' },
  }
  entries.set(name, made)
  return made
}

const start = (name: string): PopoverChainAction => ({ kind: 'start', entry: entry(name) })
const beside = (name: string): PopoverChainAction => ({ kind: 'replaceSecondary', entry: entry(name) })
const push = (name: string): PopoverChainAction => ({ kind: 'push', entry: entry(name) })
const goTo = (index: number): PopoverChainAction => ({ kind: 'navigateTo', index })

/**
 * Keeps only the next chain of each step. A step that is refused in a history goes unnoticed here,
 * so histories have to be made of steps that are accepted.
 */
const follow = (...actions: readonly PopoverChainAction[]) =>
  actions.reduce<PopoverChain>((chain, action) => projectPopoverChain(chain, action).next, emptyChain)

const wordsOf = (chain: PopoverChain) => chain.entries.map(({ request }) => request.identifier).join(' ')

/**
 * Leaves three entries, of which a is the first popover and c the second; b is only a step of the
 * way between them.
 */
const abc = [start('a'), beside('b'), push('c')]

// The last two columns are the words left in the chain and the reason of each visible popover,
// first one first. After a step back from "a b c" the words are "a b" and the reasons "opened
// restored": a stays as it was, and b is seen again.
it.each<[string, readonly PopoverChainAction[], PopoverChainAction, string, string]>([
  ['a link of the page starts anew', abc, start('d'), 'd', 'opened'],
  ['another link to what is shown takes it over', [start('a')], start('a'), 'a', 'opened'],
  ['a link in the first popover drops all that followed', abc, beside('d'), 'a d', 'opened opened'],
  ['a step back', abc, { kind: 'pop' }, 'a b', 'opened restored'],
  ['a step back to the first', [start('a'), beside('b')], { kind: 'pop' }, 'a', 'restored'],
  ['a step of the way', abc, goTo(1), 'a b', 'opened restored'],
  ['a step before the first', abc, goTo(-1), 'a', 'restored'],
  ['closing the second', abc, { kind: 'closeSecondary' }, 'a', 'restored'],
  ['closing the first', abc, { kind: 'closePrimary' }, '', ''],
  ['the first stays what it was', [start('a')], beside('b'), 'a b', 'opened opened'],
  ['the word read elsewhere', [start('a'), beside('b@1')], beside('b@2'), 'a b', 'opened opened'],
  [
    'going on from what one went back to',
    [start('a'), beside('b'), { kind: 'pop' }],
    beside('c'),
    'a c',
    'restored opened',
  ],
])('%s', (_name, before, action, words, reasons) => {
  const { accepted, next, visible } = projectPopoverChain(follow(...before), action)
  expect(accepted).toBe(true)
  // The book isn't part of these words. For the word read elsewhere, "a b" looks the same before
  // and after, and only the accepted flag tells that b@2 took the place of b@1.
  expect(wordsOf(next)).toBe(words)
  expect(visible.map(({ reason }) => reason).join(' ')).toBe(reasons)
})

it.each<[string, readonly PopoverChainAction[], PopoverChainAction]>([
  ['what the second shows already', [start('a'), beside('b')], beside('b')],
  ['what the chain holds already', abc, push('b')],
  ['the last step of the way', abc, goTo(7)],
  ['a press that closes nothing', abc, { kind: 'rejectClose' }],
])('leaves the chain as it is: %s', (_name, before, action) => {
  const chain = follow(...before)
  const { accepted, next } = projectPopoverChain(chain, action)
  expect(accepted).toBe(false)
  // The very same object, not an equal copy.
  expect(next).toBe(chain)
})

it('takes ten jumps, then says that there are no more until one goes back', () => {
  // The entry a is the start, b and the nine from c to k are the ten jumps, which makes eleven
  // entries.
  const full = follow(start('a'), beside('b'), ...[...'cdefghijk'].map(push))
  expect(wordsOf(full)).toBe('a b c d e f g h i j k')

  const refused = projectPopoverChain(full, push('l'))
  expect(refused.accepted).toBe(false)
  // Unlike the other refusals, this one gives a changed chain: the entries stay, but limitHit has
  // to be set.
  expect(refused.next).toEqual({ ...full, limitHit: true })

  // Index 10 is k, the last entry. Going to the last step is otherwise refused as no change, but
  // here it is accepted, since it takes limitHit back.
  const cleared = projectPopoverChain(refused.next, goTo(10))
  expect(cleared.accepted).toBe(true)
  expect(cleared.next).toMatchObject({ entries: full.entries, limitHit: false })
})
