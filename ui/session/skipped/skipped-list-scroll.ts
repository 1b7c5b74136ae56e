/** `none`: as high as its words; `capped`: up to a certain height; `fill`: as high as the panel around it. */
export type SkippedListScroll = 'none' | 'capped' | 'fill'

export type SkippedListForm = 'fixed-open' | 'disclosure' | 'tabs'

const MOST_ROWS_IN_DISCLOSURE = 6
const MOST_ROWS_IN_TAB = 9
const ROW_REM = 2
const TAB_PANEL_EDGE_REM = 0.375

/** All groups scroll alike, so the largest decides. */
export function skippedListScroll(form: SkippedListForm, counts: readonly number[]): SkippedListScroll {
  const largest = Math.max(0, ...counts)
  switch (form) {
    case 'fixed-open':
      return 'none'
    case 'disclosure':
      return largest > MOST_ROWS_IN_DISCLOSURE ? 'capped' : 'none'
    case 'tabs':
      return largest > MOST_ROWS_IN_TAB ? 'fill' : 'none'
  }
}

export function skippedTabPanelHeight(count: number): string {
  const rows = Math.max(1, Math.min(count, MOST_ROWS_IN_TAB))
  return `${rows * ROW_REM + TAB_PANEL_EDGE_REM}rem`
}
