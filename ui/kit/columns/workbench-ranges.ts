import type { PanelSizeRange } from './panel-sizes'

const LIST_MIN_PX = 240
const LIST_MAX_PX = 320
/** As wide as what stands in the side column is at least. It grows with the text. */
const AUX_MIN_REM = 12

const percentOf = (px: number, workspaceWidth: number) =>
  workspaceWidth > 0 ? (px / workspaceWidth) * 100 : 0

/** The list of a workbench: its limits are lengths, since its rows are. */
export function workbenchListRange(workspaceWidth: number): PanelSizeRange {
  const min = percentOf(LIST_MIN_PX, workspaceWidth)
  return { defaultSize: min, minSize: min, maxSize: percentOf(LIST_MAX_PX, workspaceWidth) }
}

export function workbenchAuxRange(workspaceWidth: number, rootFontSize: number): PanelSizeRange {
  const least = percentOf(AUX_MIN_REM * rootFontSize, workspaceWidth)
  return { defaultSize: 30, minSize: Math.max(24, least), maxSize: 35 }
}
