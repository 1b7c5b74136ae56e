/*
 * Draws the words of a preview, or what takes their place. Loading comes first, then the words,
 * then `empty`, so a list that still loads is never announced as empty. ListedWords gathers
 * columns, concealment and the located word into one set of props that the table and the grid
 * share, so both views behave alike.
 */
import { type ComponentProps, useMemo } from 'react'
import { useIsPageOnline } from '@/ui/core/connectivity/network-status'
import { Empty, type EmptyProps } from '@/ui/kit/feedback/Empty'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import type { WordView } from '@/ui/kit/lists/PreviewWordViewSwitch'
import type { ListInteraction } from '@/ui/session/list-judging/PreviewListJudgmentFrame'
import { useInfoColumns } from '@/ui/word/columns/use-info-columns'
import { PreviewWordGrid } from './PreviewWordGrid'
import { PreviewWordSkeleton } from './PreviewWordSkeleton'
import { PreviewWordTable } from './PreviewWordTable'
import { type PreviewHost, usePreviewConceal } from './preview-view-state'
import type { PreviewWord } from './preview-word'
import type { PreviewWordViewProps } from './preview-word-view'
import { type LocateRequest, useLocatedWord } from './use-located-word'
import type { PreviewListDisplay } from './use-session-preview-list'

export interface SessionPreviewWordListProps {
  readonly host: PreviewHost
  readonly words: readonly PreviewWord[]
  readonly view: WordView
  readonly display: PreviewListDisplay
  /** What stands in place of the words when there are none. */
  readonly empty?: Extract<EmptyProps, { readonly variant?: 'panel' }>
  readonly locateRequest?: LocateRequest | null
  /** In which book to look up what the page doesn't know of a word. */
  readonly bodyFetch?: PreviewWordViewProps['bodyFetch']
  readonly listInteraction?: ListInteraction | undefined
  readonly canSelect?: PreviewWordViewProps['canSelect']
  /** The page still loads; `selection`: its words will have checkboxes. */
  readonly pending?: { readonly selection: boolean } | undefined
}

/** The words of a session before it begins, as rows or as tiles. */
export function SessionPreviewWordList(props: SessionPreviewWordListProps) {
  const { view, display, pending, words, empty } = props
  if (pending) {
    return <PendingWords view={view} visibleColumns={display.visible} selection={pending.selection} />
  }
  // Without words and without `empty`, nothing is drawn.
  return words.length > 0 ? <ListedWords {...props} /> : empty && <Empty fill {...empty} />
}

function PendingWords(props: ComponentProps<typeof PreviewWordSkeleton>) {
  // Asked only while the page loads: words that are already listed stay when the connection drops.
  return useIsPageOnline() ? (
    <PreviewWordSkeleton {...props} />
  ) : (
    <InlineFeedback message="网络连接已断开，恢复后继续加载" />
  )
}

/**
 * A component of its own, so its hooks run only while there are words. What it remembers of
 * `locateRequest` goes when the list empties or loads again; a request still passed in after that
 * is carried out anew.
 */
function ListedWords({
  host,
  words,
  view,
  display: { visible, factsOf },
  locateRequest,
  bodyFetch,
  listInteraction,
  canSelect,
}: SessionPreviewWordListProps) {
  const [concealed] = usePreviewConceal(host)
  // Stays the same array as long as `words` does, for the hooks that compare it.
  const ids = useMemo(() => words.map(({ id }) => id), [words])
  const props: PreviewWordViewProps = {
    words,
    info: useInfoColumns({ visible, ids, factsOf }),
    concealed,
    located: useLocatedWord(words, view, locateRequest),
    bodyFetch,
    interaction: listInteraction,
    canSelect,
  }
  // The located word is kept above both views, so it outlives a switch between them.
  return view === 'list' ? <PreviewWordTable {...props} /> : <PreviewWordGrid {...props} />
}
