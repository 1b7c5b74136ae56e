/*
 * Plays short stories against the selection follower without React or a server. Each story is a
 * row of steps that share one follower, so what an earlier step left behind decides the later
 * answers. A step either tells the follower what the learner did or shows it a list and names the
 * moves expected in return.
 */
import { expect, it } from 'vitest'
import type { RootListItem } from '@/shared/contracts/content/root-family'
import { createSelectionFollower, type ListMoves, type ShownRoots } from './selection-follower'

/**
 * Each letter becomes a root with that id, so "abcd" is a list of four and "c" has index 2.
 */
const rootsOf = (ids: string): RootListItem[] =>
  [...ids].map((id) => ({ id, spelling: id, root_type: 'root', meaning: '', word_count: 0 }))

/** What the learner does, or what is shown then and what the list makes of it. Each root is a letter. */
type Step =
  | ((follower: ReturnType<typeof createSelectionFollower>) => void)
  | [roots: string, selectedId: string | undefined, moves: string, rest?: Partial<ShownRoots>]

/**
 * Puts the moves into one string in a fixed order, and no move gives an empty one. Locate is
 * compared with undefined because index 0 is a real place.
 */
const told = ({ select, locate, readOn }: ListMoves) =>
  [select && `select ${select.id}`, locate !== undefined && `locate ${locate}`, readOn && 'read on']
    .filter(Boolean)
    .join(', ')

const more = { canReadOn: true }
const atEnd = { canReadOn: true, isNearEnd: true }
const prefixes = { type: 'prefix', listKey: 'prefixes' } as const

// The last story shows how a failed page is held back. Its first step asks at the end of "ab". The
// second cannot read on, so it leaves no trace, and the third finds the same occasion and stays
// quiet. The fourth is away from the end, which counts as another occasion, and so the fifth may
// ask again.
it.each<[string, Step[]]>([
  [
    'selects the first root where none is selected, also when it was refused before',
    [
      ['', undefined, ''],
      ['ab', undefined, 'select a'],
      ['ab', undefined, 'select a'],
      ['ab', 'a', 'locate 0'],
      ['ab', 'a', ''],
    ],
  ],
  [
    'reads on until it has the addressed root, and brings it into sight once',
    [
      ['ab', 'e', 'read on', more],
      ['ab', 'e', ''],
      ['abcd', 'e', 'read on', more],
      ['abcdef', 'e', 'locate 4', more],
      ['abcdefgh', 'e', '', more],
    ],
  ],
  [
    'selects nothing else when the addressed root is on no page',
    [
      ['ab', 'x', 'read on', more],
      ['abcd', 'x', ''],
    ],
  ],
  [
    'selects the first root of another type, but none of those that only stand in for it',
    [
      ['ab', 'b', 'locate 1'],
      (follower) => follower.switchType('prefix', 'b'),
      ['ab', 'b', '', { ...prefixes, isBusy: true }],
      ['pq', 'b', 'select p', { ...prefixes, ...more }],
      ['pq', 'p', 'locate 0', prefixes],
    ],
  ],
  [
    'follows a link rather than an earlier change of the type',
    [
      (follower) => follower.switchType('prefix', 'b'),
      ['', 'b', '', prefixes],
      ['pq', 'x', 'read on', { ...prefixes, ...more }],
    ],
  ],
  [
    'keeps the selected root when the learner comes back to its type, whatever the order is then',
    [
      (follower) => follower.switchType('prefix', 'b'),
      (follower) => follower.switchType('root', 'b'),
      ['ab', 'b', 'locate 1'],
      (follower) => follower.reorder(),
      ['cd', 'b', 'read on', { ...more, listKey: 'reversed' }],
      ['cdba', 'b', 'locate 2', { listKey: 'reversed' }],
    ],
  ],
  [
    'leaves the list where it is when the learner clicks on a root',
    [
      (follower) => follower.click('b'),
      ['abcd', 'b', ''],
      (follower) => follower.reorder(),
      ['cd', 'b', '', { ...more, listKey: 'reversed' }],
      ['cdba', 'a', 'locate 3', { listKey: 'reversed' }],
      ['cdba', 'b', 'locate 2', { listKey: 'reversed' }],
    ],
  ],
  [
    'asks once for a page that fails, until the learner has been elsewhere',
    [
      ['ab', 'a', 'locate 0, read on', atEnd],
      ['ab', 'a', '', { ...atEnd, canReadOn: false }],
      ['ab', 'a', '', atEnd],
      ['ab', 'a', '', more],
      ['ab', 'a', 'read on', atEnd],
      ['abcd', 'a', 'read on', atEnd],
    ],
  ],
])('%s', (_, steps) => {
  // A new follower for every story, since it remembers clicks, type switches and the last
  // occasion.
  const follower = createSelectionFollower()
  const seen = steps.map((step) => {
    if (typeof step === 'function') return step(follower)
    const [roots, selectedId, , rest] = step
    // A quiet list of type root with nothing more to read. The fourth part of a step overrides
    // single fields of it.
    const shown = {
      listKey: 'roots',
      type: 'root',
      isBusy: false,
      canReadOn: false,
      isNearEnd: false,
    } as const
    return told(follower.follow({ ...shown, ...rest, roots: rootsOf(roots), selectedId }))
  })
  // The whole story is compared at once, with undefined standing for the steps that only tell the
  // follower something.
  expect(seen).toEqual(steps.map((step) => (typeof step === 'function' ? undefined : step[2])))
})
