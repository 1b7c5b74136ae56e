/*
 * Shows the picked words before the session starts, with its facts and the start button. Two lists
 * are made from them: useSessionPreviewList gives the words on display, and wordsToPass works out
 * from the record preview which words the session will take. The facts and the count on the button
 * use the second list, so they needn't match the rows. Starting and cancelling are left to the
 * owner.
 */
import { useMemo } from 'react'
import type { RecapWord } from '@/shared/contracts/learning/recap'
import type { SessionRecordStartBody } from '@/shared/contracts/learning/session-records'
import { Button } from '@/ui/kit/buttons/Button'
import { ArrowLeftIcon, CardsIcon } from '@/ui/kit/icons/icons'
import { PreviewWordViewSwitch } from '@/ui/kit/lists/PreviewWordViewSwitch'
import { PageTitle } from '@/ui/kit/page/PageTitle'
import { InfoTip } from '@/ui/kit/tooltips/InfoTip'
import { usePreviewDisplayMode } from '@/ui/session/preview-shell/preview-view-state'
import { SessionPreviewShell } from '@/ui/session/preview-shell/SessionPreviewShell'
import { SessionPreviewToolbar } from '@/ui/session/preview-shell/SessionPreviewToolbar'
import { SessionPreviewWordList } from '@/ui/session/preview-shell/SessionPreviewWordList'
import { useSessionPreviewList } from '@/ui/session/preview-shell/use-session-preview-list'
import type { RecordIntent } from '@/ui/session/records/record-intent'
import { useAlignPlanWithRecord } from '@/ui/session/records/use-record-alignment'
import { useSessionOpening } from '@/ui/session/records/use-session-opening'
import type { FactsOf } from '@/ui/word/columns/list-cells'
import { RecapStartButton } from './RecapStartButton'
import { recapBatchFacts, recapPreviewFacts, recapPreviewWord } from './recap-batch'
import { type RecapEntrySource, recapJudgmentCopy } from './recap-judgment-copy'
import { wordsToPass } from './recap-record'

/**
 * Goes to the list hook, the display mode and the word list alike, so that they all refer to the
 * same preview.
 */
const host = 'recap-judgment'
/**
 * Kept outside the component, so the object is the same at each render. The source Day can be
 * shown but isn't among the defaults.
 */
const columns = {
  available: ['phonetic', 'definition', 'sourceDay', 'status'],
  defaults: ['phonetic', 'definition', 'status'],
} as const
const noWords = { icon: CardsIcon, title: '这一批没有可复盘的词', description: '回到复盘重新勾选。' }

interface RecapJudgmentPreviewProps {
  readonly words: readonly RecapWord[]
  readonly entrySource: RecapEntrySource
  /**
   * RecapJudgmentSession stores the intent it gets here, and that is what ends the preview.
   */
  readonly onStart: (intent: RecordIntent['intent']) => void
  readonly onCancel: () => void
  /** Null for a session without a record. */
  readonly recordRequest: SessionRecordStartBody | null
  readonly recordIntent?: RecordIntent | undefined
}

/** The words that were picked, before they are judged. */
export function RecapJudgmentPreview({
  words,
  entrySource,
  onStart,
  onCancel,
  recordRequest,
  recordIntent,
}: RecapJudgmentPreviewProps) {
  // Facts are worked out once for each words array, and a lookup by id then reads them from the
  // map. An unknown id gives undefined.
  const factsOf = useMemo((): FactsOf => {
    const facts = new Map(words.map((word) => [word.word_id, recapPreviewFacts(word)]))
    return (id) => facts.get(id)
  }, [words])
  const { visibleWords, display, controls } = useSessionPreviewList({
    host,
    words: useMemo(() => words.map(recapPreviewWord), [words]),
    columns,
    factsOf,
  })
  const { view, changeView } = usePreviewDisplayMode(host)
  // Has to come before wordsToPass, which needs the record preview to work out the words.
  const recordPreview = useSessionOpening(recordRequest, recordIntent, useAlignPlanWithRecord('recap'))
  // Worked out again when the record preview changes, so the session facts and the count on the
  // start button move together.
  const toPass = useMemo(() => wordsToPass(words, recordPreview), [words, recordPreview])

  // The session facts are memoized inside the JSX, and that is a hook call too: an early return
  // above this point would change the order of the hooks.
  return (
    <SessionPreviewShell
      width="medium"
      headerWidth="medium"
      footerWidth="medium"
      header={
        <>
          <Button variant="ghost" onClick={onCancel}>
            <ArrowLeftIcon data-icon="inline-start" />
            {recapJudgmentCopy[entrySource].backLabel}
          </Button>
          <PageTitle>判断所选的词</PageTitle>
        </>
      }
      info={
        <InfoTip label="这一批怎么过">
          只过你刚才勾的词，顺序和勾选顺序一致。完成或中途停下，都会回到复盘原来的位置。
        </InfoTip>
      }
      sessionFacts={useMemo(() => recapBatchFacts(toPass), [toPass])}
      tools={
        <>
          <PreviewWordViewSwitch view={view} onViewChange={changeView} />
          <SessionPreviewToolbar controls={controls} />
        </>
      }
      content={
        <SessionPreviewWordList
          host={host}
          words={visibleWords}
          view={view}
          display={display}
          empty={noWords}
        />
      }
      footer={
        <RecapStartButton
          wordCount={toPass.length}
          entrySource={entrySource}
          recordRequest={recordRequest}
          recordPreview={recordPreview}
          recordIntent={recordIntent}
          onStart={onStart}
        />
      }
    />
  )
}
