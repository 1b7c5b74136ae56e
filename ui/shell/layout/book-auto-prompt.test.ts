/*
 * Goes through the decision on the book prompt as a table, with no rendering. Each row names the
 * facts that differ from a common start and the two answers expected: whether to open the picker,
 * and whether the notice may show.
 */
import { expect, test } from 'vitest'
import { decideBookAutoPrompt } from './book-auto-prompt'

/**
 * The one state that asks: no active book, books to choose from, not asked yet.
 */
const facts = {
  activeBook: 'absent',
  books: 'present',
  alreadyPrompted: false,
  bookStageOpen: false,
} as const

test.each<[string, Partial<Parameters<typeof decideBookAutoPrompt>[0]>, boolean, boolean]>([
  ['a learner without a book is asked, before any notice', {}, true, false],
  ['a learner who was asked is left alone', { alreadyPrompted: true }, false, true],
  ['the notice waits for the picker', { alreadyPrompted: true, bookStageOpen: true }, false, false],
  ['nobody is asked while the books are read', { activeBook: 'pending', books: 'pending' }, false, false],
  [
    'a failed read asks nothing and holds nothing back',
    { activeBook: 'failed', books: 'failed' },
    false,
    true,
  ],
  ['there is nothing to choose from', { books: 'absent' }, false, true],
  ['a learner with a book has no question to answer', { activeBook: 'present' }, false, true],
])('%s', (_name, given, promptBookSelection, osSupportNoticeAllowed) => {
  expect(decideBookAutoPrompt({ ...facts, ...given })).toEqual({
    promptBookSelection,
    osSupportNoticeAllowed,
  })
})
