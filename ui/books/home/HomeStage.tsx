/*
 * Draws the home page's view of today by its phase: a task, smart review, a finished day, a book
 * without a plan or a day with nothing due. HomeStage sets the frame and, for a numbered Day, the
 * monument, while PhaseContent picks what stands below it. Both draw from the same today and data,
 * and the phase with the kinds of secondary actions is also stored as the shape for the next
 * start's placeholders.
 */
import { type ReactNode, useEffect } from 'react'
import { StreakExplainer } from '@/ui/books/data-center/StreakExplainer'
import { formatCount, formatRatio } from '@/ui/core/phrases/numbers'
import { useLocalPreferencesStore } from '@/ui/core/preferences/preferences-store'
import { Button } from '@/ui/kit/buttons/Button'
import { Empty } from '@/ui/kit/feedback/Empty'
import { AnimatedNumber } from '@/ui/kit/fields/AnimatedNumber'
import { CalendarCheckIcon, CalendarIcon } from '@/ui/kit/icons/icons'
import { Reveal } from '@/ui/kit/surfaces/Reveal'
import { BigFigure } from './BigFigure'
import { CountedWords } from './CountedWords'
import { DayMonument } from './DayMonument'
import { HomeCompletedSummary } from './HomeCompletedSummary'
import { HomeStageLayout } from './HomeStageLayout'
import { SecondaryActions } from './SecondaryActions'
import { StartButton } from './StartButton'
import { type HomeToday, startLabel } from './today'
import type { HomeData } from './use-home-data'

interface HomeStageProps {
  readonly today: HomeToday
  readonly data: HomeData
}

/** Today, in its phase. */
export function HomeStage({ today, data }: HomeStageProps) {
  useRememberedShape(today, data)
  const { phase, periodWord, dayNumber } = today
  // One condition rules three things: the picture, the sentence for screen readers, from which the
  // picture is hidden, and the delay that lets the content follow the picture. With 5 of 20 words
  // done the picture gets 25.
  const hasMonument = phase === 'task' && dayNumber !== null
  return (
    <HomeStageLayout
      role="region"
      aria-label={`今日${periodWord}${phase === 'completed' ? '成绩' : ''}`}
      monument={
        hasMonument && (
          <DayMonument label={`Day ${dayNumber}`} progress={(today.completed / today.total) * 100} />
        )
      }
      onPointerEnter={data.prefetchReviewAccess}
      onFocus={data.prefetchReviewAccess}
    >
      {hasMonument && (
        <p className="sr-only">
          {`当前 ${today.dayLabel}，已完成 ${formatRatio(today.completed, today.total)} ${today.noun}`}
        </p>
      )}
      <Reveal delayStep={hasMonument ? 1 : 0} className="flex w-full flex-col items-center gap-4">
        <PhaseContent today={today} data={data} />
      </Reveal>
    </HomeStageLayout>
  )
}

/** The next start draws its placeholders in the shape that the learner last saw. */
function useRememberedShape({ phase }: HomeToday, { secondaryActions }: HomeData): void {
  const setHomeStageShape = useLocalPreferencesStore((state) => state.setHomeStageShape)
  // Runs after rendering, and again for a new secondaryActions array even if its kinds are the
  // same, so an array built anew on each render would store the shape each time.
  useEffect(() => {
    setHomeStageShape({ phase, secondaryActions: secondaryActions.map(({ kind }) => kind) })
  }, [phase, secondaryActions, setHomeStageShape])
}

function PhaseContent({ today, data }: HomeStageProps): ReactNode {
  const { progress, openBookPlan } = data
  const secondary = <SecondaryActions actions={data.secondaryActions} onOpen={data.openSecondaryAction} />
  // Built for every phase but placed just in the task and maintenance ones; the secondary actions
  // appear in all five.
  const start = (
    <StartButton
      label={startLabel(today, progress?.fsrs_reviewed_today ?? 0)}
      isStarting={data.isStarting}
      onStart={data.start}
    />
  )
  // There is no default, so a new phase needs its own case here, or nothing would be drawn for it.
  switch (today.phase) {
    case 'task':
      return (
        <>
          {start}
          <TaskLine today={today} streak={progress?.consecutive_days_all_books ?? 0} />
          {secondary}
        </>
      )
    case 'maintenance':
      return (
        <>
          <CountedWords figure={<BigFigure value={progress?.fsrs_due_today ?? 0} />} label="今天到期" />
          {start}
          {secondary}
        </>
      )
    case 'completed':
      return (
        <>
          <HomeCompletedSummary today={today} progress={progress} />
          {secondary}
        </>
      )
    // No start button here, as there is no plan to begin; the way on is to open the book's plan.
    case 'noPlan':
      return (
        <Empty
          icon={CalendarIcon}
          title="这本词书还没有学习计划"
          action={
            <>
              <Button variant="outline" onClick={openBookPlan}>
                查看词书计划
              </Button>
              {secondary}
            </>
          }
        />
      )
    case 'calm':
      return (
        <Empty
          icon={CalendarCheckIcon}
          title="今天没有到期的词"
          description="规划的学习和复习都已走完，之后由智能复习安排。"
          action={secondary}
        />
      )
  }
}

function TaskLine({ today, streak }: { readonly today: HomeToday; readonly streak: number }) {
  // An untouched Day shows its total, a started one what remains: with 20 words, "Day 3 · 20"
  // becomes "Day 3 还剩 8" once 12 are done. A null dayLabel drops the prefix, and a streak of 0
  // drops the last part.
  const { dayLabel, isStarted, remaining, total, noun } = today
  return (
    <p className="text-center text-muted-foreground">
      {dayLabel !== null && `${dayLabel}${isStarted ? ' ' : ' · '}`}
      {isStarted && '还剩 '}
      <AnimatedNumber value={isStarted ? remaining : total} />
      {` ${noun}`}
      {streak > 0 && (
        <>
          {' · '}
          <StreakExplainer render={<span>{`连续学习 ${formatCount(streak)} 天`}</span>} />
        </>
      )}
    </p>
  )
}
