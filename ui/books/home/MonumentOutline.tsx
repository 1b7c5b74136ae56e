import type { CSSProperties } from 'react'

/** About the width of a character of the label, with the space after it, in ems. */
const CHARACTER_WIDTH = 0.62

/** The name of the Day, as large as the page allows: an empty outline, which nobody needs to read. */
export function MonumentOutline({ label }: { readonly label: string }) {
  const style: CSSProperties = {
    height: 'var(--monument-box)',
    fontSize: `min(var(--monument-text-size), ${94 / (label.length * CHARACTER_WIDTH)}cqi)`,
    letterSpacing: '0.06em',
    // The strokes of a letter overlap in the font. Filled like the page, it shows none of their inner edges.
    paintOrder: 'stroke fill',
    WebkitTextFillColor: 'var(--background)',
    WebkitTextStroke: '3px hsl(var(--monument-stroke) / var(--monument-stroke-alpha))',
  }
  return (
    <div className="@container w-full" aria-hidden="true">
      <div
        className="pointer-events-none flex items-center justify-center font-extrabold font-sans leading-none whitespace-nowrap select-none"
        style={style}
      >
        {label}
      </div>
    </div>
  )
}
