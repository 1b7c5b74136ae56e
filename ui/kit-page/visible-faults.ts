import {
  contrastRatio,
  layOver,
  type PaintedColor,
  paintedColor,
} from '@/ui/kit/theme/color-contrast.fixture'

/** Boxes are a little larger than the letters in them. */
const TOLERANCE_PX = 3
const READABLE_CONTRAST = 4.5
const white: PaintedColor = [1, 1, 1, 1]

interface ShownText {
  readonly text: string
  readonly element: Element
  /** One line of it: other texts may stand before its first and behind its last word. */
  readonly box: DOMRect
  readonly color: string
  /** The element, and all that is painted under it where the text is. */
  readonly layers: readonly Element[]
}

/** What the eye would find wrong with the text in the window: too faint, cut off, or one over the other. */
export function visibleFaults(root: Element): string[] {
  const hitsEverything = document.createElement('style')
  hitsEverything.textContent = '* { pointer-events: auto !important }'
  document.head.append(hitsEverything)
  const texts = [...plainTexts(root), ...typedTexts(root)]
  const faults = texts.flatMap((shown, index) => {
    const { text } = shown
    const contrast = textContrast(shown)
    const neighbour = texts.slice(index + 1).find((other) => isOver(shown, other))
    return [
      contrast < READABLE_CONTRAST && `contrast ${contrast.toFixed(2)}: ${text}`,
      isCutOff(shown) && `cut off: ${text}`,
      neighbour && `one over the other: ${text}, ${neighbour.text}`,
    ].filter((fault) => typeof fault === 'string')
  })
  hitsEverything.remove()
  return faults
}

function plainTexts(root: Element): ShownText[] {
  const walker = document.createTreeWalker(root, NodeFilter.SHOW_TEXT)
  const range = document.createRange()
  const texts: ShownText[] = []
  while (walker.nextNode()) {
    const element = walker.currentNode.parentElement
    const text = walker.currentNode.textContent?.trim()
    if (!text || !element) continue
    range.selectNodeContents(walker.currentNode)
    const color = element instanceof SVGElement ? 'fill' : 'color'
    const paint = getComputedStyle(element)[color]
    for (const line of range.getClientRects()) texts.push(...shownText(text, element, line, paint))
  }
  return texts
}

function typedTexts(root: Element): ShownText[] {
  return [...root.querySelectorAll('input')].flatMap((input) => {
    const { color } = getComputedStyle(input, input.value ? undefined : '::placeholder')
    return shownText(input.value || input.placeholder, input, input.getBoundingClientRect(), color)
  })
}

/** What is switched off or dimmed is faint on purpose. What lies outside the window, or has scrolled away, can't be hit. */
function shownText(text: string, element: Element, box: DOMRect, color: string): ShownText[] {
  const stack = document.elementsFromPoint(box.left + box.width / 2, box.top + box.height / 2)
  const isShown =
    text !== '' &&
    box.width > 1 &&
    stack.includes(element) &&
    !stack
      .slice(0, stack.indexOf(element))
      .some((above) => stickyAround(above)?.contains(element) === false) &&
    paintedColor(color)[3] > 0 &&
    element.checkVisibility({ opacityProperty: true, visibilityProperty: true }) &&
    !element.closest(':disabled, [data-disabled], [aria-disabled=true], [data-dimmed], .sr-only')
  return isShown ? [{ text, element, box, color, layers: stack.slice(stack.indexOf(element)) }] : []
}

/** What scrolls comes to lie under such an element, and out from under it again. */
const stickyAround = (element: Element | null): Element | null =>
  element && getComputedStyle(element).position !== 'sticky' ? stickyAround(element.parentElement) : element

function textContrast({ element, color, layers }: ShownText): number {
  const ground = layers.reduceRight(
    (below, layer) => layOver(paintedColor(getComputedStyle(layer).backgroundColor), below),
    white,
  )
  const [red, green, blue, alpha] = paintedColor(color)
  return contrastRatio(layOver([red, green, blue, alpha * opacityOf(element)], ground), ground)
}

function opacityOf(element: Element | null): number {
  return element ? Number(getComputedStyle(element).opacity) * opacityOf(element.parentElement) : 1
}

/** An ellipsis or a fade says that there is more; what scrolls can be scrolled to. */
function isCutOff({ element, box }: ShownText): boolean {
  for (let around: Element | null = element; around; around = around.parentElement) {
    const { overflow, overflowY, textOverflow, webkitLineClamp, maskImage } = getComputedStyle(around)
    if (textOverflow === 'ellipsis' || webkitLineClamp !== 'none' || maskImage !== 'none') return false
    if (/auto|scroll/.test(overflowY) || around.matches('[data-scroll-view-viewport]')) return false
    if (overflow === 'visible') continue
    const clip = around.getBoundingClientRect()
    if (box.left < clip.left - 1 || box.right > clip.right + 1) return true
    if (box.top < clip.top - TOLERANCE_PX || box.bottom > clip.bottom + TOLERANCE_PX) return true
  }
  return false
}

function isOver(one: ShownText, other: ShownText): boolean {
  if (one.element === other.element || !overlaps(one.box, other.box)) return false
  return overlaps(seenPart(one), seenPart(other))
}

/** What a fade or an ellipsis leaves of a line. */
function seenPart({ element, box }: ShownText): DOMRect {
  let { left, right } = box
  for (let around: Element | null = element; around; around = around.parentElement) {
    if (getComputedStyle(around).overflowX === 'visible') continue
    const clip = around.getBoundingClientRect()
    left = Math.max(left, clip.left)
    right = Math.min(right, clip.right)
  }
  return new DOMRect(left, box.top, right - left, box.height)
}

function overlaps(one: DOMRect, other: DOMRect): boolean {
  const width = Math.min(one.right, other.right) - Math.max(one.left, other.left)
  const height = Math.min(one.bottom, other.bottom) - Math.max(one.top, other.top)
  return width > TOLERANCE_PX && height > TOLERANCE_PX
}
