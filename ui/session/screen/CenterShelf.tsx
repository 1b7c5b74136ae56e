/*
 * Puts together what stands below the word: a prompt, the shelf of buttons and the finishing hint.
 * It holds no state of its own: `shelf` says what is on offer, `center` decides between judging
 * and seen mode, and the buttons call back into `actions`.
 */
import { SessionActionShelf } from '@/ui/session/canvas/SessionActionShelf'
import { FinishHint } from './finish-nudge'
import type { SessionCenter } from './session-center'
import type { WordActions } from './word-actions'
import type { WordShelf } from './word-shelf'

interface CenterShelfProps {
  readonly center: SessionCenter
  readonly shelf: WordShelf
  readonly actions: WordActions
  readonly settledConfirmationSeq: number | null
  readonly isHinted: boolean
  readonly isEmphasized: boolean
}

/** What stands under the word: how it is judged, and the ways back and on. */
export function CenterShelf({
  center,
  shelf,
  actions,
  settledConfirmationSeq,
  isHinted,
  isEmphasized,
}: CenterShelfProps) {
  // Null for other kinds, so that no prompt or judgment labels are passed on for them.
  const judging = center.kind === 'judgment' ? center : null
  const isSeen = center.kind === 'seen'
  // Only an idle rejudge that is allowed gets its way in added; otherwise it goes through as it
  // is.
  const rejudge =
    shelf.canRejudge && shelf.rejudge?.kind === 'idle'
      ? { ...shelf.rejudge, onEnter: actions.rejudge }
      : shelf.rejudge
  // The prompt goes away once the word is judged, even where judging is still on the shelf.
  const isToBeJudged = shelf.judge !== 'absent' && !shelf.hasJudged
  return (
    <>
      {isToBeJudged && judging?.promptSlot}
      <SessionActionShelf
        judge={shelf.judge}
        next={shelf.next}
        prev={shelf.prev}
        isLastWord={shelf.isLastWord}
        showKeyboardBadges={!isSeen}
        actionMode={isSeen ? 'seen' : 'judge'}
        judgmentLabels={judging?.judgmentLabels}
        grades={shelf.grades}
        rejudge={rejudge}
        confirmation={shelf.confirmation}
        settledConfirmationSeq={settledConfirmationSeq}
        onRecognized={() => actions.judge('recognized')}
        onFuzzy={() => actions.judge('fuzzy')}
        onNotRecognized={() => actions.judge('unknown')}
        onPrev={actions.prev}
        onNext={actions.next}
        emphasized={isEmphasized}
      />
      <FinishHint isHinted={isHinted} isLastWord={shelf.isLastWord} />
    </>
  )
}
