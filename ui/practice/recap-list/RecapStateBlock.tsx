/*
 * Centres an empty-state panel with an icon, a title and up to two actions side by side, and puts
 * further content underneath.
 */
import type { ReactNode } from 'react'
import { Empty } from '@/ui/kit/feedback/Empty'
import type { EmptyIcon } from '@/ui/kit/feedback/EmptyPanel'

interface RecapStateBlockProps {
  readonly icon: EmptyIcon
  readonly title: string
  readonly description?: string | undefined
  readonly action?: ReactNode
  /** Stands beside the first. */
  readonly secondaryAction?: ReactNode
  /** Stands below. */
  readonly children?: ReactNode
}

/** In place of a recap that has nothing to show. */
export function RecapStateBlock({
  icon,
  title,
  description,
  action,
  secondaryAction,
  children,
}: RecapStateBlockProps) {
  // Without either action this stays falsy, so the panel gets no empty wrapper. One action alone
  // is still centred, and two wrap when the width runs out.
  const actions = (action || secondaryAction) && (
    <div className="flex flex-wrap items-center justify-center gap-2">
      {action}
      {secondaryAction}
    </div>
  )
  return (
    <div className="flex size-full flex-col items-center justify-center">
      <Empty icon={icon} title={title} description={description} action={actions} />
      {children}
    </div>
  )
}
