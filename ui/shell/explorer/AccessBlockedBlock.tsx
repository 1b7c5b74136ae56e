/*
 * Shows a blocked state in place and connects its ways out: choosing a book opens the selection
 * stage, and the support action asks for the surface that covers the page, where the same failure
 * is shown.
 */
import { useBookSelectionStore } from '@/ui/core/books/book-selection-store'
import { requestBlockedSurface } from '@/ui/core/connectivity/blocked-surface'
import type { NormalizedError } from '@/ui/core/failures/normalize-error'
import { BlockedStateBlock } from '@/ui/kit/blocked-states/BlockedStateBlock'
import type { BlockedState } from '@/ui/kit/blocked-states/blocked-state'
import { InlineFeedbackAction } from '@/ui/kit/feedback/InlineFeedbackAction'

/**
 * Both speak of the same failure. `state` is what gets drawn, while `failure` is kept whole for
 * requestBlockedSurface.
 */
interface AccessBlockedBlockProps {
  readonly state: BlockedState
  readonly failure: NormalizedError
}

/** Why the learner can't open what a link leads to. There is no room here for the support contact itself. */
export function AccessBlockedBlock({ state, failure }: AccessBlockedBlockProps) {
  return (
    <BlockedStateBlock
      state={state}
      role="alert"
      onSelectBook={() => useBookSelectionStore.getState().setStageOpen(true)}
      supportContactSlot={
        <InlineFeedbackAction
          label="点击联系客服"
          className="self-start"
          onClick={() => requestBlockedSurface(failure)}
        />
      }
    />
  )
}
