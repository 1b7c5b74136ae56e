import './typeset.css'
import { useMemo } from 'react'
import Markdown, { type Components } from 'react-markdown'
import type { MarkupLinkRecord } from '@/shared/contracts/content/markup-block'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { rewriteMarkupLinkTokens } from './link-tokens'
import { markupAddress, markupUrlFilter } from './markup-addresses'
import { markupElementMap } from './markup-elements'
import {
  MarkupLinkContext,
  type PhoneticPlayback,
  PhoneticPlaybackContext,
  type RenderMarkupLink,
} from './markup-text-context'
import { PlainMarkupLink } from './PlainMarkupLink'

export type { MarkupLinkProps, PhoneticPlayback, RenderMarkupLink } from './markup-text-context'

export interface MarkupTextProps {
  readonly text: string | null | undefined
  readonly markupLinks?: readonly MarkupLinkRecord[] | undefined
  /** Elements that take the place of the usual ones. */
  readonly components?: Components | undefined
  /** How links look; plain text without it. */
  readonly renderMarkupLink?: RenderMarkupLink | undefined
  readonly className?: string | undefined
  readonly phoneticPlayback?: PhoneticPlayback | undefined
}

const noLinks: readonly MarkupLinkRecord[] = []

/** Brackets of the shown text are its own, not those of the link. */
const markdownLink = (target: string, display: string) =>
  `[${display.replace(/[[\]]/g, String.raw`\$&`)}](${markupAddress(target)})`

export function MarkupText({
  text,
  markupLinks: links = noLinks,
  components,
  renderMarkupLink: render = PlainMarkupLink,
  className,
  phoneticPlayback,
}: MarkupTextProps) {
  // Kept as an element, so that the text isn't parsed again with every change around it.
  const content = useMemo(
    () => (
      <Markdown components={{ ...markupElementMap, ...components }} urlTransform={markupUrlFilter}>
        {rewriteMarkupLinkTokens(text ?? '', markdownLink)}
      </Markdown>
    ),
    [text, components],
  )
  const linkContext = useMemo(() => ({ links, render }), [links, render])
  return (
    <div className={mergeClassNames('typeset', className)} data-markup-region="reading-body">
      <MarkupLinkContext value={linkContext}>
        <PhoneticPlaybackContext value={phoneticPlayback}>{content}</PhoneticPlaybackContext>
      </MarkupLinkContext>
    </div>
  )
}
