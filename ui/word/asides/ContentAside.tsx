// NOT BUILT
import type { ReactNode } from 'react'

/** `inline`: a landmark of its own; `workspace`: fades whenever its content becomes another. */
export type AsideSurface =
  { readonly kind: 'inline' } | { readonly kind: 'workspace'; readonly contentKey: string }

export interface AsideCollapse {
  readonly open: boolean
  readonly onOpenChange: (open: boolean) => void
}

export interface ContentAsideProps {
  readonly title: string
  readonly titleContent?: ReactNode
  readonly density?: 'default' | 'compact'
  readonly bodyFill?: boolean
  readonly surface?: AsideSurface
  readonly collapse?: AsideCollapse | undefined
  readonly onClose?: (() => void) | undefined
  readonly titleHoverAction?: ReactNode
  readonly children?: ReactNode
}

export function ContentAside({ title, children }: ContentAsideProps) {
  return <section aria-label={`${title}面板`}>{children}</section>
}
