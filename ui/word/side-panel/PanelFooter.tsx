/*
 * Turns the state of a panel's bookmark, note and mnemonic mark into the props of the shared
 * action bar. The bookmark comes from the caller complete with its toggle, while the mark is
 * looked up here by word id and gets the revoke confirmation handed in.
 */
import type { ReactNode } from 'react'
import type { MarkupSource } from '@/shared/contracts/content/markup-source'
import { WordActionBar } from '@/ui/word/actions/WordActionBar'
import { useMarkRevokeConfirmation } from '@/ui/word/marks/revoke-decision'
import { useMnemonicMark } from '@/ui/word/marks/use-mnemonic-mark'

/**
 * The caller owns this state: a press only calls onToggle, and the button changes once new props
 * arrive.
 */
export interface SidePanelBookmark {
  readonly isFavorite: boolean
  readonly isPending: boolean
  readonly onToggle: () => void
}

interface PanelFooterProps {
  readonly bookmark: SidePanelBookmark | undefined
  readonly hasNote: boolean
  /** The word that can get a mnemonic mark. */
  readonly markedWordId: string | undefined
  readonly contentSource: MarkupSource | null | undefined
  readonly trailing: ReactNode
}

/** What can be done with the word or root of the panel. */
export function PanelFooter({ bookmark, hasNote, markedWordId, contentSource, trailing }: PanelFooterProps) {
  const beforeRevoke = useMarkRevokeConfirmation()
  // Called even without a markedWordId, since hooks must run in the same order on each render. The
  // bar then gets no mnemonic at all, whatever this returns. An isMarked that isn't known yet
  // counts as not marked.
  const mark = useMnemonicMark({ wordId: markedWordId, source: contentSource, beforeRevoke })
  return (
    <WordActionBar
      variant="side-panel"
      note={hasNote}
      bookmark={
        bookmark && {
          added: bookmark.isFavorite,
          pending: bookmark.isPending,
          onToggle: bookmark.onToggle,
        }
      }
      mnemonic={
        markedWordId === undefined
          ? undefined
          : {
              marked: mark.isMarked ?? false,
              pending: mark.isPending,
              unavailable: mark.isError,
              onRetry: mark.retry,
              onToggle: mark.toggle,
            }
      }
      trailing={trailing}
    />
  )
}
