import type { PanelSizeRange } from './panel-sizes'

const LIST_MIN_PX = 240
const LIST_MAX_PX = 320

/** The list of a workbench: its limits are lengths, since its rows are. */
export function workbenchListRange(workspaceWidth: number): PanelSizeRange {
  const percentOf = (px: number) => (workspaceWidth > 0 ? (px / workspaceWidth) * 100 : 0)
  const min = percentOf(LIST_MIN_PX)
  return { defaultSize: min, minSize: min, maxSize: percentOf(LIST_MAX_PX) }
}

export const workbenchAuxRange: PanelSizeRange = { defaultSize: 30, minSize: 24, maxSize: 35 }
