import { Button } from '@/ui/kit/buttons/Button'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { LeaveAction } from './leave-action'

interface LeaveActionButtonProps {
  readonly action: LeaveAction
  /** Only takes up its room. */
  readonly sizer?: boolean
  readonly disabled?: boolean
  readonly onAction?: () => void
}

export function LeaveActionButton({
  action: { kind, remaining },
  sizer = false,
  disabled = false,
  onAction,
}: LeaveActionButtonProps) {
  return (
    <div
      aria-hidden={sizer || undefined}
      className={mergeClassNames('flex items-center justify-end gap-3', sizer && 'invisible')}
    >
      <span className="text-control text-muted-foreground">
        {remaining !== null && `这一周还可请 ${remaining} 天`}
      </span>
      {/* It keeps the focus while it waits, so that the keyboard goes on from there. */}
      <Button variant="outline" size="sm" disabled={disabled} focusableWhenDisabled onClick={onAction}>
        {kind === 'cancel' ? '取消请假' : '这天请假'}
      </Button>
    </div>
  )
}
