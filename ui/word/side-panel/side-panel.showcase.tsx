/*
 * Draws two side panels next to each other, one for a word and one for a root with many sections,
 * to be looked at and tried out. Both are the same WordSidePanel with fixed sample content; what
 * can be switched is kept in React state inside each example, and the panels only call back.
 */
import { useState } from 'react'
import { SubsectionTitle } from '@/ui/kit/surfaces/SubsectionTitle'
import { WordCard } from '@/ui/word/card/WordCard'
import { WordCardBody } from '@/ui/word/card/WordCardBody'
import { WordCardHeader } from '@/ui/word/card/WordCardHeader'
import type { WordCardContext } from '@/ui/word/card/word-card-context'
import { decideWord, sampleWord } from '@/ui/word/detail/word-details.fixture'
import { ScrollSpyToc } from './ScrollSpyToc'
import { WordSectionsToc } from './WordSectionsToc'
import { WordSidePanel } from './WordSidePanel'

export const title = '阅读侧栏'

const words = [
  decideWord,
  sampleWord('counterrevolutionary', {
    pronunciation: '/ˌkaʊntəˌrevəˈluːʃəneri/',
    definition_cn: 'adj. 反革命的\nn. 反革命分子',
  }),
] as const

function WordPanel() {
  // As words is a tuple of two, an index of 0 | 1 never yields undefined.
  const [index, setIndex] = useState<0 | 1>(0)
  const [isFavorite, setFavorite] = useState(false)
  const word = words[index]
  // The header in leading and the body share this one value, so both cards show the same word.
  const card: WordCardContext = { word, hasJudged: true, mode: 'study', density: 'compact' }
  return (
    <WordSidePanel
      entityId={word.id}
      title={word.spelling}
      insetRole="panel"
      close={{ label: '换一个词', onClose: () => setIndex(index === 0 ? 1 : 0) }}
      leading={
        <WordCard value={card}>
          <WordCardHeader showTopic={false} />
        </WordCard>
      }
      scrollOverlay={<WordSectionsToc word={word} />}
      bookmark={{ isFavorite, isPending: false, onToggle: () => setFavorite(!isFavorite) }}
      note={{ kind: 'word', entityId: word.id, entityLabel: word.spelling }}
    >
      <WordCard value={card}>
        <WordCardBody showEtymology />
      </WordCard>
    </WordSidePanel>
  )
}

/**
 * Five named and 16 numbered headings make 21 sections with the ids 0 to 20, which serve the
 * contents and the anchors alike.
 */
const sections = [
  '巧记',
  '来源',
  '元词汇',
  '词汇举例',
  '同近义词根辨析',
  ...Array.from({ length: 16 }, (_, index) => `延伸 ${index + 1}`),
].map((heading, index) => ({ id: `${index}`, title: heading }))

function RootPanel() {
  const [isAsideVisible, setAsideVisible] = useState(true)
  return (
    <WordSidePanel
      entityId="spect"
      title="-spect-, -spec-, -spic-"
      bodyLayout="grid"
      aside={{
        visible: isAsideVisible,
        onToggle: () => setAsideVisible(!isAsideVisible),
        contentHint: '词根词缀与句子',
      }}
      close={{ label: '关闭', onClose() {} }}
      leading={<p className="text-lead">看，观察</p>}
      scrollOverlay={<ScrollSpyToc items={sections} anchorIdPrefix="sample-" />}
      bookmark={{ isFavorite: true, isPending: false, onToggle() {} }}
      note={{ kind: 'root', entityId: 'spect', entityLabel: '-spect-' }}
    >
      {sections.map((section, index) => (
        <section key={section.id} id={`sample-${section.id}`} className="flex flex-col gap-2">
          <SubsectionTitle as="h2" variant="reading">
            {section.title}
          </SubsectionTitle>
          <p className="text-reading">{'向前看，就有了盼头；往回看，就懂得尊重。'.repeat((index % 4) + 1)}</p>
        </section>
      ))}
    </WordSidePanel>
  )
}

/**
 * The panels scroll inside a given height, which is 32rem unless --showcase-height says otherwise.
 */
const frameClass = 'workspace-panel h-(--showcase-height,32rem)'

/**
 * The word panel carries resize-x to be tried at other widths; the root panel takes the rest of
 * the row and wraps below it when less than its minimum width is left.
 */
export default function SidePanelShowcase() {
  return (
    <div className="flex flex-wrap gap-4">
      <div className={`${frameClass} w-72 resize-x`}>
        <WordPanel />
      </div>
      <div className={`${frameClass} min-w-48 flex-1`}>
        <RootPanel />
      </div>
    </div>
  )
}
