/*
 * Lays a top bar row of fixed height over a body that takes the remaining height. Further div
 * props, such as a role, go to the outer panels.
 */
import type { ComponentProps, ReactNode } from 'react'
import { WorkspacePanels } from '@/ui/kit/page/WorkspacePanels'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

interface SessionFrameProps extends ComponentProps<'div'> {
  readonly topBar: ReactNode
  /**
   * With 'single' the body itself becomes one panel and a flex column; with 'canvas' it stays
   * bare.
   */
  readonly panel: 'canvas' | 'single'
}

/** A row for the top bar over the body of a session screen. */
export function SessionFrame({ topBar, panel, className, children, ...rest }: SessionFrameProps) {
  return (
    <WorkspacePanels
      {...rest}
      className={mergeClassNames('flex flex-col gap-(--app-workspace-gutter)', className)}
    >
      <div data-slot="session-frame-row" className="flex h-control-sm shrink-0 items-center">
        {topBar}
      </div>
      <div
        data-slot="session-frame-body"
        className={mergeClassNames('min-h-0 flex-1', panel === 'single' && 'workspace-panel flex flex-col')}
      >
        {children}
      </div>
    </WorkspacePanels>
  )
}
