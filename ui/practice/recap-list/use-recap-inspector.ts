/*
 * Holds the inspector's state and hands out whether it is open, a toggle, and the props of its two
 * sections. The rules live in the functions of recap-inspector-state: each event passes the state
 * before it through one of them.
 */
import { type RefObject, useState } from 'react'
import { useLocalPreferencesStore } from '@/ui/core/preferences/preferences-store'
import { useWorkspaceNarrow } from '@/ui/kit/columns/use-workspace-narrow'
import {
  expandSection,
  fitInspector,
  type InspectorSectionId,
  isInspectorOpen,
  startInspector,
  toggleInspector,
} from './recap-inspector-state'

/** Starts as the settings say, and then follows the learner and the room there is. */
export function useRecapInspector(workspaceRef: RefObject<HTMLElement | null>) {
  // The preference is read once, at the first render; a later change of the setting doesn't alter
  // an inspector that is already mounted.
  const [state, setState] = useState(() =>
    startInspector(useLocalPreferencesStore.getState().learning.recap_compact_mode),
  )
  useWorkspaceNarrow(workspaceRef, (isNarrow) => setState((before) => fitInspector(before, isNarrow)))

  const section = (id: InspectorSectionId) => ({
    expanded: state.expanded[id],
    // Works from the state before, so that changes made in one batch don't overwrite each other.
    onExpandedChange: (isExpanded: boolean) => setState((before) => expandSection(before, id, isExpanded)),
  })
  return {
    isOpen: isInspectorOpen(state),
    toggle: () => setState(toggleInspector),
    sections: { root: section('root'), sentences: section('sentences') },
  }
}
