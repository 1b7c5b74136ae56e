const FIELD_PX = 28
const GAP_PX = 4
const SCALE = 0.9

/** Where the label of a field stands, in px: in the empty field like its text, or small above it. */
export function floatingLabelGeometry(labelFontPx: number) {
  const reservePx = Math.round(labelFontPx * SCALE + GAP_PX)
  const anchorTopPx = reservePx + FIELD_PX / 2
  return {
    fieldPx: FIELD_PX,
    gapPx: GAP_PX,
    scale: SCALE,
    labelFontPx,
    /** Kept free above the field for the label. */
    reservePx,
    anchorTopPx,
    emptyXPx: 12,
    emptyYPx: -labelFontPx / 2,
    floatedYPx: -anchorTopPx,
  }
}
