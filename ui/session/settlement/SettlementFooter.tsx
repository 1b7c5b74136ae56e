/*
 * Keeps the ways on from a finished session in a row that sticks to the bottom. Going back is
 * offered in every case, while continuing a review and restarting appear only when their actions
 * are given. One button is picked as the next step and receives the focus handling.
 */
import { type Ref, useRef, useState } from 'react'
import { Button } from '@/ui/kit/buttons/Button'
import { ignoreHeldEnter } from '@/ui/kit/buttons/held-enter'
import { useFocusWhenFree } from '@/ui/kit/buttons/use-focus-when-free'
import { Reveal } from '@/ui/kit/surfaces/Reveal'
import { SurfaceFade } from '@/ui/kit/surfaces/SurfaceFade'
import { RETURN_TARGET_LABELS } from './return-target'
import type { SettlementActions } from './settlement-actions'

interface SettlementFooterProps {
  readonly actions: SettlementActions
  readonly isSettled: boolean
  /**
   * Read on the first render only: a footer mounted with 0 while pending keeps 0 when 3 is passed
   * later.
   */
  readonly delayStep?: number
  readonly rowRef?: Ref<HTMLDivElement>
}

export function SettlementFooter({ actions, isSettled, delayStep = 0, rowRef }: SettlementFooterProps) {
  const { back, continueReview, restart, extra } = actions
  // It enters once, and stays where it is when the figures arrive.
  const [ownDelayStep] = useState(delayStep)
  // Enter leads on, but never begins a session by itself.
  const nextStepRef = useRef<HTMLButtonElement>(null)
  // The ref sits on the continue button if there is one, otherwise on the back button. The restart
  // button never gets it.
  useFocusWhenFree(nextStepRef, isSettled)
  return (
    <div className="sticky bottom-0 z-(--sf-sticky-layer) bg-(--sf-surface,var(--background)) pt-1 pb-inset-page">
      <SurfaceFade edge="up" className="absolute inset-x-0 bottom-full h-6" />
      <Reveal delayStep={ownDelayStep}>
        <div ref={rowRef} className="flex flex-wrap items-center justify-center gap-2">
          {extra}
          <Button
            ref={continueReview ? undefined : nextStepRef}
            size="lg"
            variant={restart || continueReview ? 'outline' : 'default'}
            onClick={back.run}
            onKeyDown={ignoreHeldEnter}
          >
            {RETURN_TARGET_LABELS[back.to]}
          </Button>
          {continueReview && (
            <Button ref={nextStepRef} size="lg" onClick={continueReview} onKeyDown={ignoreHeldEnter}>
              继续复习
            </Button>
          )}
          {restart && (
            <Button size="lg" onClick={restart}>
              再来一场
            </Button>
          )}
        </div>
      </Reveal>
    </div>
  )
}
