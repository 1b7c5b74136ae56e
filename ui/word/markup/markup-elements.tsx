/*
 * Supplies the elements that Markdown draws a text with. An anchor with a markup address gets its
 * record and its look from the link context, while others become links to a new tab. A paragraph
 * passes its children and the playback from context to typesetParagraph, unless it holds a
 * picture.
 */
import { Children, type ReactNode, useContext } from 'react'
import type { Components, ExtraProps } from 'react-markdown'
import { ContentImage } from './ContentImage'
import { isMarkupAddress, markupTarget } from './markup-addresses'
import { MarkupLinkContext, PhoneticPlaybackContext } from './markup-text-context'
import { bindLinkPunctuation, inOrder, typesetParagraph } from './typeset-paragraph'

interface MarkupAnchorProps {
  readonly href?: string | undefined
  readonly children?: ReactNode
}

function MarkupAnchor({ href, children }: MarkupAnchorProps) {
  const { links, render } = useContext(MarkupLinkContext)
  if (isMarkupAddress(href)) {
    const identifier = markupTarget(href)
    // The comparison is exact, upper and lower case included. Without a match link is undefined,
    // and the renderer decides what to show.
    const link = links.find(({ target_identifier }) => target_identifier === identifier)
    return render({ identifier, link, content: children })
  }
  // An address emptied by the filter gives no href, so the text remains but can't be followed.
  return (
    <a
      href={href || undefined}
      target="_blank"
      rel="noopener noreferrer"
      className="rounded-xs text-(--readable-link) underline-offset-4 outline-none hover:underline focus-visible:ring-3 focus-visible:ring-(--focus-ring)"
    >
      {children}
    </a>
  )
}

/**
 * Looks at every depth, since a picture may stand inside a link or emphasis.
 */
const holdsImage = (node: ExtraProps['node']): boolean =>
  node?.children.some(
    (child) => child.type === 'element' && (child.tagName === 'img' || holdsImage(child)),
  ) ?? false

interface MarkupParagraphProps extends ExtraProps {
  readonly children?: ReactNode
}

function MarkupParagraph({ children, node }: MarkupParagraphProps) {
  const playback = useContext(PhoneticPlaybackContext)
  const parts = Children.toArray(children)
  // A picture is drawn with div elements, which HTML doesn't allow in a p. Labels, steps and
  // operators aren't set in this case.
  if (holdsImage(node)) {
    return <div className="wrap-break-word whitespace-pre-line">{inOrder(bindLinkPunctuation(parts))}</div>
  }
  const { content, isStep } = typesetParagraph(parts, playback)
  return <p className={isStep ? 'typeset-step wrap-break-word' : 'wrap-break-word'}>{content}</p>
}

export const markupElementMap: Components = {
  a: MarkupAnchor,
  p: MarkupParagraph,
  strong: ({ children }) => <strong className="font-semibold">{children}</strong>,
  em: ({ children }) => <em className="text-muted-foreground italic">{children}</em>,
  // An emptied address draws no picture, not even the box for a failed one.
  img: ({ src, alt }) =>
    typeof src === 'string' && src ? (
      // As wide as the text, it has a line to itself between the line feeds around it.
      <div className="my-2 inline-block w-full align-top">
        <ContentImage src={src} alt={alt || '记忆图片'} />
      </div>
    ) : null,
}
