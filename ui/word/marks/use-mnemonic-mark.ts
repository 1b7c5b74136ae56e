import { useIsFetching, useIsMutating, useQuery, useQueryClient } from '@tanstack/react-query'
import { useMarkContext } from '@/ui/word/links/mark-context'
import { mnemonicMarksQuery } from './mark-queries'
import { mnemonicWriteKey, toggleMnemonicMark } from './mnemonic-mark'
import { markRevokeImpactKey } from './revoke-decision'
import type { MarkScene } from './write-marks'

export interface MnemonicMarkOptions extends Partial<Pick<MarkScene, 'source' | 'beforeRevoke'>> {
  /** Missing where there is no word. */
  readonly wordId: string | null | undefined
}

/** Whether a word has its mnemonic mark, and the way to change that. */
export function useMnemonicMark({ wordId, source, beforeRevoke }: MnemonicMarkOptions) {
  const client = useQueryClient()
  const { context } = useMarkContext()
  const word = wordId ?? ''
  const { data, isSuccess, isError, refetch } = useQuery(mnemonicMarksQuery([word]))
  const mutationKey = mnemonicWriteKey(word)
  // Before a mark goes away, the server is asked what that costs.
  const impact = { queryKey: markRevokeImpactKey({ markKind: 'mnemonic', wordId: word }) }
  const isAsking = useIsFetching(impact) > 0
  const isSending = useIsMutating({ mutationKey }) > 0
  const isMarked = word && isSuccess ? data.items.some((mark) => mark.word_id === word) : undefined
  return {
    /** Undefined while it is not known. */
    isMarked,
    isPending: isAsking || isSending,
    isReady: !word || isSuccess,
    isError: word !== '' && isError,
    retry: () => void refetch(),
    toggle() {
      // Two presses may come before the first has been drawn.
      if (isMarked === undefined || client.isMutating({ mutationKey }) + client.isFetching(impact) > 0) return
      void toggleMnemonicMark({ client, context, source, beforeRevoke }, word, !isMarked)
    },
  }
}
