/*
 * Checks the finished library of word parts rather than single functions: importing it builds all
 * the records, and the tests look for gaps in the written content. A change to the content alone
 * can therefore fail here, and the counts have to move with it.
 */
import { expect, test } from 'vitest'
import { wordsById } from '../words/library'
import { libraryRoots, rootsById } from './library'

/**
 * An unknown id gives no links, so the chain below fails at the next name instead of throwing.
 */
const linksOfRoot = (id: string) => rootsById.get(id)?.markup_links ?? []

test('each type has its number of parts, and every link in them leads somewhere', () => {
  const count = (type: string) => libraryRoots.filter((root) => root.root_type === type).length
  expect(['root', 'prefix', 'suffix', 'base'].map(count)).toEqual([310, 40, 30, 20])
  // 310 + 40 + 30 + 20 = 400; a smaller map would mean that two parts share an id.
  expect(rootsById.size).toBe(400)

  // Links without a target count as broken too. The pairs of spelling and target make a failure
  // name its place.
  const broken = libraryRoots.flatMap((root) =>
    [
      ...root.markup_links,
      ...root.sections.flatMap((section) => section.items).flatMap((item) => item.markup_links),
    ]
      .filter(({ target_id: id }) => !id || !(wordsById.has(id) || rootsById.has(id)))
      .map((link) => `${root.spelling} → ${link.target_identifier}`),
  )
  expect(broken).toEqual([])
})

test('every part but the empty one has a meaning, a memory text and example words, none twice', () => {
  const poor = libraryRoots.filter((root) => {
    // The head is the spelling at the start of an example: '[[respect|respect]] …' gives
    // 'respect'. A set smaller than the list reveals a word given twice.
    const heads = root.sections
      .filter((section) => section.heading === '词汇举例')
      .flatMap((section) => section.items)
      .map((item) => item.raw_markup.match(/^\[*([a-z. ]+)/)?.[1]?.trim())
    const memory = root.memory_method ?? root.meta_word?.memory_markup
    return !root.meaning || !memory || heads.length === 0 || new Set(heads).size < heads.length
  })
  // The one part allowed to be unfinished: it has a word but no sections.
  expect(poor.map((root) => root.spelling)).toEqual(['rig'])
  expect(poor[0]).toMatchObject({ sections: [], word_ids: [expect.any(String)] })
})

test('a word base keeps the three header lines that views cut from its word', () => {
  const bases = libraryRoots.filter((root) => root.root_type === 'base')
  const header = /^\[\[.+\]\]\n音标：.+\n释义：.+\n巧记：\n/
  expect(bases.filter((base) => !header.test(base.sections[0]?.items[0]?.raw_markup ?? ''))).toEqual([])
  // Just one base asks for the header in its memory text, through memoryWithHead.
  expect(bases.filter((base) => header.test(base.meta_word?.memory_markup ?? ''))).toHaveLength(1)
  // Bases with a single item are filtered out, which leaves the one with further words.
  expect(bases.map((base) => base.sections[0]?.items.length).filter((count) => count !== 1)).toEqual([8])
})

test('the first root has a section of each kind and begins a chain of links through 12 contents', () => {
  const first = libraryRoots[0]
  expect(
    first?.sections.map((section) => [section.heading, section.item_count, section.items.length]),
  ).toEqual([
    ['巧记', 1, 1],
    ['词汇举例', 25, 25],
    ['同近义词根', 3, 3],
    ['带你背', 1, 1],
    ['易混辨析', 0, 0],
    ['拓展阅读', 3, 0],
    ['来源', 1, 1],
  ])

  const chain = ['respect', 're-', 'reduce', '-duc-', 'produce', 'pro-', 'progress', '-gress-', 'aggressive']
  let links = first?.sections[1]?.items[0]?.markup_links ?? []
  // Each name must be linked from the content before it, starting at the first example of the
  // first root; 9 + 3 names make the 12 steps.
  for (const identifier of [...chain, '-ive', 'effective', '-fect-']) {
    const id = links.find((link) => link.target_identifier === identifier)?.target_id
    expect(id, identifier).toBeTruthy()
    links = wordsById.get(id ?? '')?.markup_links ?? linksOfRoot(id ?? '')
  }
})
