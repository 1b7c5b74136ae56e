/** In percent of the group or canvas. */
export interface PanelSizeRange {
  readonly defaultSize: number
  readonly minSize: number
  readonly maxSize: number
}

export const panelSizePresets = {
  'vocabulary-main': { defaultSize: 65, minSize: 55, maxSize: 70 },
  'vocabulary-detail': { defaultSize: 35, minSize: 30, maxSize: 45 },
} as const satisfies Record<string, PanelSizeRange>

export type PanelSizePreset = keyof typeof panelSizePresets

/** The panels of a group, in order. The last one comes and goes. */
export const panelColumnSets = {
  vocabulary: ['vocabulary-main', 'vocabulary-detail'],
} as const satisfies Record<string, readonly PanelSizePreset[]>

export type PanelColumnSet = keyof typeof panelColumnSets
