/*
 * Lays out the head and the scrolling body that note, word and root popovers share.
 */
import type { ComponentPropsWithRef, ReactNode } from 'react'
import { ScrollView, type ScrollViewProps } from '@/ui/kit/surfaces/ScrollView'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

/**
 * The div's own title takes only a string, so it is left out to make room for a node.
 */
interface NotePanelHeaderProps extends Omit<ComponentPropsWithRef<'div'>, 'title' | 'children'> {
  readonly title: ReactNode
  readonly actions?: ReactNode
  readonly before?: ReactNode
  readonly after?: ReactNode
  readonly rowClassName?: string
}

/** The head of a popover that shows a note, a word or a root. */
export function NotePanelHeader({
  title,
  actions,
  before,
  after,
  rowClassName,
  className,
  ...rest
}: NotePanelHeaderProps) {
  // className is set after the spread props, so the caller's classes are merged with the defaults.
  return (
    <div
      {...rest}
      className={mergeClassNames('w-full border-b bg-surface-header px-inset-panel py-3', className)}
    >
      {before}
      <div className={mergeClassNames('flex items-center justify-between gap-2', rowClassName)}>
        {title}
        {actions}
      </div>
      {after}
    </div>
  )
}

/** What scrolls below the head. */
export function NotePanelBody({ contentClassName, ...rest }: ScrollViewProps) {
  // height and gutter stand before the spread, so a caller can replace them, whereas
  // contentClassName is merged.
  return (
    <ScrollView
      height="panel"
      gutter="overlay"
      {...rest}
      contentClassName={mergeClassNames('px-inset-panel py-4', contentClassName)}
    />
  )
}
