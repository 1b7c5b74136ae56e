/*
 * Sends adds and removals of notebook entries to the server and carries each result to the caches
 * and the toasts. The shared state is a store with three sets of target keys: a request enters its
 * key before its first await, so a second press finds it there and is turned away. Once the server
 * has answered, the sets are changed first, then the cached data, and then the learner is told. A
 * removal ends in an undo toast, whose action adds the same target again as a new entry.
 */
import type { QueryClient } from '@tanstack/react-query'
import { toast } from 'sonner'
import { createStore } from 'zustand'
import { showAddFailureToast, showFailureToast } from './add-failure-toast'
import { addEntry, removeEntry } from './entry-requests'
import { patchVocabularyListCaches } from './list-caches'
import { invalidateMembership, invalidateMembershipBesideLists } from './membership'
import type {
  AddRequest,
  NotebookSource,
  NotebookTarget,
  RemoveRequest,
  StoredEntry,
} from './notebook-target'
import {
  removalUndoTexts,
  vocabularyAddedTitle,
  vocabularyAddedToastMs,
  vocabularyRemovedTitle,
} from './notebook-texts'
import { patchRecapCaches } from './recap-caches'
import { rememberEntry } from './remembered-entries'
import { showUndoToast } from './undo-toast'

export interface NotebookOptions {
  /** For requests that don't say themselves where the learner met the content. */
  readonly defaultSource?: NotebookSource
  /**
   * Both toasts appear unless set to false, since an absent value is read as true. For a removal,
   * false here also takes away the undo, which lives in that toast.
   */
  readonly showSuccessToast?: boolean
  readonly showErrorToast?: boolean
  /**
   * Runs for a plain add only; an entry brought back by undo goes to the request's `onUndoSuccess`
   * instead.
   */
  readonly onSuccess?: (entry: StoredEntry, request: AddRequest) => void
  readonly onError?: (error: unknown, request: AddRequest) => void
}

/**
 * The unsuccessful form means that no request was sent. A request that fails rejects the promise,
 * so callers need to handle both.
 */
export type AddOutcome =
  | { readonly success: true; readonly data: StoredEntry }
  | { readonly success: false; readonly alreadyAdded: boolean }

export interface RemoveOutcome {
  readonly success: boolean
}

/**
 * Content 7 of type word gives `word:7`, so the same id under another type keeps its own state.
 */
export const targetKeyOf = ({ targetType, contentId }: NotebookTarget) => `${targetType}:${contentId}`

/** Keys of targets: those with a request under way, and those that were added here. */
export interface TargetStates {
  readonly adding: ReadonlySet<string>
  readonly removing: ReadonlySet<string>
  readonly added: ReadonlySet<string>
}

/**
 * Each field falls back by itself: a request with only a book and defaults with only day 3 give
 * that book and day 3. Null falls back too, but day 0 stands.
 */
function sourceOf(request: NotebookSource, defaults: NotebookSource = {}): NotebookSource {
  return {
    contentSource: request.contentSource ?? defaults.contentSource,
    sourceBookId: request.sourceBookId ?? defaults.sourceBookId,
    sourceDayNumber: request.sourceDayNumber ?? defaults.sourceDayNumber,
    sourceSide: request.sourceSide ?? defaults.sourceSide,
  }
}

/** Adds to the notebook and removes from it for one view, never twice at once for the same target. */
export function createNotebookChanges(client: QueryClient) {
  const states = createStore<TargetStates>(() => ({
    adding: new Set(),
    removing: new Set(),
    added: new Set(),
  }))

  function put(name: keyof TargetStates, key: string, isIn: boolean) {
    // The set is copied because `useAddToVocabulary` memoizes its answers by the identity of the
    // sets; one changed in place would leave them stale.
    const keys = new Set(states.getState()[name])
    if (isIn) keys.add(key)
    else keys.delete(key)
    states.setState({ [name]: keys })
  }

  /** Of one bookmark, no list of words is read anew. */
  function tellLists(target: NotebookTarget, entryId: string | null) {
    // Both calls return at once for a target that is not a word. A null id marks the word as
    // having no entry.
    patchRecapCaches(client, target, entryId)
    rememberEntry(client, target, entryId)
  }

  async function add(request: AddRequest, options: NotebookOptions): Promise<AddOutcome> {
    const key = targetKeyOf(request)
    const { adding, added } = states.getState()
    if (adding.has(key) || added.has(key)) return { success: false, alreadyAdded: added.has(key) }
    put('adding', key, true)
    let data: StoredEntry
    try {
      data = await addEntry(request, sourceOf(request, options.defaultSource))
    } catch (error) {
      if (options.showErrorToast ?? true) showAddFailureToast(error, request)
      options.onError?.(error, request)
      throw error
    } finally {
      // Frees the key after a failure too, so the learner can try again. After a success no await
      // comes before `added` takes the key, so no other press slips in between.
      put('adding', key, false)
    }
    put('added', key, true)
    tellLists(request, data.id)
    void invalidateMembership(client)
    if (options.showSuccessToast ?? true) {
      toast(request.successTitle ?? vocabularyAddedTitle, {
        description: request.successDescription ?? `${request.label ?? '内容'} ${vocabularyAddedTitle}`,
        duration: vocabularyAddedToastMs,
      })
    }
    options.onSuccess?.(data, request)
    return { success: true, data }
  }

  /** The new entry says where the removed one came from, and nothing that this view would say of others. */
  async function addAgain(request: RemoveRequest, { defaultSource }: NotebookOptions): Promise<void> {
    const contentSource = request.contentSource ?? defaultSource?.contentSource
    // Book, day and side come from the request alone: if the view's default is day 3 and the
    // request names no day, none is sent. Only `contentSource` may come from the defaults.
    const entry = await addEntry(request, { ...sourceOf(request), contentSource })
    put('added', targetKeyOf(request), true)
    tellLists(request, entry.id)
    void invalidateMembership(client)
    request.onUndoSuccess?.(entry)
  }

  async function remove(request: RemoveRequest, options: NotebookOptions): Promise<RemoveOutcome> {
    const key = targetKeyOf(request)
    if (states.getState().removing.has(key)) return { success: false }
    put('removing', key, true)
    try {
      await removeEntry(request.vocabularyId)
    } catch (error) {
      if (options.showErrorToast ?? true) {
        showFailureToast(error, request, {
          title: '移除失败',
          description: '从生词本移除时出错，稍后重试',
        })
      }
      throw error
    } finally {
      put('removing', key, false)
    }
    // Without this, `add` would refuse the target as already added.
    put('added', key, false)
    patchVocabularyListCaches(client, [request.vocabularyId], { kind: 'remove' })
    tellLists(request, null)
    void invalidateMembershipBesideLists(client)
    if (options.showSuccessToast ?? true) {
      showUndoToast({
        title: request.successTitle ?? vocabularyRemovedTitle,
        description:
          request.successDescription ?? (request.label && `${request.label} ${vocabularyRemovedTitle}`),
        ...removalUndoTexts,
        // The promise is handed on so that the toast can wait for it: a rejection makes it offer
        // the undo again.
        onUndo: () => addAgain(request, options),
      })
    }
    return { success: true }
  }

  return {
    states,
    add,
    remove,
    // These two change only the set; no request is sent and no cache is touched.
    markAdded: (target: NotebookTarget) => put('added', targetKeyOf(target), true),
    markRemoved: (target: NotebookTarget) => put('added', targetKeyOf(target), false),
  }
}
