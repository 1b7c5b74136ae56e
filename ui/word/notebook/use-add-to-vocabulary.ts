import { useQueryClient } from '@tanstack/react-query'
import { useLayoutEffect, useMemo, useRef } from 'react'
import { useStore } from 'zustand'
import {
  type AddOutcome,
  createNotebookChanges,
  type NotebookOptions,
  type RemoveOutcome,
  targetKeyOf,
} from './notebook-changes'
import type { AddRequest, NotebookTarget, RemoveRequest } from './notebook-target'

export interface NotebookActions {
  readonly addToVocabulary: (request: AddRequest) => Promise<AddOutcome>
  readonly removeFromVocabulary: (request: RemoveRequest) => Promise<RemoveOutcome>
  readonly isAddingToVocabulary: (target: NotebookTarget) => boolean
  readonly isRemovingFromVocabulary: (target: NotebookTarget) => boolean
  readonly isVocabularyPending: (target: NotebookTarget) => boolean
  /** Whether this view added it; what was in the notebook before, the view knows from its own data. */
  readonly hasAddedToVocabulary: (target: NotebookTarget) => boolean
  readonly markAddedToVocabulary: (target: NotebookTarget) => void
  /** The view has learned that it was taken out elsewhere; until then it is not added a second time. */
  readonly markRemovedFromVocabulary: (target: NotebookTarget) => void
}

/** The one way by which a screen puts a word or root into the notebook, or takes it out. */
export function useAddToVocabulary(options: NotebookOptions = {}): NotebookActions {
  const client = useQueryClient()
  const changes = useMemo(() => createNotebookChanges(client), [client])
  const { adding, removing, added } = useStore(changes.states)
  const latestOptions = useRef(options)
  useLayoutEffect(() => {
    latestOptions.current = options
  })
  return useMemo(() => {
    const isAdding = (target: NotebookTarget) => adding.has(targetKeyOf(target))
    const isRemoving = (target: NotebookTarget) => removing.has(targetKeyOf(target))
    return {
      addToVocabulary: (request) => changes.add(request, latestOptions.current),
      removeFromVocabulary: (request) => changes.remove(request, latestOptions.current),
      isAddingToVocabulary: isAdding,
      isRemovingFromVocabulary: isRemoving,
      isVocabularyPending: (target) => isAdding(target) || isRemoving(target),
      hasAddedToVocabulary: (target) => added.has(targetKeyOf(target)),
      markAddedToVocabulary: changes.markAdded,
      markRemovedFromVocabulary: changes.markRemoved,
    }
  }, [changes, adding, removing, added])
}
