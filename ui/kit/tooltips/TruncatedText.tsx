import { type ReactNode, useRef, useState } from 'react'
import { LineTip } from './LineTip'
import { ToggleTip } from './ToggleTip'
import { TruncatedLine } from './TruncatedLine'
import { useCutOff } from './use-cut-off'

export interface TruncatedTextProps {
  readonly text: string
  /** What the line shows in place of the text. */
  readonly children?: ReactNode
  readonly className?: string
  readonly lang?: string
  readonly overflow?: 'ellipsis' | 'fade'
  /** How the full text is offered: opened in place, in a tip that a click pins, or in a tip on hover and focus. */
  readonly triggerAs?: 'button' | 'toggletip' | 'text'
}

/** One line of text that offers the whole of it only when it is cut off. */
export function TruncatedText({
  text,
  children = text,
  className,
  lang,
  overflow = 'ellipsis',
  triggerAs = 'button',
}: TruncatedTextProps) {
  const lineRef = useRef<HTMLElement>(null)
  const [expandedText, setExpandedText] = useState<string | null>(null)
  const expanded = expandedText === text
  const isCutOff = useCutOff(lineRef, text, expanded)
  const line = (
    <TruncatedLine
      ref={lineRef}
      className={className}
      lang={lang}
      overflow={overflow}
      isCutOff={isCutOff}
      expanded={expanded}
    >
      {children}
    </TruncatedLine>
  )

  if (!isCutOff) return line
  if (triggerAs === 'text') return <LineTip text={text} line={line} lineRef={lineRef} />
  if (triggerAs === 'toggletip') {
    return (
      <ToggleTip key={text} text={text}>
        {line}
      </ToggleTip>
    )
  }
  return (
    <button
      type="button"
      aria-expanded={expanded}
      className="block w-full min-w-0 rounded-xs border-0 bg-transparent p-0 text-start outline-none focus-visible:ring-2 focus-visible:ring-ring"
      onClick={(event) => {
        event.stopPropagation()
        setExpandedText(expanded ? null : text)
      }}
      onKeyDown={(event) => {
        if (event.key === 'Enter' || event.key === ' ') event.stopPropagation()
      }}
    >
      {line}
    </button>
  )
}
