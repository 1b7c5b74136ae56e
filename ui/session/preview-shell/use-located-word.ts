import { useCallback, useState } from 'react'
import type { WordView } from '@/ui/kit/lists/PreviewWordViewSwitch'
import { useHighlightEnd } from '@/ui/word/tiles/use-highlight-end'
import type { PreviewWord } from './preview-word'

/** Asks for a word to be shown; `nonce` tells one request from the next for the same word. */
export interface LocateRequest {
  readonly wordId: string
  readonly nonce: number
}

interface Located {
  readonly request: LocateRequest | null
  readonly view: WordView
  readonly scrollTo: string | null
  readonly highlighted: string | null
}

/** The word that the list scrolls to, and the one that it shows off for a moment. A word not listed is passed over. */
export function useLocatedWord(
  words: readonly PreviewWord[],
  view: WordView,
  request: LocateRequest | null = null,
) {
  const [located, setLocated] = useState<Located>({ request: null, view, scrollTo: null, highlighted: null })
  if (request && request.nonce !== located.request?.nonce) {
    const listed = words.some(({ id }) => id === request.wordId) ? request.wordId : null
    setLocated({ request, view, scrollTo: listed, highlighted: listed })
  } else if (view !== located.view) {
    // The other view begins at its top.
    setLocated({ ...located, view, scrollTo: null, highlighted: null })
  }

  const { highlighted, scrollTo } = located
  useHighlightEnd(highlighted && `${highlighted} ${located.request?.nonce}`, () =>
    setLocated((now) => ({ ...now, highlighted: null })),
  )

  return {
    highlighted,
    scrollToIndex: scrollTo === null ? null : words.findIndex(({ id }) => id === scrollTo),
    onScrolled: useCallback(() => setLocated((now) => ({ ...now, scrollTo: null })), []),
  }
}
