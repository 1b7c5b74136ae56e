/*
 * Shows a planned Day before it begins: its title, its standing and facts, its list of words and
 * the button that starts it. The preview data and the book's plan are loaded here, and the kind of
 * Day derived from them goes to the list and the start button. The page owns what its parts share:
 * the list's filters, whether the settings are open, and the request to locate a word. One common
 * frame carries three states: the loaded Day, a failure, and a skeleton.
 */
import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { isUuid } from '@/shared/contracts/ids/uuid'
import { bookPlanQueryOptions } from '@/ui/core/books/book-plan'
import { contentQueryMeta } from '@/ui/core/cache/failure-dispatch'
import { dayLabel } from '@/ui/core/phrases/progress'
import { Button } from '@/ui/kit/buttons/Button'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { PlayIcon } from '@/ui/kit/icons/icons'
import { PreviewWordViewSwitch } from '@/ui/kit/lists/PreviewWordViewSwitch'
import { PageTitle } from '@/ui/kit/page/PageTitle'
import { SkeletonCover } from '@/ui/kit/surfaces/SkeletonCover'
import { SkeletonInline } from '@/ui/kit/surfaces/SkeletonInline'
import type { PlannedDay } from '@/ui/session/endpoints/days'
import { SKIPPED_STATUS, STATUS_DIMENSION_KEY } from '@/ui/session/facts/word-status-filter'
import { unconfirmedJudgmentsFact } from '@/ui/session/list-judging/unconfirmed-fact'
import { usePreviewDisplayMode } from '@/ui/session/preview-shell/preview-view-state'
import { SessionPreviewShell } from '@/ui/session/preview-shell/SessionPreviewShell'
import { SessionPreviewToolbar } from '@/ui/session/preview-shell/SessionPreviewToolbar'
import { SessionPreviewWordList } from '@/ui/session/preview-shell/SessionPreviewWordList'
import type { LocateRequest } from '@/ui/session/preview-shell/use-located-word'
import { useOncePerKey } from '@/ui/session/preview-shell/use-once-per-key'
import type { RecordIntent } from '@/ui/session/records/record-intent'
import { DayStanding } from './DayStanding'
import { DayStartButton } from './DayStartButton'
import { DayWordList } from './DayWordList'
import { daySessionFacts } from './day-facts'
import { LEARNED_DIMENSION_KEY } from './day-filters'
import { previewedDayKind } from './day-kind'
import { useDayPreviewData } from './use-day-preview-data'
import { useDayWordList } from './use-day-word-list'

const testIds = {
  layout: 'day-preview-layout',
  summary: 'day-preview-summary',
  content: 'day-preview-collection-region',
  cta: 'day-preview-cta',
}

interface DayPreviewPageProps {
  readonly planned: PlannedDay
  readonly unlearnedOnly: boolean
  readonly recordIntent: RecordIntent | undefined
}

/** What a Day will be, before it begins. */
export function DayPreviewPage({ planned, unlearnedOnly, recordIntent }: DayPreviewPageProps) {
  const { mode, dayNumber } = planned
  // Only a well-formed UUID from the address is passed on as the book's id. The preview data still
  // receives the planned Day as it came.
  const bookId = isUuid(planned.bookId) ? planned.bookId : ''
  const data = useDayPreviewData(planned, recordIntent)
  const { day, error, isFetching, refetch } = data
  // The plan is asked for in study mode only; a review passes null in place of the book. The hook
  // itself has to run either way, since hooks can't be called conditionally.
  const plan = useQuery({
    ...bookPlanQueryOptions(mode === 'study' ? bookId : null, 'study'),
    meta: contentQueryMeta,
  })
  // Worked out anew with each drawing, because the plan may arrive after the Day does; until then
  // its data is undefined.
  const kind = previewedDayKind(mode, dayNumber, plan.data)
  const { words, judgment, list } = useDayWordList(bookId, day, kind)
  const { view, changeView } = usePreviewDisplayMode('day-preview')
  const [settingsOpen, setSettingsOpen] = useState(false)
  const [locateRequest, setLocateRequest] = useState<LocateRequest | null>(null)
  // Applies the filter that the address asks for, under a key of its own, so that the learner can
  // change the filter afterwards without having it forced back. Without that wish the key is null.
  useOncePerKey(unlearnedOnly ? 'unlearned' : null, true, () =>
    list.overrideFilter(LEARNED_DIMENSION_KEY, ['unlearned']),
  )

  // Sets the status filter and closes the settings, as the list it changes lies behind them. The
  // facts in the header and the start button's link to skipped words both come through here.
  function showInList(status: string): void {
    list.overrideFilter(STATUS_DIMENSION_KEY, [status])
    setSettingsOpen(false)
  }
  // The nonce makes every request a new one. Locating the same word twice gives nonce 1 and then
  // 2, so the second press can be told from the first even though the word is the same.
  const locate = (wordId: string) => setLocateRequest((last) => ({ wordId, nonce: (last?.nonce ?? 0) + 1 }))

  // The loaded, failed and loading pages all spread this frame, so widths and labels stay put when
  // one gives way to another. The const assertion keeps values such as 'medium' as literal types.
  const frame = {
    testIds,
    width: 'medium',
    headerWidth: 'medium',
    footerWidth: 'medium',
    headerLabel: 'Day 摘要',
    contentLabel: 'Day 单词预览',
    contentBusyLabel: '正在加载 Day 单词列表',
    footerLabel: mode === 'review' ? '复习操作' : '学习操作',
  } as const
  const heading = <PageTitle>{dayLabel({ kind: mode, dayNumber })}</PageTitle>
  // Shared by the loaded page and the skeleton, so the view can already be switched while the
  // words are on their way.
  const tools = (
    <>
      <PreviewWordViewSwitch view={view} onViewChange={changeView} />
      <SessionPreviewToolbar controls={list.controls} />
    </>
  )

  // The Day is checked before the error, so a Day that is already there stays on screen when a
  // later fetch fails.
  if (day) {
    return (
      <SessionPreviewShell
        {...frame}
        header={heading}
        persistentFacts={<DayStanding day={day} onLocate={locate} />}
        sessionFacts={daySessionFacts({
          day,
          words,
          pending: unconfirmedJudgmentsFact(
            judgment,
            (id) => words.find((word) => word.id === id)?.definition_cn ?? null,
          ),
          showInList,
        })}
        tools={tools}
        content={
          <DayWordList
            bookId={bookId}
            day={day}
            kind={kind}
            plan={plan}
            judgment={judgment}
            list={list}
            locateRequest={locateRequest}
            onAdjust={() => setSettingsOpen(true)}
          />
        }
        footer={
          <DayStartButton
            planned={planned}
            bookId={bookId}
            day={day}
            kind={kind}
            data={data}
            recordIntent={recordIntent}
            settingsOpen={settingsOpen}
            onSettingsOpenChange={setSettingsOpen}
            onShowSkipped={() => showInList(SKIPPED_STATUS)}
          />
        }
      />
    )
  }
  // Reached only with no Day to show. The title is a general one, and the empty footer holds the
  // height of a large control, so the page keeps its shape without offering a start.
  if (error) {
    return (
      <SessionPreviewShell
        {...frame}
        header={<PageTitle>Day 预览</PageTitle>}
        content={<InlineFeedback message="单词列表加载失败" onAction={refetch} actionPending={isFetching} />}
        footer={<div className="h-control-lg" />}
      />
    )
  }
  // Neither a Day nor an error means it is still loading. The sample texts and the covered button
  // only lend their size to the placeholders. The list gets no words, and its pending selection
  // leaves room for checkboxes only where there is a usable book id.
  return (
    <SessionPreviewShell
      {...frame}
      contentBusy
      header={heading}
      persistentFacts={<SkeletonInline sample="已完成 0 / 000 · 从下一词继续" />}
      sessionFactsPending={[{ label: '这次会过 000 个词', expandable: true }]}
      tools={tools}
      content={
        <SessionPreviewWordList
          host="day-preview"
          words={[]}
          view={view}
          display={list.display}
          pending={{ selection: bookId !== '' }}
        />
      }
      footer={
        <SkeletonCover className="rounded-2xl">
          <Button size="lg" className="min-w-44">
            <PlayIcon />
            开始学习
          </Button>
        </SkeletonCover>
      }
    />
  )
}
