import { useLayoutEffect, useState } from 'react'
import { createStore, useStore } from 'zustand'
import type { NotebookSource, NotebookTarget } from '@/ui/word/notebook/notebook-target'
import { useAddToVocabulary } from '@/ui/word/notebook/use-add-to-vocabulary'

export interface ToggledEntry extends Partial<NotebookTarget>, NotebookSource {
  /** The entry that the caller knows of; null when it is not in the notebook. */
  readonly vocabularyId: string | null
  readonly label: string
}

export interface VocabularyToggle {
  readonly isFavorite: boolean
  readonly isPending: boolean
  readonly toggle: () => void
}

interface KnownEntry {
  readonly toldByCaller: string | null
  readonly current: string | null
}

/** What was learned of the notebook's entries. Rows that come and go share one. */
export const createKnownEntries = () => createStore<Readonly<Record<string, KnownEntry>>>(() => ({}))
export type KnownEntries = ReturnType<typeof createKnownEntries>

/**
 * Whether a word or root is in the notebook, and the way in and out. What was learned of each holds until the caller
 * tells something new of it, so that it is still right when the learner comes back to a word.
 */
export function useVocabularyToggle(entry: ToggledEntry, shared?: KnownEntries): VocabularyToggle {
  const { targetType, contentId, vocabularyId, ...request } = entry
  const notebook = useAddToVocabulary()
  const [own] = useState(createKnownEntries)
  const entries = shared ?? own
  const target = targetType && contentId ? { targetType, contentId } : null
  const key = `${targetType}:${contentId}`

  const known = useStore(entries, (latest) => latest[key])
  const isNews = (known?.toldByCaller ?? null) !== vocabularyId
  const current = known && !isNews ? known.current : vocabularyId
  useLayoutEffect(() => {
    if (isNews) entries.setState({ [key]: { toldByCaller: vocabularyId, current: vocabularyId } })
  }, [entries, key, isNews, vocabularyId])

  /** Only of this target, whatever is shown by then. */
  const learn = (id: string | null) =>
    entries.setState((latest) => ({
      [key]: { toldByCaller: latest[key]?.toldByCaller ?? null, current: id },
    }))

  async function add(added: NotebookTarget) {
    // It may have been added here before, and taken out beside another text.
    notebook.markRemovedFromVocabulary(added)
    const outcome = await notebook.addToVocabulary({ ...request, ...added })
    if (outcome.success) learn(outcome.data.id)
  }

  async function remove(removed: NotebookTarget, id: string) {
    learn(null)
    let isRemoved = false
    try {
      const outcome = await notebook.removeFromVocabulary({
        ...request,
        ...removed,
        vocabularyId: id,
        onUndoSuccess: (restored) => learn(restored.id),
      })
      isRemoved = outcome.success
    } finally {
      learn(isRemoved ? null : id)
    }
  }

  return {
    isFavorite: current !== null,
    isPending: target !== null && notebook.isVocabularyPending(target),
    toggle() {
      if (!target) return
      const change = current === null ? add(target) : remove(target, current)
      // The notebook has told the learner of its failure.
      change.catch(() => {})
    },
  }
}
