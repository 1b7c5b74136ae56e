/** The ink of a glyph, row by row from the bottom: how much of it lies in the row and below. */
export type InkRows = Float64Array

export function countInk({ data, width, height }: ImageData): InkRows {
  const rows = new Float64Array(height)
  let ink = 0
  for (let row = 0; row < height; row++) {
    const end = (height - row) * width * 4
    for (let alpha = end - width * 4 + 3; alpha < end; alpha += 4) ink += data[alpha] ?? 0
    rows[row] = ink
  }
  return rows
}

/** How high the water must stand, in heights of the picture, to cover this share of the ink. */
export function waterLevel(rows: InkRows | null, share: number): number {
  const total = rows?.at(-1) ?? 0
  // Waves would leave the top of a full glyph dry.
  if (!rows || total === 0 || share >= 1) return share
  const wanted = share * total
  let row = 0
  for (let end = rows.length - 1; row < end; ) {
    const middle = Math.floor((row + end) / 2)
    if ((rows[middle] ?? 0) >= wanted) end = middle
    else row = middle + 1
  }
  const below = rows[row - 1] ?? 0
  const inRow = (rows[row] ?? 0) - below
  return (row + (inRow === 0 ? 0 : (wanted - below) / inRow)) / rows.length
}
