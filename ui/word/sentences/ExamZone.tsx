/*
 * Picks the exam sentences of a word and shows the first under a title row with its audio button.
 * The title goes through a portal into the title slot of the surrounding aside when there is one,
 * and otherwise stands in the zone itself. If the status says that the zone is unavailable, a
 * single notice takes the place of title and sentence alike.
 */
import { useMemo } from 'react'
import { createPortal } from 'react-dom'
import { useAsideTitleSlot } from '@/ui/word/asides/aside-context'
import { examOriginLabel } from '@/ui/word/detail/exam-labels'
import { isSentenceZoneUnavailable, selectExamplesByBand } from '@/ui/word/detail/select-examples'
import { SentenceSourceProvider } from '@/ui/word/detail/sentence-lookup'
import { ExamSentenceList } from './ExamSentenceList'
import { ZoneAudioButton } from './ZoneAudioButton'
import { ZoneDeferralNotice, ZoneUnavailable } from './ZoneNotices'
import { ZoneTitleRow } from './ZoneTitleRow'
import type { SentencePanelProps } from './zone-props'

/** The exam sentence of a word, in a panel of its own. */
export function ExamZone(props: SentencePanelProps) {
  const { word } = props
  const { exams } = useMemo(() => selectExamplesByBand(word), [word])
  // With no exam sentence `exams[0]` is `undefined`, so the label and the audio button must both
  // accept that.
  const label = examOriginLabel(exams[0])
  const isUnavailable = isSentenceZoneUnavailable(word.sentence_zone_status)
  // The title slot is claimed unless the zone is unavailable, since no title row is drawn then.
  const titleHost = useAsideTitleSlot(!isUnavailable)

  const titleRow = (
    <ZoneTitleRow
      title={label}
      controls={<ZoneAudioButton word={word} slot="exam" sentence={exams[0]} label={label} />}
    />
  )
  return (
    <div data-testid="learn-detail-exam-zone" data-reading-focus="" className="flex flex-col gap-2">
      {isUnavailable ? (
        <ZoneUnavailable {...props} zoneLabel={label} />
      ) : (
        <SentenceSourceProvider source={word.content_source}>
          {titleHost ? createPortal(titleRow, titleHost) : titleRow}
          <ZoneDeferralNotice {...props} />
          <ExamSentenceList word={word} exams={exams} />
        </SentenceSourceProvider>
      )}
    </div>
  )
}
