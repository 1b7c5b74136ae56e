/*
 * Checks the functions that prepare a root's content for its views, and which requests are sent
 * when a root is read ahead. The first tests hand text or sample records straight to a function.
 * Those on reading ahead call serveFamily() first, which sets a fake host as the global desktop
 * and returns a function that lists the paths sent. Each of them starts with a new QueryClient, as
 * a filled cache would save requests and change the list.
 */
import { QueryClient } from '@tanstack/react-query'
import { afterEach, expect, test, vi } from 'vitest'
import { fakeHost, success } from '@/ui/core/api/host.fixture'
import { compactSectionsOf } from './compact-sections'
import { sampleItem, samplePage, sampleRoot, sampleSection } from './family.fixture'
import {
  metaWordTabLabel,
  normalizeRootSummary,
  rootSectionsWithRoles,
  splitLabelledMarkup,
} from './root-family'
import { prefetchRootFamily, prefetchRootFamilySections } from './root-family-queries'

afterEach(() => {
  vi.unstubAllGlobals()
})

test('shows the sections that hold something, each as what it is for', () => {
  // 带你背 and the section without items must be missing from the result. "constructor" makes sure
  // that a heading isn't looked up among the properties that every object inherits.
  const headings = ['巧记', '元词汇', '来源', '词汇举例', '同近义词辨析', '带你背', '拓展', 'constructor']
  const sections = [...headings.map((heading) => sampleSection(heading)), sampleSection('空', 0)]
  expect(rootSectionsWithRoles({ sections }).map(({ heading, role }) => `${heading} ${role}`)).toEqual([
    '巧记 memory',
    '元词汇 meta',
    '来源 source',
    '词汇举例 examples',
    '同近义词辨析 synonyms',
    '拓展 other',
    'constructor other',
  ])
})

// Labels are found despite spaces around them, and the blank line between two labels stays as an
// empty text. 巧记：三 carries text of its own, so nothing is cut there.
test.each<[string, string[]]>([
  ['', []],
  ['释义：\n看\n 巧记： \n\n带你背：', ['# 释义：', '看', '# 巧记：', '', '# 带你背：']],
  ['一\n\n 二\n巧记：三', ['一\n\n 二\n巧记：三']],
])('cuts %j at the lines that are a label', (raw, parts) => {
  const drawn = splitLabelledMarkup(raw).map((part) =>
    part.kind === 'label' ? `# ${part.label}` : part.text,
  )
  expect(drawn).toEqual(parts)
})

// The first three lines are dropped as the head. Text before any label gets no title, 带你背 is
// titled 巧记, and a label with nothing below it disappears.
test.each([
  [
    '头\n音标：/x/\n释义：看\n巧记：\n 睁大眼 \n带你背：\n跟我读\n再读\n词根词缀分析：\n\n',
    '巧记=睁大眼 巧记=跟我读\n再读',
  ],
  ['头\n音标\n释义\n没有标题\n释义：\n巧记：\n有', '=没有标题 巧记=有'],
  ['头\n音标\n释义', ''],
])('shows of the word %j without its head "%s"', (raw, sections) => {
  expect(
    compactSectionsOf(raw)
      .map(({ title = '', text }) => `${title}=${text}`)
      .join(' '),
  ).toBe(sections)
})

// A link to a word wins; one to a root is passed over for the first line of the text; with an
// empty target and a blank text the number is left, index 0 giving 1.
test.each([
  [{ target_identifier: 'look', target_type: 'word' }, '看', 'look'],
  [{ target_identifier: '-spect-', target_type: 'root' }, ' \n[[x|**look**]]\n看', 'look'],
  [{ target_identifier: '', target_type: 'word' }, ' ', '元词汇 1'],
])('names the tab of a word with the link %o and the text %j "%s"', (link, display_text, label) => {
  const item = sampleItem('', { display_text, markup_links: [{ ...link, target_id: null }] })
  expect(metaWordTabLabel(item, 0)).toBe(label)
})

test.each([
  [null, undefined],
  ['  ', undefined],
  [' 回头看 ', '回头看'],
])('the memory text %j is %j in short', (memory_method, memory) => {
  expect(normalizeRootSummary(sampleRoot({ memory_method })).memory).toBe(memory)
})

const family = [sampleSection('巧记'), sampleSection('带你背'), sampleSection('来源')]

function serveFamily() {
  const host = fakeHost(({ endpoint }) =>
    success(
      endpoint.includes('/outline')
        ? { content: { ...sampleRoot(), sections: family } }
        : samplePage([sampleItem('看')]),
    ),
  )
  vi.stubGlobal('desktop', host)
  // Reads host.sent when called, not now, so it has to be called after the requests. Decoding lets
  // ids and headings be compared as plain text.
  return () => host.sent.map(({ endpoint }) => decodeURIComponent(endpoint).replace(/^.*root-family\//, ''))
}

// "preload" stops at the outline, while "enter" goes on to the sections it names, except 带你背,
// which isn't shown.
test.each([
  ['preload', ['a/b/outline?book_id=book']],
  [
    'enter',
    [
      'a/b/outline?book_id=book',
      'a/b/sections/巧记/items?book_id=book&accent=us&limit=10',
      'a/b/sections/来源/items?book_id=book&accent=us&limit=10',
    ],
  ],
] as const)('reads ahead for the stage "%s" what the page will show first', async (stage, paths) => {
  const sent = serveFamily()
  await prefetchRootFamily(new QueryClient(), 'a/b', 'book', { stage })
  expect(sent()).toEqual(paths)
})

// The last index is included, so 1 gives two sections; -1 gives none, and 9 ends at the three
// there are. An empty root id sends nothing.
test.each([
  ['spect', -1, 0],
  ['spect', 1, 2],
  ['spect', 9, 3],
  ['', 9, 0],
])('reads ahead of the root "%s" up to section %i: %i sections', async (rootId, lastIndex, count) => {
  const sent = serveFamily()
  await prefetchRootFamilySections(new QueryClient(), rootId, family, lastIndex, null)
  expect(sent()).toHaveLength(count)
})
