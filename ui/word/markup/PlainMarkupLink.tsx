import type { ReactNode } from 'react'
import { markupLinkClass } from '@/ui/word/links/link-presentation'

interface PlainMarkupLinkProps {
  readonly identifier: string
  readonly content?: ReactNode
}

/** A link that leads nowhere reads like the text around it. */
export function PlainMarkupLink({ identifier, content }: PlainMarkupLinkProps) {
  return <span className={markupLinkClass('plain')}>{content ?? identifier}</span>
}
