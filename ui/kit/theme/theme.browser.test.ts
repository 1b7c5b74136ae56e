/*
 * Checks the real style sheet by drawing small pieces of HTML and reading what the browser
 * computes: dark wrappers, the contrast of focus rings, sizes from tokens and the shipped fonts.
 * Most checks go through `draw`, which fills the body and hands back the style of the element
 * marked `data-probe`.
 */
import './theme.css'
import { afterEach, expect, it } from 'vitest'
import { tokenFixedPx, tokenLengthPx, tokenNumber } from '@/shared/contracts/tokens/accessors'
import type { DesignTokenName } from '@/shared/contracts/tokens/table'
import { contrastRatio, layOver, paintedColor } from './color-contrast.fixture'

afterEach(() => {
  document.body.replaceChildren()
  document.documentElement.className = ''
})

/**
 * The returned style is live and its element goes with the next `draw`, so read the values before
 * drawing again.
 */
function draw(html: string): CSSStyleDeclaration {
  document.body.innerHTML = html
  return getComputedStyle(document.querySelector('[data-probe]') ?? document.body)
}

it('draws an inner dark wrapper on a light page as a dark page draws it', () => {
  const text =
    '<p class="bg-sidebar-accent text-popover-foreground border-sidebar-border border" data-probe></p>'
  const colors = ({ color, backgroundColor, borderTopColor }: CSSStyleDeclaration) => [
    color,
    backgroundColor,
    borderTopColor,
  ]
  // Copies the three colours out as strings before the next drawing replaces the element.
  const light = colors(draw(text))
  const inner = colors(draw(`<div class="dark">${text}</div>`))
  document.documentElement.className = 'dark'
  const dark = colors(draw(text))
  expect(inner).toEqual(dark)
  // Without this, a token that is alike in both themes would let the comparison above pass for
  // nothing.
  expect(inner[1]).not.toBe(light[1])
})

it.each([
  ['focus-ring', 'light'],
  ['focus-ring-destructive', 'light'],
  ['focus-ring', 'dark'],
  ['focus-ring-destructive', 'dark'],
])('shows the %s around a control on every %s surface', (ring, theme) => {
  // The surface with the weakest contrast decides, so one bad surface fails the theme.
  const contrasts = ['background', 'card', 'popover'].map((surface) => {
    const style = draw(
      `<div class="${theme}"><p style="background: var(--${surface}); outline: 1px solid var(--${ring})" data-probe></p></div>`,
    )
    const ground = paintedColor(style.backgroundColor)
    // A ring may be see-through, so it is compared as it looks once laid over its surface.
    return contrastRatio(layOver(paintedColor(style.outlineColor), ground), ground)
  })
  expect(Math.min(...contrasts)).toBeGreaterThan(3)
})

it('sizes classes named for tokens', () => {
  const style = draw('<p class="text-l0 h-control-md px-inset-page rounded-lg" data-probe>a</p>')
  // Tokens in rem depend on the root size, so the expected pixels are worked out from the size in
  // force.
  const rootPx = Number.parseFloat(getComputedStyle(document.documentElement).fontSize)
  const px = (name: DesignTokenName) => `${tokenLengthPx(name, rootPx)}px`
  expect(style).toMatchObject({
    fontSize: px('--text-l0'),
    fontWeight: String(tokenNumber('--text-l0--font-weight')),
    height: px('--spacing-control-md'),
    paddingLeft: px('--spacing-inset-page'),
  })
  expect(Number.parseFloat(style.borderTopLeftRadius)).toBeGreaterThan(tokenFixedPx('--radius-md'))
})

it.each([
  ['Inter', 'abandon'],
  ['Alibaba PuHuiTi 3.0', '岚帆'],
  ['JetBrains Mono', '0x1f'],
  ['EnclosedAlphanumerics', '①'],
])('ships the typeface %s', async (family, text) => {
  // The sample text picks the faces by their unicode ranges; a face that doesn't cover it is not
  // loaded.
  const faces = await document.fonts.load(`14px "${family}"`, text)
  // An empty list fails here too, so a family without a matching face is noticed.
  expect(faces.map((face) => face.status)).toContain('loaded')
})
