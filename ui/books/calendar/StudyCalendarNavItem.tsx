import { type ReactNode, useState } from 'react'
import {
  StartTodayLearningProvider,
  useStartTodayLearningContext,
} from '@/ui/books/day-actions/start-today-learning'
import { CalendarIcon } from '@/ui/kit/icons/icons'
import { Popover, PopoverContent, PopoverTrigger } from '@/ui/kit/popups/popover'
import { SidebarMenuButton, sidebarLabelClass } from '@/ui/kit/sidebar/SidebarMenuButton'
import { useClosingWithSidebar } from '@/ui/kit/sidebar/use-closing-with-sidebar'
import { Late } from '@/ui/kit/surfaces/late-view'
import { lateStudyCalendarPanel } from './late-study-calendar-panel'
import { usePrefetchStudyCalendar } from './prefetch-study-calendar'

interface StudyCalendarNavItemProps {
  readonly onOpenChange: (open: boolean) => void
}

const name = '学习日历'

/** The sidebar's entry that opens the study calendar beside it. */
export function StudyCalendarNavItem({ onOpenChange }: StudyCalendarNavItemProps) {
  const [isOpen, setIsOpen] = useState(false)
  const [popup, setPopup] = useState<HTMLElement | null>(null)
  const prefetch = usePrefetchStudyCalendar()
  function changeOpen(open: boolean): void {
    setIsOpen(open)
    onOpenChange(open)
  }
  useClosingWithSidebar(isOpen, changeOpen)

  return (
    <Popover open={isOpen} onOpenChange={changeOpen}>
      <SidebarMenuButton
        tooltip={name}
        isActive={isOpen}
        render={<PopoverTrigger />}
        onPointerEnter={prefetch}
        onFocus={prefetch}
      >
        <CalendarIcon filled={isOpen} />
        <span className={sidebarLabelClass}>{name}</span>
      </SidebarMenuButton>
      <PopoverContent
        ref={setPopup}
        side="right"
        align="start"
        aria-label={name}
        className="w-auto gap-0 p-0"
        // The keyboard begins on the selected date. Until that is there, the popover itself waits with the focus.
        initialFocus={() => popup?.querySelector<HTMLElement>('[aria-selected="true"] button') ?? popup}
      >
        <StartBehindCalendar close={() => changeOpen(false)}>
          <Late view={lateStudyCalendarPanel} props={{}} />
        </StartBehindCalendar>
      </PopoverContent>
    </Popover>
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
