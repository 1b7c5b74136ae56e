import { useId, useRef, useState } from 'react'
import { PageContentViewport } from '@/ui/kit/page/PageContentViewport'
import { PendingSettlement } from './PendingSettlement'
import { SettledSettlement } from './SettledSettlement'
import { SettlementFooter } from './SettlementFooter'
import type { SettlementActions } from './settlement-actions'
import type { SettlementState } from './settlement-state'

interface SettlementViewProps {
  readonly settlement: SettlementState
  readonly actions: SettlementActions
}

/** Says yes once. */
function createClaim(): () => boolean {
  let isClaimed = false
  return () => {
    const isFirst = !isClaimed
    isClaimed = true
    return isFirst
  }
}

/** The end of a session: what came of it, and the ways on. */
export function SettlementView({ settlement, actions }: SettlementViewProps) {
  const canvasRef = useRef<HTMLCanvasElement>(null)
  const footerRowRef = useRef<HTMLDivElement>(null)
  // A learner is congratulated once, however often the figures change.
  const [claimCelebration] = useState(createClaim)
  const isPending = settlement.status === 'pending'
  const titleId = useId()
  return (
    // The focus goes to the way on, below all that there is to know: the name tells a screen reader what has ended.
    <section
      aria-labelledby={isPending ? undefined : titleId}
      data-testid="settlement-view"
      className="relative h-full min-h-0"
    >
      <PageContentViewport width="medium" contentClassName="flex min-h-full flex-col py-0" tabIndex={-1}>
        <div className="min-h-6 grow-2 basis-0" />
        {isPending ? (
          <PendingSettlement shape={settlement.shape} />
        ) : (
          <SettledSettlement
            snapshot={settlement.snapshot}
            note={settlement.status === 'unsynced' ? settlement.note : null}
            claimCelebration={claimCelebration}
            titleId={titleId}
            canvasRef={canvasRef}
            footerRowRef={footerRowRef}
          />
        )}
        <div className="min-h-6 grow-3 basis-0" />
        <SettlementFooter
          actions={actions}
          isSettled={!isPending}
          delayStep={isPending ? 0 : 3}
          rowRef={footerRowRef}
        />
      </PageContentViewport>
      <div aria-hidden="true" className="pointer-events-none absolute inset-0 z-2">
        <canvas ref={canvasRef} className="size-full" />
      </div>
    </section>
  )
}
