import { useRender } from '@base-ui/react/use-render'
import { hoverPlateItemProps } from '@/ui/kit/tabs/hover-plate-item'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { Tooltip, TooltipContent, type TooltipContentProps, TooltipTrigger } from '@/ui/kit/tooltips/tooltip'
import { useSidebar } from './sidebar-context'

interface SidebarMenuButtonProps extends Omit<useRender.ComponentProps<'button'>, 'className'> {
  /** It stands for the page in front. */
  readonly isActive?: boolean
  /** A plain name shows only while the sidebar is collapsed, when the entry itself shows none. */
  readonly tooltip?: string | TooltipContentProps
  readonly className?: string
}

const buttonClass = [
  'flex h-control-lg w-full min-w-0 items-center gap-2 rounded-md px-control-inset-md text-start text-control text-sidebar-foreground outline-none select-none',
  'transition-colors motion-fade hover:text-sidebar-accent-foreground focus-visible:ring-2 focus-visible:ring-sidebar-ring',
  'data-[active=true]:font-medium data-[active=true]:text-sidebar-accent-foreground',
  'group-data-[collapsible=icon]/sidebar:w-control-lg [&_svg]:size-icon-md [&_svg]:shrink-0',
].join(' ')

/** For the name of an entry: on a rail only its icon is seen, and the name still heard. */
export const sidebarLabelClass = 'truncate group-data-[collapsible=icon]/sidebar:sr-only'

export function SidebarMenuButton({
  render,
  isActive = false,
  tooltip,
  className,
  ...rest
}: SidebarMenuButtonProps) {
  const { open } = useSidebar()
  const button = useRender({
    defaultTagName: 'button',
    render,
    props: {
      ...hoverPlateItemProps,
      ...(!render && { type: 'button' }),
      'data-sidebar': 'menu-button',
      'data-slot': 'sidebar-menu-button',
      'data-size': 'default',
      'data-active': isActive ? 'true' : undefined,
      ...rest,
      className: mergeClassNames(buttonClass, className),
    },
  })
  if (tooltip === undefined) return button
  const content = typeof tooltip === 'string' ? { children: tooltip, hidden: open } : tooltip
  return (
    <Tooltip disabled={content.hidden}>
      <TooltipTrigger render={button} />
      <TooltipContent side="right" {...content} />
    </Tooltip>
  )
}
