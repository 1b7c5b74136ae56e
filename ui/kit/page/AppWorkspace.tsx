import type { ComponentPropsWithRef } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

/**
 * What sidebar and title bar leave of the window; a page that has one of its own lies under the title bar already.
 * The sidebar measures its content to find out if it is in the way.
 */
export function AppWorkspace({ className, children, ...rest }: ComponentPropsWithRef<'div'>) {
  return (
    <div
      data-slot="app-workspace"
      {...rest}
      className={mergeClassNames(
        'app-workspace size-full min-h-0 min-w-0 flex-1 overflow-hidden not-in-[.app-workspace]:pt-(--window-chrome-height)',
        className,
      )}
    >
      <div data-slot="app-workspace-content" className="size-full overflow-hidden">
        {children}
      </div>
    </div>
  )
}
