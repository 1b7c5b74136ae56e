export interface WidthBandParams {
  readonly thresholdPx: number
  /** How much wider than the threshold a narrow element must become to count as wide again. */
  readonly hysteresisPx: number
}

export const workspaceNarrowBand: WidthBandParams = { thresholdPx: 1024, hysteresisPx: 32 }

/** Wide enough for the sidebar means that the workspace beside it is certain to count as wide. */
export const sidebarNarrowBand: WidthBandParams = {
  thresholdPx: workspaceNarrowBand.thresholdPx + workspaceNarrowBand.hysteresisPx,
  hysteresisPx: 32,
}

/** Whether an element counts as narrow; before its first measurement `wasNarrow` is null. */
export function isNarrowWidth(
  widthPx: number,
  wasNarrow: boolean | null,
  { thresholdPx, hysteresisPx }: WidthBandParams,
): boolean {
  return wasNarrow ? widthPx <= thresholdPx + hysteresisPx : widthPx < thresholdPx
}
