/*
 * Builds three sample root families from short texts, each with the root, its outline and one page
 * per section. The section headings are the keys of a plain object, and the outline is derived
 * from the pages, so the two always name the same sections in the same order.
 */
import type { RootFamilyOutline, RootFamilySectionPage } from '@/shared/contracts/content/root-family'
import { sampleItem, samplePage, sampleRoot, sampleSection } from '@/ui/roots/family/family.fixture'
import type { ExploredRoot } from '@/ui/word/links/content-explorer'

/** For showcases and tests: a root, and what the server says of its family. */
export interface SampleFamily {
  readonly root: ExploredRoot
  readonly outline: RootFamilyOutline
  /**
   * Keyed by heading, which the showcase passes to the query as the section.
   */
  readonly pages: Readonly<Record<string, RootFamilySectionPage>>
}

function sampleFamily(
  fields: Pick<ExploredRoot, 'spelling'> & Partial<ExploredRoot>,
  texts: Readonly<Record<string, readonly string[]>>,
): SampleFamily {
  // The given fields are spread last, so they win over the id and links derived here. Without an
  // id, the spelling serves as one, such as `-spect-`.
  const root = sampleRoot({
    id: fields.spelling,
    markup_links: sampleItem(fields.memory_method ?? '').markup_links,
    ...fields,
  })
  // `as const` keeps each entry a pair, which Object.fromEntries needs for its types.
  const pages = Object.entries(texts).map(
    ([heading, items]) => [heading, samplePage(items.map((text) => sampleItem(text)))] as const,
  )
  // The count is read from the page, so the outline can't disagree with it.
  const sections = pages.map(([heading, { content }]) => sampleSection(heading, content.total))
  return { root, outline: { content: { ...root, sections } }, pages: Object.fromEntries(pages) }
}

const examples = ['[[inspect]] v. 检查\n[[in-]] 里 + [[-spect-]] 看 → 往里看 → 检查']

/**
 * The first line links the word; the meaning and the memory text follow under their labels.
 */
const metaWord = (word: string, meaning: string, memory: string) =>
  `[[${word}]]\n释义：${meaning}\n巧记：\n${memory}`

const glasses = '眼镜（spectacles）架在鼻梁上，一个镜片一个圈，看书、看报、看风景都靠它。'

/** With more to remember than fits above its meta words. */
export const spectRoot = sampleFamily(
  {
    spelling: '-spect-',
    meaning: '看；瞧',
    memory_method: `${glasses}\n\n词根 [[-spect-]] 就是“看”：往里看是 inspect，回头再看是 respect，向前看是 prospect。一家人里只有 [[expect]] 丢了 s，因为 ex 的尾音已经替它念过了。\n\n它的兄弟是 [[-spic-]]。`,
  },
  {
    元词汇: [
      metaWord('inspect', 'v. 检查；视察', `${glasses}\n`.repeat(12)),
      metaWord('spectator', 'n. 观众', `${'看台上的人一排又一排。\n'.repeat(24)}`),
      metaWord('spectacle', 'n. 奇观', '值得一看的东西。'),
    ],
    词汇举例: examples,
    来源: ['拉丁语 specere，意思是看。'],
    同近义词根: ['-vis- 也是看：visit 去看一看。'],
  },
)

/**
 * The case without a memory text, and with eight meta words to choose from.
 */
export const coverRoot = sampleFamily(
  { spelling: 'cover', root_type: 'base', meaning: '覆盖；盖子', memory_method: null },
  {
    元词汇: ['cover', 'discover', 'discovery', 'recover', 'recovery', 'protect', 'conceal', 'expose'].map(
      (word) => metaWord(word, 'v. 与盖子有关', `${word}：盖上是 cover，掀开盖子看见里面，就是发现。`),
    ),
    词汇举例: examples,
  },
)

/**
 * The case without a 元词汇 section.
 */
export const rePrefix = sampleFamily(
  { spelling: 're-', root_type: 'prefix', meaning: '再；回', memory_method: '录音机上的 REC：再放一遍。' },
  { 词汇举例: examples, 来源: ['拉丁语 re-。'] },
)
