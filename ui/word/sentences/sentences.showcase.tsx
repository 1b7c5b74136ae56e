/*
 * Lays out the root, exam and long sentence panels for viewing, all drawn from one sample word.
 * Panels that look the same wherever they stand are plain elements, the long sentence is a
 * function because its word varies, and the stack that folds is a component because it holds
 * state. The page shows two stacks, then the long sentence at three widths, then its missing and
 * failed states, and last the title rows of panels still loading.
 */
import { useState } from 'react'
import { Button } from '@/ui/kit/buttons/Button'
import { CloseIcon } from '@/ui/kit/icons/icons'
import { LoadingAside } from '@/ui/word/asides/aside-states'
import { ContentAside } from '@/ui/word/asides/ContentAside'
import { ContentAsideStack } from '@/ui/word/asides/ContentAsideStack'
import { ExamZone } from './ExamZone'
import { RootAnalysisPanel } from './RootAnalysisPanel'
import { SentenceZone } from './SentenceZone'
import { respectWord } from './sentences.fixture'
import { RootCandidateTabsSkeleton, SentenceZoneTabsSkeleton } from './title-skeletons'

export const title = '词根与例句栏'

/**
 * Without as const, kind would widen to string and no longer fit a prop that asks for the literal.
 */
const workspace = { kind: 'workspace', contentKey: respectWord.id } as const
/**
 * Leaves the key out altogether, which is not the same as an empty list. The underscore only takes
 * up the value that isn't wanted.
 */
const { long_sentences: _, ...withoutLong } = respectWord

const hideButton = (
  <Button variant="quiet" size="icon-sm" aria-label="隐藏这一栏">
    <CloseIcon />
  </Button>
)

const roots = (
  <ContentAside title="词根词缀分析" density="compact" surface={workspace} titleHoverAction={hideButton}>
    <RootAnalysisPanel word={respectWord} />
  </ContentAside>
)
const exam = (
  <ContentAside title="真题" density="compact" surface={workspace}>
    <ExamZone word={respectWord} />
  </ContentAside>
)

/**
 * One state feeds two props in opposite senses: the aside gets open as it is, the stack gets its
 * negation as topCollapsed. Both have to come from the same value, or the stack would give room to
 * a folded panel.
 */
function CollapsibleStack() {
  const [open, onOpenChange] = useState(true)
  return (
    <ContentAsideStack
      contentKey="respect"
      topCollapsed={!open}
      handleLabel="调整词根词缀分析与句子区高度"
      top={
        <ContentAside
          title="词根词缀分析"
          density="compact"
          surface={workspace}
          collapse={{ open, onOpenChange }}
        >
          <RootAnalysisPanel word={respectWord} />
        </ContentAside>
      }
      bottom={
        <ContentAside title="句子区" density="compact" surface={workspace}>
          <SentenceZone word={respectWord} />
        </ContentAside>
      }
    />
  )
}

/**
 * Called without a word it shows respectWord; the states further down pass a changed copy. The
 * retry handler does nothing, as there is nothing here to load again.
 */
const longSentence = (word = respectWord) => (
  <ContentAside title="长难句" density="compact" surface={workspace} titleHoverAction={hideButton}>
    <SentenceZone word={word} form="long-only" onRetrySentenceZone={() => {}} />
  </ContentAside>
)

export default function SentencesShowcase() {
  return (
    <div className="flex flex-col gap-section">
      <div className="flex h-140 gap-3">
        <div className="w-70">
          <ContentAsideStack
            contentKey="respect"
            handleLabel="调整词根词缀分析与真题高度"
            top={roots}
            bottom={exam}
          />
        </div>
        <div className="w-70">
          <CollapsibleStack />
        </div>
      </div>
      {[200, 300, 440].map((width) => (
        <div key={width} className="h-140" style={{ width }}>
          {longSentence()}
        </div>
      ))}
      <div className="flex h-60 gap-3">
        {longSentence(withoutLong)}
        {longSentence({ ...respectWord, sentence_zone_status: 'error' })}
      </div>
      <div className="flex h-40 gap-3">
        <LoadingAside title="词根词缀分析" surface={workspace} titleContent={<RootCandidateTabsSkeleton />} />
        <LoadingAside title="句子区" surface={workspace} titleContent={<SentenceZoneTabsSkeleton />} />
      </div>
    </div>
  )
}
