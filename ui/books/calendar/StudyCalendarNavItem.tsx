import { CalendarIcon } from '@/ui/kit/icons/icons'
import { SidebarMenuButton, sidebarLabelClass } from '@/ui/kit/sidebar/SidebarMenuButton'

interface StudyCalendarNavItemProps {
  readonly onOpenChange: (open: boolean) => void
}

/** NOT BUILT */
export function StudyCalendarNavItem(_props: StudyCalendarNavItemProps) {
  return (
    <SidebarMenuButton tooltip="学习日历">
      <CalendarIcon />
      <span className={sidebarLabelClass}>学习日历</span>
    </SidebarMenuButton>
  )
}
