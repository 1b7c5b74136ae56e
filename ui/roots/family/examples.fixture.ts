/*
 * Gives twelve examples of one root as two pages, ten and two, so that more than one page can be
 * shown. Among them are words without an analysis, one without a link, a long meaning, and an
 * analysis that begins with the label which WordExampleAnalysis cuts off.
 */
import { sampleItem } from './family.fixture'
import type { RootSectionPage } from './root-family'

/** The examples of a root, for showcases and tests. */

const examples: readonly (readonly [word: string, phonetic: string, meaning: string, analysis: string])[] = [
  [
    '[[respect]]',
    '/rɪˈspekt/',
    'v. 尊敬；尊重 n. 尊敬；（某个）方面',
    '[[re-]] 一再、回 + [[-spect-]] 看 → 一再回头看 → 看重 → 尊敬\n名词的“方面”来自“看的角度”：[[prospect]] 也是这样来的。',
  ],
  [
    '[[inspect]]',
    '/ɪnˈspekt/',
    'v. 检查；视察',
    '词根词缀分析：[[in-]] 进去 + [[-spect-]] 看 → 走进去看 → 检查',
  ],
  ['[[expect]]', '/ɪkˈspekt/', 'v. 期待；预计', '[[ex-]] 往外 + [[-spect-]] 看 → 伸长脖子往外看 → 期待'],
  ['[[suspect]]', '/səˈspekt/', 'v. 怀疑 n. 嫌疑人', '[[sub-]] 从下面 + [[-spect-]] 看 → 偷偷往上看 → 怀疑'],
  ['[[perspective]]', '/pərˈspektɪv/', 'n. 视角；观点；透视法', ''],
  [
    '[[prospect]]',
    '/ˈprɑːspekt/',
    'n. 前景；可能性；眺望的景色；（尤指获得成功的）机会 v. 勘探，勘察（矿藏等）',
    '[[pro-]] 往前 + [[-spect-]] 看 → 往前看见的',
  ],
  ['spectrometer', '/spekˈtrɑːmɪtər/', 'n. 分光仪', 'spectr(o) 光谱 + meter 测量的仪器'],
  ['[[spectacle]]', '/ˈspektəkl/', 'n. 壮观的场面；奇观', '[[-spect-]] 看 + -acle 名词 → 值得一看的东西'],
  ['[[retrospect]]', '/ˈretrəspekt/', 'n. 回顾', 'retro- 向后 + [[-spect-]] 看 → 往回看'],
  [
    '[[introspection|introspection]]',
    '/ˌɪntrəˈspekʃn/',
    'n. 内省；反省',
    'intro- 向内 + [[-spect-]] 看 → 往心里看',
  ],
  ['[[speculate]]', '/ˈspekjuleɪt/', 'v. 推测；投机', '-spec- 看 + -ulate 动词 → 看来看去，猜个大概'],
  ['[[conspicuous]]', '/kənˈspɪkjuəs/', 'adj. 显眼的；引人注目的', ''],
]

/**
 * Word and meaning share the first line and the analysis follows the line break, which is where
 * `parseExampleItem` splits. An empty analysis leaves nothing after the break, so no explanation
 * is drawn. `order_index` is the position in the full list and runs on from 9 to 10 across the
 * pages.
 */
const items = examples.map(([word, pronunciation, meaning, analysis], order_index) =>
  sampleItem(`${word} ${meaning}\n${analysis}`, { pronunciation, order_index }),
)

export const examplePages: readonly RootSectionPage[] = [
  { items: items.slice(0, 10) },
  { items: items.slice(10) },
]
