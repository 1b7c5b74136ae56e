/*
 * Turns a right click on a sentence into a lookup of the word under the pointer. The handler finds
 * the token, marks it, asks the server by token index and then opens a popover, offers a search or
 * shows a failure. The page's single highlight doubles as the sign of the current request: an
 * answer whose mark is gone is dropped. The provider supplies the source that is attached to the
 * popover's source as its owner.
 */
import { useQueryClient } from '@tanstack/react-query'
import { createContext, type MouseEvent, type ReactNode, useContext, useEffect, useRef } from 'react'
import { toast } from 'sonner'
import {
  type MarkupSource,
  type SentenceKind,
  withSentenceSourceOwner,
} from '@/shared/contracts/content/markup-source'
import { httpStatusOf } from '@/ui/core/failures/error-detail'
import { normalizeError } from '@/ui/core/failures/normalize-error'
import { useOpenMarkupPopover } from '@/ui/word/links/use-open-markup-popover'
import { clearLookupHighlight, type LookupHighlight, showLookupHighlight } from './lookup-highlight'
import { showMissingWordToast } from './missing-word-toast'
import { pointedToken } from './pointed-token'
import { sentenceWordQuery } from './sentence-word'

const SourceContext = createContext<MarkupSource | null>(null)

interface SentenceSourceProviderProps {
  readonly source: MarkupSource | null | undefined
  readonly children: ReactNode
}

/** Tells the sentences inside where their word was opened from. */
export function SentenceSourceProvider({ source = null, children }: SentenceSourceProviderProps) {
  return <SourceContext value={source}>{children}</SourceContext>
}

export interface LookedUpSentence {
  /** As the element shows it. Pieces of it say where they begin in `data-sentence-start`. */
  readonly text: string
  readonly sentenceKind: SentenceKind
  readonly sentenceId: string
  readonly zoneBookId: string | null | undefined
}

/** Opens the word of a sentence that is pressed with the right mouse button. */
export function useSentenceWordLookup(sentence: LookedUpSentence): (event: MouseEvent<HTMLElement>) => void {
  const { text, sentenceKind, sentenceId, zoneBookId } = sentence
  const client = useQueryClient()
  const openPopover = useOpenMarkupPopover()
  const owner = useContext(SourceContext)
  const lastHighlight = useRef<LookupHighlight | null>(null)
  // The ref is read at unmount, so the latest mark is the one cleared. If another sentence has
  // marked a word since, clear leaves that mark alone.
  useEffect(() => () => lastHighlight.current?.clear(), [])

  return (event) => {
    event.preventDefault()
    // Comes before the checks below, so a click between words also drops the former mark, and with
    // it the wish for a pending answer.
    clearLookupHighlight()
    if (!zoneBookId) return
    // currentTarget is only set while the event is being handled, so the element is taken out
    // before the request.
    const { currentTarget: anchor, clientX, clientY } = event
    const pointed = pointedToken(anchor, text, clientX, clientY)
    if (!pointed) return
    const { token, ranges } = pointed
    const highlight = showLookupHighlight(ranges)
    lastHighlight.current = highlight
    const place = {
      source_id: sentenceId,
      source_sentence_kind: sentenceKind,
      source_token_index: token.index,
      source_zone_book_id: zoneBookId,
    }
    const openWord = (targetId: string) => {
      const target = { identifier: token.text, targetType: 'word', targetId } as const
      const source = withSentenceSourceOwner(place, owner)
      // When no popover opens, nothing would call onDismiss, so the mark is cleared here.
      if (!openPopover(target, anchor, undefined, { source, onDismiss: highlight.clear })) highlight.clear()
    }

    /** Whoever looks up another word, or leaves this sentence, takes the mark away and wants no answer. */
    const whileWanted = (show: () => void) => {
      // After clicks on token 0 and then 5, the highlight of 0 is no longer the registered one:
      // its answer shows nothing, and its clear doesn't touch the mark of 5.
      if (highlight.isShown() && anchor.isConnected) show()
      else highlight.clear()
    }
    // The failure handler is the second argument of then, so it covers the request but not an
    // error thrown while the answer is shown.
    client.fetchQuery(sentenceWordQuery({ sentenceKind, sentenceId, tokenIndex: token.index })).then(
      ({ kind, word_id: wordId }) =>
        whileWanted(() => {
          if (kind === 'not_in_library' || !wordId) showMissingWordToast(token.text, highlight.clear)
          else openWord(wordId)
        }),
      (error: unknown) =>
        whileWanted(() => {
          highlight.clear()
          toast(httpStatusOf(error) === 404 ? '这个词暂时查不了' : normalizeError(error).userMessage)
        }),
    )
  }
}
