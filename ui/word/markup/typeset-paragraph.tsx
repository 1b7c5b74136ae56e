/*
 * Turns the children of a paragraph into set lines. typesetParagraph binds signs to links, splits
 * the result at line feeds, and sets each line through typesetLine and groupOperators. Binding
 * comes first because it needs the link and the string after it as direct neighbours. Only strings
 * are searched; elements pass through whole, so a label or an operator inside emphasis isn't seen.
 */
import { createElement, Fragment, isValidElement, type ReactNode } from 'react'
import { isMarkupAddress } from './markup-addresses'
import type { PhoneticPlayback } from './markup-text-context'
import { isStepLine, matchLabelPrefix, splitOperatorGroups } from './typeset-rules'

/** The parts in their order. Each keeps its place, so none needs a key. */
export const inOrder = (parts: readonly ReactNode[]) => createElement(Fragment, null, ...parts)

/**
 * Works on the element as Markdown made it, while the markup address is still in its props.
 */
function isMarkupLink(part: ReactNode): boolean {
  return isValidElement<{ readonly href?: unknown }>(part) && isMarkupAddress(part.props.href)
}

const leadingSigns = (text: string) => /^[,，;；。.!！?？:：]*/.exec(text)?.[0] ?? ''

/** Keeps the sign after a link from standing alone at the start of the next line. */
export function bindLinkPunctuation(parts: readonly ReactNode[]): readonly ReactNode[] {
  const bound: ReactNode[] = []
  let isAfterLink = false
  for (const part of parts) {
    const signs = isAfterLink && typeof part === 'string' ? leadingSigns(part) : ''
    if (signs) {
      // The argument is built before push runs, so pop takes back the link and the span goes in
      // its place. A link followed by "，做；" becomes a span of link and "，", and then "做；".
      bound.push(
        <span className="whitespace-nowrap">
          {bound.pop()}
          {signs}
        </span>,
      )
    }
    const rest = typeof part === 'string' ? part.slice(signs.length) : part
    if (rest !== '') bound.push(rest)
    isAfterLink = isMarkupLink(part)
  }
  return bound
}

function splitTypesetLines(parts: readonly ReactNode[]): readonly (readonly ReactNode[])[] {
  // This is the same array as the last one in lines, so parts pushed later land in the current
  // line.
  let line: ReactNode[] = []
  const lines = [line]
  for (const part of parts) {
    const [first, ...further] = typeof part === 'string' ? part.split('\n') : [part]
    if (first !== '') line.push(first)
    for (const piece of further) {
      // An empty piece still begins a line, so blank lines and a final line feed are kept.
      line = piece === '' ? [] : [piece]
      lines.push(line)
    }
  }
  return lines
}

function PhoneticButton({ playback, children }: { playback: PhoneticPlayback; children: string }) {
  return (
    <button
      type="button"
      aria-label={playback.ariaLabel}
      onClick={playback.play}
      className="cursor-pointer rounded-sm outline-none transition-colors motion-fade hover:text-primary-text focus-visible:ring-3 focus-visible:ring-(--focus-ring)"
    >
      {children}
    </button>
  )
}

function splitPhoneticForPlayback(text: string, playback: PhoneticPlayback): ReactNode {
  const core = text.trim()
  if (!core) return text
  // The core is the whole text without its outer blanks, so splitting by it leaves just those two:
  // " /ækt/" gives a blank and an empty string.
  const [before, after] = text.split(core)
  return (
    <>
      {before}
      <PhoneticButton playback={playback}>{core}</PhoneticButton>
      {after}
    </>
  )
}

function OperatorGroup({ operator, children }: { readonly operator: string; readonly children: ReactNode }) {
  return (
    <span className="typeset-opg">
      <span className="typeset-op">{operator}</span>
      {children}
    </span>
  )
}

function typesetLine(
  line: readonly ReactNode[],
  playback: PhoneticPlayback | undefined,
): readonly ReactNode[] {
  const [first, ...others] = line
  const label = typeof first === 'string' ? matchLabelPrefix(first) : undefined
  // A label with nothing after it stays ordinary text, as with "释义：" alone. An element after it
  // counts as something.
  if (!label || (!label.rest.trim() && others.length === 0)) return groupOperators(line)
  const { prefix, rest, isPhonetic } = label
  const start = (
    <>
      {prefix}
      <span className="typeset-label">{label.label}</span>
    </>
  )
  // With playback, the text after the label goes to the button whole and isn't searched for
  // operators; only the parts after it are.
  return isPhonetic && playback
    ? [start, splitPhoneticForPlayback(rest, playback), ...groupOperators(others)]
    : [start, ...groupOperators([rest, ...others])]
}

function groupOperators(parts: readonly ReactNode[]): readonly ReactNode[] {
  const grouped: ReactNode[] = []
  // Holds an operator that ends a string until the next part is known, since what it belongs to
  // may be an element.
  let pending = ''
  for (const part of parts) {
    if (typeof part !== 'string') {
      // Parts "→ " into the sign and its blank; the blank then follows the sign inside the group.
      const operator = pending.trimEnd()
      grouped.push(
        operator ? (
          <OperatorGroup operator={operator}>
            {pending.slice(operator.length)}
            {part}
          </OperatorGroup>
        ) : (
          part
        ),
      )
      pending = ''
      continue
    }
    // When another string follows, the waiting operator goes out as text, ahead of that string's
    // own pieces.
    grouped.push(pending)
    pending = ''
    for (const token of splitOperatorGroups(part)) {
      if (token.kind === 'text') grouped.push(token.text)
      else if (token.kind === 'trailing-operator') pending = token.operator
      else grouped.push(<OperatorGroup operator={token.operator}>{token.atom}</OperatorGroup>)
    }
  }
  // An operator at the very end has nothing to stay with and remains text.
  return [...grouped, pending]
}

/**
 * A line that begins with an element, such as a link, is never a step.
 */
const startsAsStep = ([first]: readonly ReactNode[]) => typeof first === 'string' && isStepLine(first)

interface TypesetParagraph {
  readonly content: ReactNode
  readonly isStep: boolean
}

/** Sets the lines of a paragraph: its labels, its steps, and operators that stay with what follows them. */
export function typesetParagraph(
  parts: readonly ReactNode[],
  playback: PhoneticPlayback | undefined,
): TypesetParagraph {
  const lines = splitTypesetLines(bindLinkPunctuation(parts))
  const [firstLine = []] = lines
  // The first line alone decides for the paragraph; each line's span is judged by that line.
  const isStep = startsAsStep(firstLine)
  if (lines.length === 1 && !isStep) return { content: inOrder(typesetLine(firstLine, playback)), isStep }
  const set: ReactNode[] = []
  for (const line of lines) {
    // The split took the line feeds out, so they are put back between the spans.
    if (set.length > 0) set.push('\n')
    set.push(
      <span className={startsAsStep(line) ? 'typeset-line typeset-step' : 'typeset-line'}>
        {inOrder(typesetLine(line, playback))}
      </span>,
    )
  }
  return { content: inOrder(set), isStep }
}
