/*
 * Hands a text's link records, link renderer and playback to the elements drawn inside Markdown,
 * which MarkupText doesn't render itself.
 */
import { createContext, type ReactNode } from 'react'
import type { MarkupLinkRecord } from '@/shared/contracts/content/markup-block'
import { PlainMarkupLink } from './PlainMarkupLink'

export interface MarkupLinkProps {
  readonly identifier: string
  readonly link?: MarkupLinkRecord | undefined
  readonly content?: ReactNode
}

export type RenderMarkupLink = (props: MarkupLinkProps) => ReactNode

interface MarkupLinkContextValue {
  readonly links: readonly MarkupLinkRecord[]
  readonly render: RenderMarkupLink
}

/**
 * Without a provider no record is found and links read as plain text.
 */
export const MarkupLinkContext = createContext<MarkupLinkContextValue>({ links: [], render: PlainMarkupLink })

/** Plays the pronunciation that a text spells out. */
export interface PhoneticPlayback {
  readonly ariaLabel: string
  readonly play: () => void
}

/**
 * While undefined, a pronunciation is set as text without a button.
 */
export const PhoneticPlaybackContext = createContext<PhoneticPlayback | undefined>(undefined)
