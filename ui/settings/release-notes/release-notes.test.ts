/*
 * Checks how note files are parsed, grouped, sorted and found, first with small made-up texts and
 * at the end with the notes that are really bundled. Warnings are caught by a spy, so that a test
 * can demand an exact one or none.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { version as currentVersion } from '@/package.json'
import { builtInReleaseNotes, readNotes } from './built-in-notes'
import { groupSectionsByHeading } from './note-texts'
import { findReleaseNote, parseNoteSections, parseReleaseNote } from './release-note'

const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
afterEach(() => warn.mockClear())

const frontMatter = ['version: 1.4.0', 'date: 2026-11-02', 'eyebrow: 功能更新', 'title: First']
const note = (lines: readonly string[], body = '') => ['---', ...lines, '---', body].join('\n')

// The later title wins, and only its first colon splits, so "A: B" stays whole with its quotes.
// Keys are trimmed but keep their case: "Title" is another key.
it('reads the front matter of a note', () => {
  const lines = [...frontMatter, '', '# title: Hidden', 'Title: Other', 'no colon', ' title : "A: B" ']
  expect(parseReleaseNote(note(lines, '- 一'), '1.4.0')).toEqual({
    version: '1.4.0',
    date: '2026-11-02',
    eyebrow: '功能更新',
    title: '"A: B"',
    description: '',
    sections: [{ heading: '', items: ['一'] }],
  })
})

// With "\r\n" the text does not start with "---\n". An empty value counts as missing, and version
// is named because it is the first required key looked for, though date is missing too.
it.each([
  [
    'with Windows line ends',
    note(frontMatter).replaceAll('\n', '\r\n'),
    'missing or unterminated frontmatter',
  ],
  ['without an end', ['---', ...frontMatter].join('\n'), 'missing or unterminated frontmatter'],
  ['with an empty key', note(['version:', 'title: First']), 'missing required key "version"'],
])('leaves out a note %s and says why', (_what, text, reason) => {
  expect(parseReleaseNote(text, '1.4.0')).toBeUndefined()
  expect(warn.mock.calls).toEqual([[`[changelog] 1.4.0: ${reason}`]])
})

// "-三" lacks the space, "###" is no second-level mark, and EMPTY goes because it has no items. The
// two FIX sections stay apart here; bringing them together is left to the grouping.
it('finds headings and bullets, and nothing else, in a body', () => {
  const body = '- 零\n## FIX\n\n文字\n* 一\n  - 二\n-三\n### 四\n1. 五\n##  EMPTY \n## FIX\n- 六\r\n'
  expect(parseNoteSections(body)).toEqual([
    { heading: '', items: ['零'] },
    { heading: 'FIX', items: ['一', '二'] },
    { heading: 'FIX', items: ['六'] },
  ])
})

// What follows a slash is cut first, then the Chinese part after capitals. "Fix 修复" has small
// letters and stays whole. Groups stand where their heading first came.
it('brings sections together by the English part of their headings', () => {
  const headings = ['NEW FEATURE 新功能 / 学习', 'FIX 修复', '', 'NEW FEATURE', 'Fix 修复', 'Q&A 问答', 'FIX']
  const sections = headings.map((heading, index) => ({ heading, items: [String(index)] }))
  expect(groupSectionsByHeading(sections).map(({ en, items }) => `${en}:${items}`)).toEqual([
    'NEW FEATURE:0,3',
    'FIX:1,6',
    ':2',
    'Fix 修复:4',
    'Q&A:5',
  ])
})

// The later date puts 1.8.0 first. On the same day "9" beats "1" as a character, so 1.9.0 precedes
// 1.10.0. The guide is skipped before parsing and thus gives no warning.
it('orders the notes of a folder by date, then by the text of their versions, without its guide', () => {
  const file = (version: string, date: string) =>
    note([`version: ${version}`, `date: ${date}`, 'eyebrow: 修复更新', 'title: T'])
  const notes = readNotes({
    './notes/1.10.0.md': file('1.10.0', '2026-11-02'),
    './notes/1.8.0.md': file('1.8.0', '2026-11-03'),
    './notes/1.9.0.md': file('1.9.0', '2026-11-02'),
    './notes/Readme.MD': 'For authors',
  })
  expect(notes.map(({ version }) => version)).toEqual(['1.8.0', '1.9.0', '1.10.0'])
  expect(warn).not.toHaveBeenCalled()
})

it("reads every note that the page is built with, this version's first", () => {
  const files = Object.keys(import.meta.glob('./notes/*.md')).filter((path) => !path.endsWith('README.md'))
  expect(builtInReleaseNotes[0]).toBe(findReleaseNote(builtInReleaseNotes, ` V${currentVersion} `))
  // Equal counts prove that the parser rejected none of the files.
  expect(builtInReleaseNotes).toHaveLength(files.length)
  expect(findReleaseNote(builtInReleaseNotes, '1.3')).toBeUndefined()
  const headings = builtInReleaseNotes.flatMap(({ sections }) => sections.map(({ heading }) => heading))
  // Equal sets mean that no other heading occurs and that each of the three is used at least once.
  expect(new Set(headings)).toEqual(new Set(['NEW FEATURE', 'IMPROVEMENT', 'FIX']))
})
