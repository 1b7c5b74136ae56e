// NOT BUILT
import type { ReactNode } from 'react'
import type { MarkupLinkRecord } from '@/shared/contracts/content/markup-block'
import type { MarkupLinkProps } from './MarkupText'

/** Makes links to words lead somewhere instead of opening beside the text. */
export interface MarkupLinkNavigation {
  readonly onSelect: (identifier: string, link: MarkupLinkRecord | undefined) => void
  readonly ariaLabel?: (identifier: string) => string
  readonly className?: string
  readonly trailing?: ReactNode
}

export function renderNavigableMarkupLink(
  { identifier, content }: MarkupLinkProps,
  _navigate?: MarkupLinkNavigation,
): ReactNode {
  return content ?? identifier
}
