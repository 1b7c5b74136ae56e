import type { ReactNode } from 'react'
import type { Glyph } from './icon'

/** Pictures that the icon set lacks, in its manner: a grid of 24 units, lines 2 units wide, no round ends. */
function lines(shapes: ReactNode): Glyph {
  return ({ size, ...props }) => (
    // biome-ignore lint/a11y/noSvgWithoutTitle: the icon around it gives the name
    <svg
      viewBox="0 0 24 24"
      width={size}
      height={size}
      fill="none"
      stroke="currentColor"
      strokeWidth={2}
      {...props}
    >
      {shapes}
    </svg>
  )
}

export const BellRinging = lines(
  <path d="M6.5 18v-7.5a5.5 5.5 0 0 1 11 0V18M4 18h16M9.5 22h5M2.5 9.5A8.5 8.5 0 0 1 6 3M21.5 9.5A8.5 8.5 0 0 0 18 3" />,
)

export const CursorClick = lines(
  <path d="m10.5 10.5 10 3.7-4.5 1.8-1.8 4.5zM9 2v3M2 9h3M4 4l2.2 2.2M14 4l-2.2 2.2M4 14l2.2-2.2" />,
)

export const HalfCircle = lines(
  <>
    <path d="M12 21a9 9 0 0 1 0-18" />
    <path d="M12 3a9 9 0 0 1 0 18" strokeDasharray="2.57" strokeDashoffset="2.57" />
  </>,
)

export const TrendUp = lines(<path d="m2.7 17.3 6.3-6.3 4 4 7.3-7.3M14.5 7H21v6.5" />)

export const TrendDown = lines(<path d="m2.7 6.7 6.3 6.3 4-4 7.3 7.3M14.5 17H21v-6.5" />)

const siteMapBoxes = 'M9 4h6v4H9zM4 16h6v4H4zM14 16h6v4h-6z'
const siteMapLines = 'M12 8v4M7 16v-4h10v4'

export const SiteMap = lines(<path d={siteMapBoxes + siteMapLines} />)

export const SiteMapFilled = lines(
  <>
    <path d={siteMapBoxes} fill="currentColor" />
    <path d={siteMapLines} />
  </>,
)
