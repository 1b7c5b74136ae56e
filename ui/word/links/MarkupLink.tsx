// NOT BUILT
import type { ReactNode } from 'react'
import type { MarkupTargetType } from '@/shared/contracts/content/markup-block'

interface MarkupLinkProps {
  readonly identifier: string
  readonly targetType: MarkupTargetType
  readonly targetId: string
  /** Shown in place of the identifier. */
  readonly label?: ReactNode
  /** A trigger of one's own. */
  readonly children?: ReactNode
}

/** A word or root that opens beside the text. */
export function MarkupLink({ identifier, label, children }: MarkupLinkProps) {
  return children ?? label ?? identifier
}
