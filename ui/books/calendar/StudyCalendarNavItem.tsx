import { type ReactNode, useRef, useState } from 'react'
import {
  StartTodayLearningProvider,
  useStartTodayLearningContext,
} from '@/ui/books/day-actions/start-today-learning'
import { Button } from '@/ui/kit/buttons/Button'
import { CalendarIcon } from '@/ui/kit/icons/icons'
import { Popover, PopoverClose, PopoverContent, PopoverTrigger } from '@/ui/kit/popups/popover'
import { SidebarMenuButton, sidebarLabelClass } from '@/ui/kit/sidebar/SidebarMenuButton'
import { useClosingWithSidebar } from '@/ui/kit/sidebar/use-closing-with-sidebar'
import { Lazy } from '@/ui/kit/surfaces/lazy-view'
import { lazyStudyCalendarPanel } from './lazy-study-calendar-panel'
import { usePrefetchStudyCalendar } from './prefetch-study-calendar'

interface StudyCalendarNavItemProps {
  readonly onOpenChange: (open: boolean) => void
}

const name = '学习日历'

/** The sidebar's entry that opens the study calendar beside it. */
export function StudyCalendarNavItem({ onOpenChange }: StudyCalendarNavItemProps) {
  const [isOpen, setIsOpen] = useState(false)
  const popupRef = useRef<HTMLDivElement>(null)
  const prefetch = usePrefetchStudyCalendar()
  function changeOpen(open: boolean): void {
    setIsOpen(open)
    onOpenChange(open)
  }
  useClosingWithSidebar(isOpen, changeOpen)

  /** The keyboard begins on the selected date. Until that is there, the popover itself waits with the focus. */
  const placeForFocus = () =>
    popupRef.current?.querySelector<HTMLElement>('[aria-selected="true"] button') ?? popupRef.current
  function takeFocus(): void {
    // What had the focus in the open calendar has gone, and it fell back to here.
    if (isOpen) placeForFocus()?.focus()
    else prefetch()
  }

  return (
    <Popover
      modal="trap-focus"
      open={isOpen}
      onOpenChange={(open, { reason, event }) => {
        if (reason !== 'outside-press' || !isAboveCalendar(event.target)) changeOpen(open)
      }}
    >
      <SidebarMenuButton
        tooltip={name}
        isActive={isOpen}
        render={<PopoverTrigger />}
        onPointerEnter={prefetch}
        onFocus={takeFocus}
      >
        <CalendarIcon filled={isOpen} />
        <span className={sidebarLabelClass}>{name}</span>
      </SidebarMenuButton>
      <PopoverContent
        ref={popupRef}
        side="right"
        align="start"
        aria-label={name}
        className="relative w-auto gap-0 p-0"
        initialFocus={placeForFocus}
      >
        <StartBehindCalendar close={() => changeOpen(false)}>
          <Lazy view={lazyStudyCalendarPanel} props={{}} />
        </StartBehindCalendar>
        {/* The keyboard stays inside until it closes the calendar, by Escape or by this. */}
        <PopoverClose
          render={
            <Button variant="outline" size="sm" className="absolute end-4 top-4 not-focus-visible:sr-only" />
          }
        >
          关闭
        </PopoverClose>
      </PopoverContent>
    </Popover>
  )
}

/** Messages and dialogs that come of what was done in the calendar: a press on them leaves it open. */
function isAboveCalendar(pressed: EventTarget | null): boolean {
  return (
    pressed instanceof Element && pressed.closest('[data-base-ui-portal], [data-sonner-toaster]') !== null
  )
}

interface StartBehindCalendarProps {
  readonly close: () => void
  readonly children: ReactNode
}

/** What is started from the calendar goes on in the page behind it: the calendar makes way first. */
function StartBehindCalendar({ close, children }: StartBehindCalendarProps) {
  const startToday = useStartTodayLearningContext()
  if (!startToday) return children
  const start = () => {
    close()
    return startToday.start()
  }
  return <StartTodayLearningProvider value={{ ...startToday, start }}>{children}</StartTodayLearningProvider>
}
