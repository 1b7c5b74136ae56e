/** From no words to the most. */
export const heatmapLevelClasses = [
  'bg-heatmap-level-0',
  'bg-heatmap-level-1',
  'bg-heatmap-level-2',
  'bg-heatmap-level-3',
  'bg-heatmap-level-4',
] as const

export type HeatmapLevel = 0 | 1 | 2 | 3 | 4
