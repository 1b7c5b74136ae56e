/*
 * Builds sample roots without help from other fixtures: the links are parsed out of the raw texts,
 * and the outline is derived from the section pages. The spelling serves as the id of the root,
 * and each heading as the id of its section, so pages can be looked up by the section ids of the
 * outline.
 */
import type { MarkupLinkRecord, MarkupTextBlock } from '@/shared/contracts/content/markup-block'
import type { RootFamilyOutline, RootFamilySectionPage } from '@/shared/contracts/content/root-family'
import type { ExploredRoot } from '@/ui/word/links/content-explorer'

/** For showcases and tests: a root, and what the server says of its family. */
export interface SampleRoot {
  readonly root: ExploredRoot
  readonly outline: RootFamilyOutline
  readonly pages: Readonly<Record<string, RootFamilySectionPage>>
}

/**
 * Section heading to the raw markup of its items. The order of the keys is the order of the
 * sections.
 */
type Headed = Readonly<Record<string, readonly string[]>>

/**
 * Takes what follows `[[` up to the first `|` or `]`. A hyphen at either end makes it a root:
 * `[[-spect-]]` and `[[re-]]` are roots, `[[inspect]]` is a word. A root spelled without hyphens,
 * such as cover, would count as a word. A target that is linked twice gives two records.
 */
const linksIn = (text: string): MarkupLinkRecord[] =>
  [...text.matchAll(/\[\[([^|\]]+)/g)].map(([, target = '']) => ({
    target_identifier: target,
    target_type: target.startsWith('-') || target.endsWith('-') ? 'root' : 'word',
    target_id: target,
  }))

function itemsOf(heading: string, texts: readonly string[]): MarkupTextBlock[] {
  // The ids are unique within one root only: the first example is `词汇举例-0` in all three samples.
  return texts.map((raw_markup, order_index) => ({
    id: `${heading}-${order_index}`,
    display_text: null,
    pronunciation: null,
    raw_markup,
    order_index,
    markup_links: linksIn(raw_markup),
  }))
}

export function sampleRoot(
  { spelling, ...fields }: Pick<ExploredRoot, 'spelling' | 'root_type' | 'meaning' | 'memory_method'>,
  sections: Headed,
): SampleRoot {
  // Shared by the root and its outline so that both carry the same identity. The word count is
  // fixed at 12, whatever the sections hold.
  const line = { id: spelling, spelling, vocabulary_id: null, word_count: 12 }
  const pages = Object.entries(sections).map(([heading, texts]): [string, RootFamilySectionPage] => {
    const items = itemsOf(heading, texts)
    // The single page holds the whole section: the total equals its items and there is no cursor.
    return [heading, { content: { items, cursor: null, total: items.length }, quota_deferrals: [] }]
  })
  // A root without a memory text gets no links. The heading also stands in for the normalized
  // heading, so no normalizing takes place here.
  return {
    root: { ...line, ...fields, markup_links: linksIn(fields.memory_method ?? ''), quota_deferrals: [] },
    outline: {
      content: {
        ...line,
        root_type: fields.root_type,
        meaning: fields.meaning,
        sections: pages.map(([heading, { content }]) => ({
          id: heading,
          heading,
          normalized_heading: heading,
          heading_level: 2,
          item_count: content.total,
        })),
      },
    },
    pages: Object.fromEntries(pages),
  }
}

/**
 * The same five examples appear under every sample root, whatever its spelling.
 */
const examples = [
  '[[inspect]] v. 检查\n[[in-]] 里 + [[-spect-]] 看 → 往里看 → 检查',
  '[[respect]] v. 尊敬\n[[re-]] 再 + [[-spect-]] 看 → 一看再看 → 尊敬',
  '[[expect]] v. 期待\n[[ex-]] 外 + [[-spect-]] 看 → 向外看 → 期待',
  '[[prospect]] n. 前景\n[[pro-]] 前 + [[-spect-]] 看 → 向前看 → 前景',
  '[[aspect]] n. 方面\n[[a-]] 向 + [[-spect-]] 看 → 朝一面看 → 方面',
]

const metaWord = (word: string, meaning: string, memory: string) =>
  `[[${word}]]\n释义：${meaning}\n巧记：\n${memory}`

/**
 * Opens the memory text of the root and, repeated 12 times, makes the first meta word long enough
 * to scroll.
 */
const glasses = '眼镜（spectacles）架在鼻梁上，一个镜片一个圈，看书、看报、看风景都靠它。'

/** With more to remember than fits above its meta words. */
export const spectRoot = sampleRoot(
  {
    spelling: '-spect-',
    root_type: 'root',
    meaning: '看；瞧',
    memory_method: `${glasses}\n\n词根 spect 就是“看”：往里看是 [[inspect]]，回头再看是 [[respect]]，向前看是 [[prospect]]。一家人里只有 [[expect]] 丢了 s，因为 ex 的尾音已经替它念过了。\n\n它的兄弟是 [[-spic-]]。`,
  },
  {
    元词汇: [
      metaWord('inspect', 'v. 检查；视察', `${glasses}\n`.repeat(12)),
      metaWord('spectator', 'n. 观众', `${'看台上的人一排又一排。\n'.repeat(24)}`),
      metaWord('spectacle', 'n. 奇观', '值得一看的东西。'),
    ],
    词汇举例: examples,
    来源: ['拉丁语 specere，意思是看。'],
    同近义词根: ['[[-vis-]] 也是看：[[visit]] 去看一看。'],
  },
)

export const coverRoot = sampleRoot(
  { spelling: 'cover', root_type: 'base', meaning: '覆盖；盖子', memory_method: null },
  {
    元词汇: ['cover', 'discover', 'discovery', 'recover', 'recovery', 'protect', 'conceal', 'expose'].map(
      (word) => metaWord(word, 'v. 与盖子有关', `${word}：盖上是 cover，掀开盖子看见里面，就是发现。`),
    ),
    词汇举例: examples,
  },
)

/**
 * Has no 元词汇 section, unlike the other two.
 */
export const rePrefix = sampleRoot(
  { spelling: 're-', root_type: 'prefix', meaning: '再；回', memory_method: '录音机上的 REC：再放一遍。' },
  { 词汇举例: examples, 来源: ['拉丁语 re-。'] },
)
