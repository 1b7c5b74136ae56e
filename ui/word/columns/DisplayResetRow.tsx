import { Button } from '@/ui/kit/buttons/Button'
import { PopoverClose } from '@/ui/kit/popups/popover'

interface DisplayResetRowProps {
  readonly label?: string
  readonly onAction: () => void
}

/** Sets back what the popover around it offers, and closes it. */
export function DisplayResetRow({ label = '恢复默认', onAction }: DisplayResetRowProps) {
  return (
    <div className="flex justify-end">
      <PopoverClose render={<Button variant="ghost" size="sm" />} onClick={onAction}>
        {label}
      </PopoverClose>
    </div>
  )
}
