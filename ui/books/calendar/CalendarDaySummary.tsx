/*
 * Renders the finished view of a day in one of three forms, chosen by its kind. A day without
 * study or plan gets an icon, a reason and perhaps a button to start learning; a studied day and a
 * planned one share a layout with a ring above and lines of text below. The ring is loaded lazily,
 * so the text can appear before it.
 */
import type { ReactNode } from 'react'
import { useStartTodayLearningContext } from '@/ui/books/day-actions/start-today-learning'
import { formatCount } from '@/ui/core/phrases/numbers'
import { LoadingButton } from '@/ui/kit/buttons/LoadingButton'
import { Empty } from '@/ui/kit/feedback/Empty'
import type { EmptyIcon } from '@/ui/kit/feedback/EmptyPanel'
import { AnimatedNumber } from '@/ui/kit/fields/AnimatedNumber'
import { CalendarIcon, CalendarXIcon, CoffeeIcon, FlagIcon } from '@/ui/kit/icons/icons'
import { Lazy } from '@/ui/kit/surfaces/lazy-view'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { EmptyDayReason, ReadyDayView } from './calendar-day-view'
import type { DaySummaryRingProps } from './DaySummaryRing'
import { formatDayAmounts, studiedSegments } from './day-amounts'
import { emptyDayCopy } from './day-copy'
import { daySummaryRingParams } from './day-summary-ring-params'
import { lazyDaySummaryRing } from './lazy-day-summary-ring'

/**
 * Picks the member of the union with the given kind, so that each part below can read that kind's
 * fields without checking again.
 */
type ViewOf<Kind extends ReadyDayView['kind']> = Extract<ReadyDayView, { readonly kind: Kind }>

/** What was studied on a date, what is planned for it, or why there is neither. */
export function CalendarDaySummary({ view }: { readonly view: ReadyDayView }) {
  switch (view.kind) {
    case 'empty':
      return <EmptyDay view={view} />
    case 'amount':
      return <StudiedDay view={view} />
    case 'plan':
      return <PlannedDay view={view} />
  }
}

/**
 * Typed as a full record: a new reason does not compile until it has an icon.
 */
const reasonIcons: Record<EmptyDayReason, EmptyIcon> = {
  not_started: FlagIcon,
  leave: CoffeeIcon,
  no_study: CalendarIcon,
  off_plan: CalendarXIcon,
}

function EmptyDay({ view: { reason, today } }: { readonly view: ViewOf<'empty'> }) {
  // May be missing where no provider stands above; the button then stays away even if the copy
  // asks for it.
  const startToday = useStartTodayLearningContext()
  const { title, startAction } = emptyDayCopy(reason, today)
  return (
    <Empty
      fill
      icon={reasonIcons[reason]}
      title={title}
      action={
        startAction &&
        startToday && (
          <LoadingButton variant="outline" pending={startToday.isPending} onAction={startToday.start}>
            开始学习
          </LoadingButton>
        )
      }
    />
  )
}

function StudiedDay({ view: { amounts, total, minutes } }: { readonly view: ViewOf<'amount'> }) {
  const time = `用时 ${formatCount(minutes)} 分钟`
  // A day can have minutes but no words. With 0 words and 5 minutes the ring is announced as `用时 5
  // 分钟` instead of a count of nothing.
  const label = total > 0 ? `背过 ${formatCount(total)} 个词：${formatDayAmounts(amounts)}` : time
  // The ring derives its parts from the same function, which keeps the dots below in step with its
  // colours.
  const segments = studiedSegments(amounts)
  // `forcedColorAdjust` keeps the dots' colours in high-contrast modes, where they would otherwise
  // be replaced. The time is indented by 4 steps, the dot's 2 and the gap's 2, to line up with the
  // labels; without segments there is nothing to line up with.
  return (
    <RingAndLines ring={{ amounts, center: total, label }}>
      {segments.map((segment) => (
        <p key={segment.key} className="flex items-center gap-2">
          <span
            aria-hidden="true"
            className="size-2 shrink-0 rounded-full"
            style={{ backgroundColor: segment.color, forcedColorAdjust: 'none' }}
          />
          <span>
            {segment.label} <AnimatedNumber className="font-semibold" value={segment.amount} /> 词
          </span>
        </p>
      ))}
      <p className={mergeClassNames('text-muted-foreground', segments.length > 0 && 'ps-4')}>{time}</p>
    </RingAndLines>
  )
}

/**
 * Gives a planned day the bare ring: the words in its middle are still to be learned and must not
 * appear as studied parts.
 */
const nothingStudied = { new: 0, review: 0, practice: 0 }

function PlannedDay({ view: { words, dayNumber, daysAway } }: { readonly view: ViewOf<'plan'> }) {
  return (
    <RingAndLines ring={{ amounts: nothingStudied, center: words, label: `计划学 ${formatCount(words)} 词` }}>
      <p>
        计划学 <span className="font-semibold">Day {dayNumber}</span>
      </p>
      <p className="text-muted-foreground">距今 {formatCount(daysAway)} 天</p>
    </RingAndLines>
  )
}

interface RingAndLinesProps {
  readonly ring: DaySummaryRingProps
  readonly children: ReactNode
}

/**
 * Only the type of the ring's props is imported, which leaves no import at run time; a direct
 * import of the component would bring the chart library in with this text.
 */
function RingAndLines({ ring, children }: RingAndLinesProps) {
  const { diameter } = daySummaryRingParams
  return (
    <div className="flex flex-col items-center gap-4 pt-2">
      {/* Keeps the ring's place while its code is loaded. */}
      <div style={{ width: diameter, height: diameter }}>
        <Lazy view={lazyDaySummaryRing} props={ring} />
      </div>
      <div className="flex flex-col gap-1 text-body">{children}</div>
    </div>
  )
}
