/*
 * Draws a markup text with the links of its item and decides what a link does. With a click
 * handler, a selected word is turned into a click record that carries its item and source; without
 * one, the default link behaviour stays.
 */
import type { MarkupTextBlock } from '@/shared/contracts/content/markup-block'
import { MarkupSourceProvider, useMarkupSource } from '@/ui/word/links/reading-contexts'
import { MarkupText, type MarkupTextProps, type RenderMarkupLink } from '@/ui/word/markup/MarkupText'
import { renderNavigableMarkupLink } from '@/ui/word/markup/render-markup-link'
import { type OnRootWordClick, wordClickFromLink } from './root-family'

interface RootFamilyTextProps extends Pick<MarkupTextProps, 'text' | 'className' | 'phoneticPlayback'> {
  /** What the text belongs to. */
  readonly item: Pick<MarkupTextBlock, 'display_text' | 'order_index' | 'markup_links'>
  readonly rootId: string
  /** Without it, words open beside the text like roots do. */
  readonly onWordClick?: OnRootWordClick | undefined
}

/** A text of a root's family, whose words go to the caller. */
export function RootFamilyText({ item, rootId, onWordClick, ...text }: RootFamilyTextProps) {
  const place = { type: 'root', id: rootId, field: 'root_family_section' } as const
  // Read here, outside the provider rendered below, so the hook is given the place itself. The
  // click handler needs this source too.
  const source = useMarkupSource(place.type, place.id, place.field)
  // Without onWordClick the second argument is undefined, and the renderer gets no handler or
  // label of its own.
  const renderMarkupLink: RenderMarkupLink = (props) =>
    renderNavigableMarkupLink(
      props,
      onWordClick && {
        onSelect: (identifier, link) => onWordClick(wordClickFromLink(identifier, link, item, source)),
        ariaLabel: (identifier) => `查看${identifier}的详情`,
      },
    )
  // Names the root's section as the source for whatever reads it inside the text.
  return (
    <MarkupSourceProvider source={place}>
      <MarkupText {...text} markupLinks={item.markup_links} renderMarkupLink={renderMarkupLink} />
    </MarkupSourceProvider>
  )
}
