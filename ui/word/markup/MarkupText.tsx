// NOT BUILT
import type { ReactNode } from 'react'
import type { MarkupLinkRecord } from '@/shared/contracts/content/markup-block'

export interface MarkupLinkProps {
  readonly identifier: string
  readonly link?: MarkupLinkRecord | undefined
  readonly content?: ReactNode
}

export type RenderMarkupLink = (props: MarkupLinkProps) => ReactNode

/** Plays the pronunciation that a text spells out. */
export interface PhoneticPlayback {
  readonly ariaLabel: string
  readonly play: () => void
}

export interface MarkupTextProps {
  readonly text: string | null | undefined
  readonly markupLinks?: readonly MarkupLinkRecord[] | undefined
  /** How links look; plain text without it. */
  readonly renderMarkupLink?: RenderMarkupLink
  readonly className?: string
  readonly phoneticPlayback?: PhoneticPlayback | undefined
}

export function MarkupText({ text, className }: MarkupTextProps) {
  return <div className={className}>{text}</div>
}
