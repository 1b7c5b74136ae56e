/*
 * Keeps the state of reading through a recap: the words in view, the chosen word and the
 * connection. Both kinds of recap use it. The list reports its visible words, these and the chosen
 * word decide which content is fetched ahead, and being offline blocks any change of the chosen
 * word.
 */
import { useNavigate } from '@tanstack/react-router'
import { useMemo, useRef, useState } from 'react'
import type { RecapWord } from '@/shared/contracts/learning/recap'
import { showErrorToast } from '@/ui/kit/toasts/error-toasts'
import { recapNeighbourDemands } from '@/ui/practice/recap-list/recap-neighbour-demands'
import { useSessionConnectivity } from '@/ui/session/practice-run/use-session-connectivity'
import type { AudioButtonHandle } from '@/ui/word/audio/audio-button-handle'
import { useContentSupplyDemands } from '@/ui/word/supply/use-content-supply-demands'

const NOTICE_PERIOD_MS = 2000
const noWords: readonly RecapWord[] = []

interface RecapReadingOptions {
  /** Under which name the page has content fetched ahead. */
  readonly supplyScope: string
  readonly bookId: string | undefined
  /** Words are being judged on top of the page. */
  readonly suspended: boolean
}

export type RecapReading = ReturnType<typeof useRecapReading>

/** Which word of a recap is read, and what stands in the way of choosing another. */
export function useRecapReading({ supplyScope, bookId, suspended }: RecapReadingOptions) {
  const { isOffline, handleReconnect } = useSessionConnectivity({ enabled: !suspended })
  const [visibleWords, setVisibleWords] = useState(noWords)
  const [selectedWord, setSelectedWord] = useState<RecapWord | null>(null)
  const audioControllerRef = useRef<AudioButtonHandle>(null)
  // Minus infinity makes the first notice pass the period check at any time.
  const lastNoticeAt = useRef(Number.NEGATIVE_INFINITY)
  const navigate = useNavigate()

  function handleSelectWord(word: RecapWord): void {
    if (!isOffline) {
      setSelectedWord(word)
      return
    }
    // After a notice at 0 ms, a press at 1500 ms stays silent and one at 2000 ms shows it again.
    // Silent presses do not move the time, so steady pressing cannot hold the notice back.
    if (Date.now() - lastNoticeAt.current < NOTICE_PERIOD_MS) return
    lastNoticeAt.current = Date.now()
    showErrorToast('网络已断开', { id: 'recap-offline', description: '请等待恢复后再操作' })
  }

  // Demands are worked out anew when the book, the visible words or the chosen word change;
  // without a book the supply stays off.
  useContentSupplyDemands({
    scope: supplyScope,
    enabled: bookId !== undefined,
    demands: useMemo(
      () => recapNeighbourDemands({ bookId, visibleWords, selectedWord }),
      [bookId, visibleWords, selectedWord],
    ),
  })

  return {
    bookId,
    isOffline,
    audioControllerRef,
    selectedWord,
    handleSelectWord,
    handleVisibleWordsChange(words: readonly RecapWord[]): void {
      // Taken over offline too, although no first word is chosen then.
      setVisibleWords(words)
      // A word that a filter hides stays the one that is read.
      if (!isOffline) setSelectedWord((selected) => selected ?? words[0] ?? null)
    },
    returnToBookPlan: () => void navigate({ to: '/book-plan' }),
    // Rejects when the connection is still gone, so that the caller can tell a failed attempt from
    // a successful one.
    async handleReconnect(): Promise<void> {
      if (!(await handleReconnect())) throw new Error('仍未连上网络')
    },
  }
}
