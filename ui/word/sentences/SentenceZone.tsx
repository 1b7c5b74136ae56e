/*
 * Puts together the sentence area of a word, either as tabs for an exam and a long sentence or as
 * the long sentence alone. It selects the examples, works out which slots have a sentence, lets
 * useSentenceSlot hold the current one, and then builds header and content for it. The return
 * depends on the state: zone unavailable, no sentence, single form or tabs. All hooks run before
 * the first of these returns and must stay there.
 */
import { type ReactNode, useMemo } from 'react'
import { createPortal } from 'react-dom'
import { Empty } from '@/ui/kit/feedback/Empty'
import { OverflowTabs } from '@/ui/kit/tabs/OverflowTabs'
import { OverflowTabsPanel } from '@/ui/kit/tabs/OverflowTabsPanel'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { useAsideStackContentIdentity, useAsideTitleSlot } from '@/ui/word/asides/aside-context'
import { examOriginLabel } from '@/ui/word/detail/exam-labels'
import { isSentenceZoneUnavailable, selectExamplesByBand } from '@/ui/word/detail/select-examples'
import { SentenceSourceProvider } from '@/ui/word/detail/sentence-lookup'
import { analysisDisclaimer } from './analysis-disclaimer'
import { ExamSentenceList } from './ExamSentenceList'
import { LongSentenceItem } from './LongSentenceItem'
import { SentenceZoneTabs } from './SentenceZoneTabs'
import { countSentenceSlotHits, pickInitialSentenceSlot, type SentenceSlot } from './sentence-slots'
import { useSentenceSlot } from './use-sentence-slot'
import { ZoneAudioButton } from './ZoneAudioButton'
import { ZoneDeferralNotice, ZoneUnavailable } from './ZoneNotices'
import { ZoneTitleRow } from './ZoneTitleRow'
import type { SentencePanelProps } from './zone-props'

interface SentenceZoneProps extends SentencePanelProps {
  readonly form?: 'tabs' | 'long-only'
}

const LONG_LABEL = '长难句'

/**
 * Lists the slots that a form may offer, before those without a sentence are filtered out.
 */
const slotsOf = { tabs: ['exam', 'long'], 'long-only': ['long'] } as const

/** The exam sentence and the long sentence of a word, one at a time, or the long one alone. */
export function SentenceZone({ form = 'tabs', ...panel }: SentenceZoneProps) {
  const { word } = panel
  const hasTabs = form === 'tabs'
  const { activeBand, exams, longs } = useMemo(() => selectExamplesByBand(word), [word])
  // The first of each kind stands for its slot; an empty list gives undefined, which makes the
  // slot unavailable.
  const sentences = { exam: exams[0], long: longs[0] }
  const isUnavailable = isSentenceZoneUnavailable(word.sentence_zone_status)
  // With a long sentence but no exam sentence, the tabs form is left with just "long".
  const availableSlots = slotsOf[form].filter((slot) => sentences[slot])
  const hasSentence = availableSlots.length > 0

  // The key joins word and band, so a change of either counts as new content; it is null while the
  // zone is unavailable.
  const [slot, setSlot] = useSentenceSlot({
    contentKey: isUnavailable ? null : `${word.id} ${activeBand}`,
    availableSlots,
    pickInitial: () =>
      pickInitialSentenceSlot({ availableSlots, counts: countSentenceSlotHits({ word, exams, longs }) }),
  })
  const sentence = hasSentence ? sentences[slot] : undefined
  // Without sentences the tabs form has no header, as there is nothing to switch between, while
  // the single form keeps its title. This also keeps the tab list out of the empty return, which
  // has no OverflowTabs around it.
  const hasHeader = !isUnavailable && (hasSentence || !hasTabs)
  const titleHost = useAsideTitleSlot(hasHeader)
  useAsideStackContentIdentity(!isUnavailable && hasSentence ? slot : null)

  const labels: Readonly<Record<SentenceSlot, string>> = { exam: examOriginLabel(exams[0]), long: LONG_LABEL }
  // Only the long sentence stretches to the full height; exam sentences take the height they need.
  const fillsHeight = !isUnavailable && sentences.long !== undefined && slot === 'long'
  // Wraps the result of every return, so the test id is there in each state.
  const frame = (children: ReactNode) => (
    <div
      data-testid="learn-detail-sentence-zone"
      className={mergeClassNames('flex flex-col gap-2', fillsHeight && 'h-full min-h-0')}
    >
      {children}
    </div>
  )
  if (isUnavailable) return frame(<ZoneUnavailable {...panel} zoneLabel={hasTabs ? '句子' : LONG_LABEL} />)

  const audioButton = <ZoneAudioButton word={word} slot={slot} sentence={sentence} label={labels[slot]} />
  const header = hasTabs ? (
    <SentenceZoneTabs
      examLabel={sentences.exam ? labels.exam : null}
      longLabel={sentences.long ? labels.long : null}
      audioButton={audioButton}
    />
  ) : (
    <ZoneTitleRow title={LONG_LABEL} titleHint={analysisDisclaimer} controls={audioButton} />
  )
  // The header moves to the aside's title slot where one is given, and stays above the content
  // otherwise.
  const headerInPlace = hasHeader && (titleHost ? createPortal(header, titleHost) : header)
  // Just an element until a return places it, so the empty state can ignore it. The provider tells
  // the sentences below which content source they come from.
  const content = (
    <SentenceSourceProvider source={word.content_source}>
      {slot === 'long' && sentences.long ? (
        <LongSentenceItem word={word} sentence={sentences.long} />
      ) : (
        <ExamSentenceList word={word} exams={exams} />
      )}
    </SentenceSourceProvider>
  )
  // A flex item doesn't shrink below its content by default; `min-h-0` lifts that, so a long
  // analysis stays within the height of the zone.
  const contentClass = fillsHeight ? 'min-h-0 flex-1' : undefined

  // Comes before the split by form, so the two returns below can rely on a sentence being there.
  if (!hasSentence) {
    return frame(
      <>
        {headerInPlace}
        <ZoneDeferralNotice {...panel} />
        <Empty variant="compact" title={hasTabs ? '这个词还没有句子' : '这个词还没有长难句'} />
      </>,
    )
  }
  if (!hasTabs) {
    return frame(
      <>
        {headerInPlace}
        <ZoneDeferralNotice {...panel} />
        <div className={contentClass}>{content}</div>
      </>,
    )
  }
  return frame(
    <OverflowTabs
      value={slot}
      onValueChange={(value) => {
        // The check narrows the tab value to a slot and ignores anything else.
        if (value === 'exam' || value === 'long') setSlot(value)
      }}
      className={mergeClassNames('flex flex-col gap-2', fillsHeight && 'h-full min-h-0')}
    >
      {headerInPlace}
      <ZoneDeferralNotice {...panel} />
      <OverflowTabsPanel className={contentClass}>{content}</OverflowTabsPanel>
    </OverflowTabs>,
  )
}
