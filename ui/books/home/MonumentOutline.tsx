import type { CSSProperties } from 'react'

/** About the width of a character of the label, with the space after it, in ems. */
const CHARACTER_WIDTH = 0.62

/** The label as an empty outline, for a computer that cannot fill it with water. */
export function MonumentOutline({ label }: { readonly label: string }) {
  const style: CSSProperties = {
    fontSize: `min(1em, ${94 / (label.length * CHARACTER_WIDTH)}cqi)`,
    // The strokes of a letter overlap in the font. Filled like the page, it shows none of their inner edges.
    paintOrder: 'stroke fill',
    WebkitTextFillColor: 'var(--background)',
    WebkitTextStroke: '3px hsl(var(--monument-stroke) / var(--monument-stroke-alpha))',
  }
  return (
    <div
      // Room for what the font leaves free above its capitals, and for the space after the last letter.
      className="flex h-full items-center justify-center ps-[0.06em] pb-[0.2em] leading-none whitespace-nowrap"
      style={style}
    >
      {label}
    </div>
  )
}
