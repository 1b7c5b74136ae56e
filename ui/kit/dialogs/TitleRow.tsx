/*
 * Lays out a title and its optional icon for ordinary and alert dialogs alike. The row returns a
 * fragment, so the element around it has to carry the flex classes exported here.
 */
import type { ReactNode } from 'react'

export const dialogTitleClass = 'flex items-center gap-2 text-l2'

interface TitleRowProps {
  readonly icon: ReactNode
  readonly children: ReactNode
}

/** A dialog's title behind its icon. */
export function TitleRow({ icon, children }: TitleRowProps) {
  return (
    <>
      {icon && (
        <span
          aria-hidden="true"
          className="flex h-lh shrink-0 items-center self-start text-muted-foreground [&_svg:not([class*='size-'])]:size-icon-md"
        >
          {icon}
        </span>
      )}
      {children}
    </>
  )
}
