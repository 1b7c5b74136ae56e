/** The inspector beside the word. Its sections come and go together; each can be folded by itself. */
export interface RecapInspectorState {
  readonly isNarrow: boolean
  /** Where there is room for it. */
  readonly opensWide: boolean
  /** Where there is none it covers part of the word, so it never stays open from elsewhere. */
  readonly opensNarrow: boolean
  readonly expanded: { readonly root: boolean; readonly sentences: boolean }
}

export type InspectorSectionId = keyof RecapInspectorState['expanded']

const bothExpanded = { root: true, sentences: true }

export const startInspector = (isCompact: boolean): RecapInspectorState => ({
  isNarrow: false,
  opensWide: !isCompact,
  opensNarrow: false,
  expanded: bothExpanded,
})

export const isInspectorOpen = ({ isNarrow, opensWide, opensNarrow }: RecapInspectorState): boolean =>
  isNarrow ? opensNarrow : opensWide

/** What was opened for want of room closes, and what the learner had before comes back. */
export const fitInspector = (state: RecapInspectorState, isNarrow: boolean): RecapInspectorState => ({
  ...state,
  isNarrow,
  opensNarrow: false,
})

export function toggleInspector(state: RecapInspectorState): RecapInspectorState {
  const opens = !isInspectorOpen(state)
  return {
    ...state,
    ...(state.isNarrow ? { opensNarrow: opens } : { opensWide: opens }),
    expanded: opens ? bothExpanded : state.expanded,
  }
}

export const expandSection = (
  state: RecapInspectorState,
  section: InspectorSectionId,
  isExpanded: boolean,
): RecapInspectorState => ({ ...state, expanded: { ...state.expanded, [section]: isExpanded } })
