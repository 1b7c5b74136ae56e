import { useQueryClient } from '@tanstack/react-query'
import { useRef } from 'react'
import { isUuid } from '@/shared/contracts/ids/uuid'
import { isOverlayOpen } from '@/ui/core/keys/overlays'
import { Button } from '@/ui/kit/buttons/Button'
import { InlineFeedback } from '@/ui/kit/feedback/InlineFeedback'
import { CardsIcon } from '@/ui/kit/icons/icons'
import type { WordView } from '@/ui/kit/lists/PreviewWordViewSwitch'
import { useKeptFocus } from '@/ui/kit/surfaces/use-kept-focus'
import { rowsFromSight, scrollViewportOf } from '@/ui/session/list-judging/list-cursor'
import { PreviewListJudgmentFrame } from '@/ui/session/list-judging/PreviewListJudgmentFrame'
import { SessionPreviewWordList } from '@/ui/session/preview-shell/SessionPreviewWordList'
import { changeHideDone } from '@/ui/session/queues/hide-done'
import type { useCandidatePage } from './use-candidate-page'

const noCandidates = {
  icon: CardsIcon,
  title: '这本词书暂时没有可练的词',
  description: '换一个方案，或在「跳过这些词」里改成不跳过。',
}
/** The option itself is changed in a session, and without words none can begin. */
const allHidden = {
  ...noCandidates,
  description: '「隐藏已做」开着，做过的词没有列出来。',
  action: <ShowDoneButton />,
}

interface CandidateListProps
  extends Pick<ReturnType<typeof useCandidatePage>, 'pages' | 'page' | 'judgment' | 'list'> {
  readonly bookId: string
  readonly view: WordView
}

/** One page of words, to look at and to judge. */
export function CandidateList(props: CandidateListProps) {
  const listRef = useRef<HTMLDivElement>(null)
  // Whoever turns the page from one of its words goes on with the first word of the next, with its tiles, or with the
  // button that tries again.
  useKeptFocus(() => {
    if (isOverlayOpen()) return
    const list = listRef.current
    const next = rowsFromSight(list)[0] ?? scrollViewportOf(list) ?? list?.querySelector('button')
    next?.focus({ preventScroll: true })
  })
  return (
    <div ref={listRef} className="contents">
      <CandidateWords {...props} />
    </div>
  )
}

function CandidateWords({ bookId, view, pages, page, judgment, list }: CandidateListProps) {
  if (pages.error) return <InlineFeedback message="单词列表加载失败" onAction={pages.refetch} />

  const canJudge = isUuid(bookId)
  const shown = {
    host: 'practice-preview',
    words: list.visibleWords,
    view,
    display: list.display,
    empty: pages.hidesDone ? allHidden : noCandidates,
  } as const
  if (pages.isLoading) return <SessionPreviewWordList {...shown} pending={{ selection: canJudge }} />
  if (!canJudge) return <SessionPreviewWordList {...shown} />
  return (
    <PreviewListJudgmentFrame
      // Another page begins at its top, with nothing ticked.
      key={`${pages.chainKey} ${page}`}
      bookId={bookId}
      rows={list.visibleWords}
      judgment={judgment}
    >
      {(interaction) => <SessionPreviewWordList {...shown} listInteraction={interaction} />}
    </PreviewListJudgmentFrame>
  )
}

function ShowDoneButton() {
  const client = useQueryClient()
  return (
    <Button type="button" variant="outline" onClick={() => void changeHideDone(client, false)}>
      关闭「隐藏已做」
    </Button>
  )
}
