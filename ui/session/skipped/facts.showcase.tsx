import { SampleWordPage } from '@/ui/session/facts/SampleWordPage.fixture'
import { SessionFactRow } from '@/ui/session/facts/SessionFactRow'
import type { SessionFact } from '@/ui/session/facts/session-fact'
import { skippedWordsFact, unjudgedWordsFact } from '@/ui/session/facts/shared-facts'
import { SkippedWordsList } from './SkippedWordsList'
import { skippedListFromWords } from './skipped-words'

export const title = '这一次的情况与词表'

const lines = [
  ['abandon', 'v. 放弃；抛弃；遗弃\nn. 放任，纵情'],
  ['ability', 'n. 能力；才能'],
  ['accommodate', 'v. 容纳；为……提供住宿；使适应'],
  ['internationalization', 'n. 国际化'],
  ['abundant', null],
] as const

const words = lines.map(([spelling, meaning], index) => ({
  id: spelling,
  spelling,
  meaning,
  group: index < 3 ? '判过「认识」' : '打过分析标记',
  analysisMarked: index === 1,
  browsed: index % 2 === 1,
}))

const facts: readonly (SessionFact | null)[] = [
  {
    key: 'scale',
    icon: 'scale',
    label: '这次会过 18 个词',
    emphasis: true,
    detail: {
      kind: 'breakdown',
      title: '这次会过多少',
      rows: [
        { label: '这一份共有', value: '30 个' },
        { label: '按「跳过这些词」的勾选', value: '12 个', subtract: true },
        { label: '这次会过', value: '18 个', total: true },
      ],
      note: '跳过的词不会删掉，取消勾选就会重新出现。',
    },
  },
  skippedWordsFact({ total: 12, words, onShowInList: () => {} }),
  unjudgedWordsFact({ words }),
  { key: 'locked', icon: 'locked', tone: 'warning', label: '2 个复习 DAY 还没开放' },
  { key: 'done', icon: 'done', tone: 'success', label: '今天的都学完了' },
]

const skipped = skippedListFromWords(
  Array.from({ length: 25 }, (_, index) => {
    const [spelling, meaning] = lines[index % lines.length] ?? lines[0]
    const reason = index < 20 ? ('known' as const) : ('seen' as const)
    return { word_id: `${spelling}-${index}`, spelling, definition_cn: meaning, reason }
  }),
)

const pending = [
  { label: '这次会过 18 个词', expandable: true },
  { label: '跳过 12 个', expandable: true },
]

export default function FactsShowcase() {
  return (
    <SampleWordPage>
      <div className="flex flex-col gap-6">
        <SessionFactRow facts={facts.filter((fact) => fact !== null)} />
        <SessionFactRow facts={[]} pendingSamples={pending} />
        <div className="flex flex-wrap items-start gap-10">
          <SkippedWordsList list={skipped} defaultOpen />
          <SkippedWordsList list={skipped} layout="tabs" />
        </div>
      </div>
    </SampleWordPage>
  )
}
