/*
 * Draws one link as a button, as a MarkupLink or as plain text. The behavior is resolved from the
 * record and from whether navigate was given, and each of the first two forms also needs its own
 * data at hand; whatever is left over ends as plain text.
 */
import type { ReactNode } from 'react'
import type { MarkupLinkRecord } from '@/shared/contracts/content/markup-block'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import {
  markupLinkClass,
  normalizeMarkupTargetType,
  resolveMarkupLinkPresentation,
} from '@/ui/word/links/link-presentation'
import { MarkupLink } from '@/ui/word/links/MarkupLink'
import type { MarkupLinkProps } from './markup-text-context'
import { PlainMarkupLink } from './PlainMarkupLink'

/** Makes links to words lead somewhere instead of opening beside the text. */
export interface MarkupLinkNavigation {
  readonly onSelect: (identifier: string, link: MarkupLinkRecord | undefined) => void
  /**
   * Without it the button is named by its content, trailing part included.
   */
  readonly ariaLabel?: (identifier: string) => string
  readonly className?: string
  readonly trailing?: ReactNode
}

interface MarkupLinkRendererProps extends MarkupLinkProps {
  readonly navigate?: MarkupLinkNavigation | undefined
}

/** A link in a text, as far as what it names can be opened from here. */
export function MarkupLinkRenderer({ identifier, link, content, navigate }: MarkupLinkRendererProps) {
  const { form, behavior } = resolveMarkupLinkPresentation(link, {
    navigate: navigate !== undefined,
    popover: true,
  })
  const targetType = normalizeMarkupTargetType(link)
  const targetId = link?.target_id
  if (behavior === 'navigate' && navigate) {
    return (
      <button
        type="button"
        aria-label={navigate.ariaLabel?.(identifier)}
        onClick={(event) => {
          // Keeps the click from also reaching a handler on an element around the text.
          event.stopPropagation()
          navigate.onSelect(identifier, link)
        }}
        className={mergeClassNames(markupLinkClass(form), 'cursor-pointer', navigate.className)}
      >
        {content ?? identifier}
        {navigate.trailing}
      </button>
    )
  }
  // A record with no usable type or an empty id can't be opened, so it falls through to plain
  // text.
  if (behavior === 'popover' && targetType && targetId) {
    return <MarkupLink identifier={identifier} targetType={targetType} targetId={targetId} label={content} />
  }
  return <PlainMarkupLink identifier={identifier} content={content} />
}

/** For the `renderMarkupLink` of a text. */
export function renderNavigableMarkupLink(
  props: MarkupLinkProps,
  navigate?: MarkupLinkNavigation,
): ReactNode {
  // MarkupText's anchors call this with the props alone, which leaves navigate undefined; a caller
  // that wants navigation wraps it and adds the second argument.
  return <MarkupLinkRenderer {...props} navigate={navigate} />
}
