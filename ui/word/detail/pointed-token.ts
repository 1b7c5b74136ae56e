import { type SentenceToken, tokenizeSentence } from './sentence-tokens'

/** Where a piece of the drawn sentence stands in its text. */
interface TextSegment {
  readonly node: Text
  readonly start: number
  readonly end: number
}

interface PointedToken {
  readonly token: SentenceToken
  /** What covers it on the page. */
  readonly ranges: readonly Range[]
}

function textSegments(root: Element, from: number): TextSegment[] {
  const walker = document.createTreeWalker(root, NodeFilter.SHOW_TEXT)
  const segments: TextSegment[] = []
  let start = from
  while (walker.nextNode()) {
    const { currentNode: node } = walker
    if (!(node instanceof Text)) continue
    segments.push({ node, start, end: start + node.length })
    start += node.length
  }
  return segments
}

/** A sentence drawn in pieces says of each where it begins; between them may stand what is no part of it. */
function sentenceSegments(element: Element): readonly TextSegment[] {
  const pieces = [...element.querySelectorAll<HTMLElement>('[data-sentence-start]')]
  if (pieces.length === 0) return textSegments(element, 0)
  return pieces.flatMap((piece) => textSegments(piece, Number(piece.dataset.sentenceStart)))
}

function rangesOf(token: SentenceToken, segments: readonly TextSegment[]): readonly Range[] {
  return segments
    .filter(({ start, end }) => start < token.end && end > token.start)
    .map(({ node, start, end }) => {
      const range = document.createRange()
      range.setStart(node, Math.max(token.start, start) - start)
      range.setEnd(node, Math.min(token.end, end) - start)
      return range
    })
}

function isUnder(x: number, y: number, ranges: readonly Range[]): boolean {
  return ranges
    .flatMap((range) => [...range.getClientRects()])
    .some(({ left, right, top, bottom, width }) => {
      return width > 0 && left <= x && x <= right && top <= y && y <= bottom
    })
}

/** The word of a drawn sentence right under a point. */
export function pointedToken(element: Element, text: string, x: number, y: number): PointedToken | null {
  const caret = document.caretPositionFromPoint(x, y)
  if (!caret || !element.contains(caret.offsetNode)) return null
  const segments = sentenceSegments(element)
  const segment = segments.find(({ node }) => node === caret.offsetNode)
  if (!segment) return null

  const offset = segment.start + caret.offset
  const pointed = tokenizeSentence(text)
    // Over the second half of a letter the caret stands behind it, and so behind the word after its last one.
    .filter(({ start, end }) => start <= offset && offset <= end)
    .map((token) => ({ token, ranges: rangesOf(token, segments) }))
  // Beside the end of a line the caret finds the nearest word, which nobody points at.
  return pointed.find(({ ranges }) => isUnder(x, y, ranges)) ?? null
}
