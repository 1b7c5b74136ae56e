// NOT BUILT
import type {
  AddRequest,
  NotebookSource,
  NotebookTarget,
  RemoveRequest,
  StoredEntry,
} from './notebook-target'

export interface NotebookOptions {
  readonly defaultSource?: NotebookSource
  readonly showSuccessToast?: boolean
  readonly showErrorToast?: boolean
  readonly onSuccess?: (entry: StoredEntry, request: AddRequest) => void
  readonly onError?: (error: unknown, request: AddRequest) => void
}

export type AddOutcome =
  | { readonly success: true; readonly data: StoredEntry }
  | { readonly success: false; readonly alreadyAdded: boolean }

export interface NotebookActions {
  readonly addToVocabulary: (request: AddRequest) => Promise<AddOutcome>
  readonly removeFromVocabulary: (request: RemoveRequest) => Promise<{ readonly success: boolean }>
  readonly isAddingToVocabulary: (target: NotebookTarget) => boolean
  readonly isRemovingFromVocabulary: (target: NotebookTarget) => boolean
  readonly isVocabularyPending: (target: NotebookTarget) => boolean
  readonly hasAddedToVocabulary: (target: NotebookTarget) => boolean
  readonly markAddedToVocabulary: (target: NotebookTarget) => void
}

export function useAddToVocabulary(_options: NotebookOptions = {}): NotebookActions {
  return {
    addToVocabulary: () => Promise.resolve({ success: false, alreadyAdded: false }),
    removeFromVocabulary: () => Promise.resolve({ success: false }),
    isAddingToVocabulary: () => false,
    isRemovingFromVocabulary: () => false,
    isVocabularyPending: () => false,
    hasAddedToVocabulary: () => false,
    markAddedToVocabulary() {},
  }
}
