import { CheckCircleIcon } from '@/ui/kit/icons/icons'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

interface SavedStatusProps {
  readonly visible: boolean
  readonly className?: string
}

/** Keeps its place while it can't be seen, so that nothing beside it moves. */
export function SavedStatus({ visible, className }: SavedStatusProps) {
  return (
    <span
      aria-hidden={!visible}
      className={mergeClassNames(
        'motion-fade inline-flex shrink-0 items-center gap-1 whitespace-nowrap text-(--readable-success) text-control-sm transition-opacity',
        !visible && 'opacity-0',
        className,
      )}
    >
      <CheckCircleIcon className="size-icon-sm" />
      已保存
    </span>
  )
}
