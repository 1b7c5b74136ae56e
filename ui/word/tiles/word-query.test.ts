/*
 * Filters three words by each search text and compares the spellings left, in list order.
 */
import { expect, it } from 'vitest'
import { matchesWordQuery } from './word-query'

const words = [
  { spelling: 'apple', definition: 'n. 苹果', pronunciation: '/ˈæpl/' },
  { spelling: 'Banana', definition: 'n. 香蕉；A级水果', pronunciation: '/bəˈnɑːnə/' },
  { spelling: 'pear', definition: null },
]

// 'A' leaves out Banana and pear, as a single letter must begin the spelling; 'n.' finds nothing,
// as Latin text is not looked up in definitions.
it.each([
  ['  ', ['apple', 'Banana', 'pear']],
  ['A', ['apple']],
  ['b ', ['Banana']],
  ['AN', ['Banana']],
  ['æ', ['apple']],
  ['nɑː', ['Banana']],
  ['苹果', ['apple']],
  ['a级', ['Banana']],
  ['n.', []],
])('"%s" finds %j', (searchText, found) => {
  expect(words.filter((word) => matchesWordQuery(word, searchText)).map(({ spelling }) => spelling)).toEqual(
    found,
  )
})
