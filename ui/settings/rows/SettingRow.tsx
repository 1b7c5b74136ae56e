import type { ReactNode } from 'react'
import { Label } from '@/ui/kit/fields/Label'
import { LabelDescription } from '@/ui/kit/fields/LabelDescription'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { foundRowNameClass } from './found-setting'

interface SettingRowProps {
  readonly label: ReactNode
  /** The control that the label names. */
  readonly htmlFor?: string | undefined
  readonly description?: ReactNode
  /** The control. */
  readonly children: ReactNode
  /** The name under which the search finds the row, where the label says more than it. */
  readonly entryLabel?: string | undefined
  /** Without it the search doesn't know the row. */
  readonly indexed?: boolean
  readonly labelAccessory?: ReactNode
  /** Below the description. */
  readonly notice?: ReactNode
  readonly className?: string | undefined
}

/** One setting: what it is on the left, its control on the right. */
export function SettingRow({
  label,
  htmlFor,
  description,
  children,
  entryLabel = typeof label === 'string' ? label : undefined,
  indexed = true,
  labelAccessory,
  notice,
  className,
}: SettingRowProps) {
  return (
    <div
      data-settings-row-label={indexed ? entryLabel : undefined}
      tabIndex={indexed ? -1 : undefined}
      className={mergeClassNames(
        'group/setting flex flex-wrap items-center justify-between gap-x-6 gap-y-2 border-b py-3 outline-none last:border-b-0',
        className,
      )}
    >
      <div
        className={mergeClassNames(
          'flex min-w-0 flex-1 flex-col gap-0.5',
          // Below this width a description would become a column of scraps: the control goes under it.
          description ? 'basis-60' : 'basis-auto',
        )}
      >
        <div className="flex min-h-control-sm items-center gap-1">
          {htmlFor ? (
            <Label htmlFor={htmlFor} className={foundRowNameClass}>
              {label}
            </Label>
          ) : (
            <span className={mergeClassNames('font-medium text-control', foundRowNameClass)}>{label}</span>
          )}
          {labelAccessory}
        </div>
        {description && <LabelDescription as="div">{description}</LabelDescription>}
        <div className="pt-1 empty:hidden">{notice}</div>
      </div>
      <div className="flex shrink-0 items-center gap-2">{children}</div>
    </div>
  )
}
