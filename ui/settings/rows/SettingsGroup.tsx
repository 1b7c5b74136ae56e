/*
 * Draws a titled section: the header holds title, description and action, and the rows go into one
 * SettingsGroupCard below it. With its tabIndex of -1 the section can be focused by code but is no
 * Tab stop, and the title then shows the ring of foundGroupNameClass. A title that isn't plain
 * text leaves the section without data-settings-group-title.
 */
import { type ReactNode, useId } from 'react'
import { LabelDescription } from '@/ui/kit/fields/LabelDescription'
import { SubsectionTitle } from '@/ui/kit/surfaces/SubsectionTitle'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { foundGroupNameClass } from './found-setting'
import { SettingsGroupCard } from './SettingsGroupCard'

interface SettingsGroupProps {
  readonly title: ReactNode
  readonly description?: ReactNode
  /** At the right of the title. */
  readonly action?: ReactNode
  /** The rows. */
  readonly children: ReactNode
  readonly className?: string | undefined
}

/** Settings that belong together, under their title. */
export function SettingsGroup({ title, description, action, children, className }: SettingsGroupProps) {
  // From useId, so that several groups on one page don't share an id; aria-labelledby and the
  // title have to use the same one.
  const titleId = useId()
  return (
    <section
      aria-labelledby={titleId}
      data-settings-group-title={typeof title === 'string' ? title : undefined}
      tabIndex={-1}
      className={mergeClassNames('group/settings-group flex flex-col gap-2 outline-none', className)}
    >
      <div className="flex min-h-control-md flex-wrap items-center justify-between gap-x-4 gap-y-2">
        <div className="flex flex-col">
          <SubsectionTitle id={titleId} className={mergeClassNames('w-fit', foundGroupNameClass)}>
            {title}
          </SubsectionTitle>
          {description && <LabelDescription as="div">{description}</LabelDescription>}
        </div>
        {action && <div className="flex items-center gap-2">{action}</div>}
      </div>
      <SettingsGroupCard>{children}</SettingsGroupCard>
    </section>
  )
}
