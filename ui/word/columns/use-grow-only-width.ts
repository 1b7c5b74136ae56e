/** The largest width so far, forgotten when the font size changes. */
export function useGrowOnlyWidth(width: number, _rootFontSizePx: number): number {
  return width // NOT BUILT
}
