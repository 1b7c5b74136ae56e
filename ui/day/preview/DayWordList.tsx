/*
 * Draws the words left after filtering and, for a real book, wraps them in the frame that lets
 * rows be judged. From the visible words it derives those that may be judged, and gives the same
 * set to the frame as rows and to the list as its selection test, so the two can't disagree. When
 * the list is empty, the narrowing is offered as the explanation before the Day itself.
 */
import { useMemo } from 'react'
import type { DayPreview } from '@/shared/contracts/learning/days'
import { Button } from '@/ui/kit/buttons/Button'
import { narrowedEmptyState } from '@/ui/kit/feedback/narrowed-empty-state'
import { SlidersIcon } from '@/ui/kit/icons/icons'
import {
  type ListInteraction,
  PreviewListJudgmentFrame,
} from '@/ui/session/list-judging/PreviewListJudgmentFrame'
import { dayAllSkippedTitle, dayNoWordsCopy } from '@/ui/session/plans/scene-copy'
import { usePreviewDisplayMode } from '@/ui/session/preview-shell/preview-view-state'
import { SessionPreviewWordList } from '@/ui/session/preview-shell/SessionPreviewWordList'
import type { LocateRequest } from '@/ui/session/preview-shell/use-located-word'
import type { PreviewedDayKind } from './day-kind'
import { useDayJudgmentNote } from './use-day-judgment-note'
import type { useDayWordList } from './use-day-word-list'

interface DayWordListProps extends Pick<ReturnType<typeof useDayWordList>, 'judgment' | 'list'> {
  /** Empty when the address names no real book: nothing can be judged then. */
  readonly bookId: string
  readonly day: DayPreview
  readonly kind: PreviewedDayKind
  /**
   * Typed by the third parameter of the hook it is passed to, so it follows that signature.
   */
  readonly plan: Parameters<typeof useDayJudgmentNote>[2]
  readonly locateRequest: LocateRequest | null
  readonly onAdjust: () => void
}

/** The words of the Day, to look at and to judge. */
export function DayWordList({
  bookId,
  day,
  judgment,
  list,
  kind,
  plan,
  locateRequest,
  onAdjust,
}: DayWordListProps) {
  const { view } = usePreviewDisplayMode('day-preview')
  const note = useDayJudgmentNote(day, kind, plan)
  const { visibleWords, display } = list
  // A word with an exempt label stays visible but can be neither selected nor judged.
  const judgeable = useMemo(
    () => visibleWords.filter(({ exemptLabel }) => exemptLabel === null),
    [visibleWords],
  )
  // The set spares a search through the rows for each id, and the memo keeps the function the same
  // until the judgeable words change.
  const canSelect = useMemo(() => {
    const ids = new Set(judgeable.map(({ id }) => id))
    return (id: string) => ids.has(id)
  }, [judgeable])
  // The frame calls this with its interaction as a render child; called bare, it draws the same
  // list without judging.
  const draw = (interaction?: ListInteraction) => (
    <SessionPreviewWordList
      host="day-preview"
      words={visibleWords}
      view={view}
      display={display}
      empty={narrowedEmptyState(list) ?? emptyDay(day, onAdjust)}
      locateRequest={locateRequest}
      listInteraction={interaction}
      canSelect={canSelect}
    />
  )
  if (!bookId) return draw()
  return (
    <PreviewListJudgmentFrame bookId={bookId} rows={judgeable} judgment={judgment} note={note}>
      {draw}
    </PreviewListJudgmentFrame>
  )
}

/**
 * With nothing skipped the Day holds no words, and the text depends on the side. With 3 skipped,
 * the title names the 3 and the button calls `onAdjust`, since a change of settings can bring them
 * back.
 */
function emptyDay({ skipped_total, mode }: DayPreview, onAdjust: () => void) {
  if (skipped_total === 0) return dayNoWordsCopy(mode)
  return {
    icon: SlidersIcon,
    title: dayAllSkippedTitle(skipped_total),
    action: (
      <Button variant="outline" onClick={onAdjust}>
        调整本次设置
      </Button>
    ),
  }
}
