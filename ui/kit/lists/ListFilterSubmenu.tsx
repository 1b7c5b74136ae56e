import { type ReactNode, useRef } from 'react'
import {
  DropdownMenuSub,
  DropdownMenuSubContent,
  DropdownMenuSubTrigger,
  DropdownMenuValue,
} from '@/ui/kit/popups/dropdown-menu'

interface ListFilterSubmenuProps {
  readonly icon: ReactNode
  readonly label: string
  /** What is chosen now. */
  readonly valueLabel?: string
  readonly children?: ReactNode
}

/** One of the things by which a list can be filtered. */
export function ListFilterSubmenu({ icon, label, valueLabel, children }: ListFilterSubmenuProps) {
  const triggerRef = useRef<HTMLElement>(null)
  return (
    <DropdownMenuSub
      onOpenChange={(open, { reason }) => {
        // The learner goes on in the menu that this one belongs to.
        if (!open && reason === 'escape-key') requestAnimationFrame(() => triggerRef.current?.focus())
      }}
    >
      <DropdownMenuSubTrigger ref={triggerRef}>
        {icon}
        <span className="flex-1">{label}</span>
        {valueLabel && <DropdownMenuValue>{valueLabel}</DropdownMenuValue>}
      </DropdownMenuSubTrigger>
      <DropdownMenuSubContent>{children}</DropdownMenuSubContent>
    </DropdownMenuSub>
  )
}
