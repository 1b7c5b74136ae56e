/*
 * Draws a recap in the state it is in: skeleton, not found, failed, empty, or the workbench with
 * its word list. RecapView adds the heading and the offline dialog, then shows either the missing
 * block or RecapContent. RecapContent decides by load and words together, so words that were read
 * before stay on screen when a later read fails. The reading object supplies the selected word and
 * the handlers, while the selection mode is reported by the sidebar and passed on to the
 * workbench.
 */
import { type ReactNode, useState } from 'react'
import type { Side } from '@/shared/contracts/learning/enumerations'
import type { RecapWord } from '@/shared/contracts/learning/recap'
import { Button } from '@/ui/kit/buttons/Button'
import { CalendarXIcon, CardsIcon, WarningCircleIcon } from '@/ui/kit/icons/icons'
import { RecapStateBlock } from '@/ui/practice/recap-list/RecapStateBlock'
import { RecapWordListSidebar } from '@/ui/practice/recap-list/RecapWordListSidebar'
import { RecapWorkbench } from '@/ui/practice/recap-list/RecapWorkbench'
import { RecapWorkbenchSkeleton } from '@/ui/practice/recap-list/RecapWorkbenchSkeleton'
import { NetworkLostDialog } from '@/ui/session/canvas/NetworkLostDialog'
import { RETURN_TARGET_LABELS } from '@/ui/session/settlement/return-target'
import type { RecapLoad } from './recap-load'
import { useOutdatedNotice } from './use-outdated-notice'
import type { RecapReading } from './use-recap-reading'

/** How the page and the judging on top of it work together. */
export interface RecapJudging {
  readonly onJudgeSelected: (words: readonly RecapWord[]) => void
  /** Any change of it ends the ticking of words. */
  readonly selectionResetSignal: number
}

interface RecapTexts {
  readonly title: string
  readonly notFound: string
  readonly failed: string
  readonly empty: { readonly title: string; readonly description: string }
}

interface RecapViewProps extends RecapJudging {
  readonly texts: RecapTexts
  readonly load: RecapLoad
  readonly reading: RecapReading
  readonly mode: Side
  readonly words: readonly RecapWord[] | undefined
  readonly listHeading?: string
  /** The Day from which the word in front comes. */
  readonly sourceDayNumber: number | undefined
  /** Stands in place of a recap that can't be asked for. */
  readonly missing?: ReactNode
}

/** A recap as far as it is there: its words beside the one that is read, or why there are none. */
export function RecapView({ texts, reading, missing, ...recap }: RecapViewProps) {
  // The offline dialog stands outside the choice between missing and content, so it can open over
  // either.
  return (
    <>
      <h1 className="sr-only">{texts.title}</h1>
      <NetworkLostDialog
        open={reading.isOffline}
        context="browse"
        pausedLabel="复盘内容"
        onReconnect={reading.handleReconnect}
        onExit={reading.returnToBookPlan}
      />
      {missing ?? <RecapContent texts={texts} reading={reading} {...recap} />}
    </>
  )
}

function RecapContent({
  texts,
  load,
  reading,
  mode,
  words,
  listHeading,
  sourceDayNumber,
  onJudgeSelected,
  selectionResetSignal,
}: Omit<RecapViewProps, 'missing'>) {
  // The sidebar reports when ticking begins or ends and the workbench takes the result as
  // selectionActive, so the state sits in their common parent.
  const [isSelecting, setIsSelecting] = useState(false)
  const { bookId, isOffline, selectedWord, returnToBookPlan } = reading
  // This must stay above the early returns, since hooks need the same order on each render. It is
  // given the failure only when there are words; without them the failed block below shows it
  // instead. An empty list counts as words here, because an empty array is truthy.
  useOutdatedNotice(texts.failed, load.kind === 'failed' && words ? load : null)

  if (load.kind === 'loading') return <RecapWorkbenchSkeleton />
  if (load.kind === 'not-found') {
    return (
      <RecapStateBlock
        icon={CalendarXIcon}
        title={texts.notFound}
        action={<Button onClick={returnToBookPlan}>{RETURN_TARGET_LABELS['book-plan']}</Button>}
      />
    )
  }
  // With words at hand this branch is skipped and they are drawn despite the failure. An empty
  // message becomes undefined, so the block is given no description.
  if (load.kind === 'failed' && !words) {
    return (
      <RecapStateBlock
        icon={WarningCircleIcon}
        title={texts.failed}
        description={load.message || undefined}
        action={<Button onClick={load.retry}>重试</Button>}
        secondaryAction={
          <Button variant="link" onClick={returnToBookPlan}>
            {RETURN_TARGET_LABELS['book-plan']}
          </Button>
        }
      />
    )
  }
  // This also catches a loaded state without words, such as that of a query that never ran, so the
  // workbench below has at least one word to list.
  if (!words || words.length === 0) {
    return (
      <RecapStateBlock
        icon={CardsIcon}
        {...texts.empty}
        action={<BackToBookPlan onClick={returnToBookPlan} />}
      />
    )
  }
  return (
    <RecapWorkbench
      audioControllerRef={reading.audioControllerRef}
      readEnabled={!isOffline}
      wordId={selectedWord?.word_id}
      wordSpelling={selectedWord?.spelling}
      sourceBookId={bookId}
      sourceDayNumber={sourceDayNumber}
      selectionActive={isSelecting}
      sidebar={
        <RecapWordListSidebar
          heading={listHeading}
          words={words}
          mode={mode}
          selectedWordId={selectedWord?.word_id}
          onSelectWord={reading.handleSelectWord}
          fallbackBookId={bookId}
          disabled={isOffline}
          onJudgeSelected={onJudgeSelected}
          selectionResetSignal={selectionResetSignal}
          onSelectionModeChange={setIsSelecting}
          onVisibleWordsChange={reading.handleVisibleWordsChange}
        />
      }
    />
  )
}

export function BackToBookPlan({ onClick }: { readonly onClick: () => void }) {
  return (
    <Button variant="outline" onClick={onClick}>
      {RETURN_TARGET_LABELS['book-plan']}
    </Button>
  )
}
