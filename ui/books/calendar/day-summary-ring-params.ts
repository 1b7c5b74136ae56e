/** Lengths in px, angles in degrees. */
export const daySummaryRingParams = {
  diameter: 80,
  thickness: 8,
  centerTextWidth: 48,
  segmentGap: 3.2,
  smallestSegment: 6.4,
  animationDelayMs: 0,
  chartMargin: { top: 0, right: 0, bottom: 0, left: 0 },
} as const
