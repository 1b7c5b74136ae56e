/*
 * Lays out the end screen of a session that has a snapshot: heading, result, row of figures, and
 * the dialog of skipped words. The outcome is first turned into a view, whose kind decides where
 * it appears: a sentence goes into the heading, while figures get a section of their own. Whether
 * the dialog is open is kept here, because the button that opens it sits in the figures grid and
 * the dialog is the grid's sibling.
 */
import { type RefObject, useRef, useState } from 'react'
import { passScopeLabel } from '@/ui/core/phrases/progress'
import { SealCheckIcon } from '@/ui/kit/icons/icons'
import { Reveal } from '@/ui/kit/surfaces/Reveal'
import { SectionTitle } from '@/ui/kit/surfaces/SectionTitle'
import { celebrationKind } from './celebration'
import { settlementFactCells } from './fact-cells'
import { motivationContent } from './MotivationContent'
import { settlementOutcomeView } from './outcome-view'
import { SettlementFactsGrid } from './SettlementFactsGrid'
import { SettlementHeading } from './SettlementHeading'
import { SettlementNoteLine } from './SettlementNoteLine'
import { SettlementResult } from './SettlementResult'
import { SkippedWordsDialog } from './SkippedWordsDialog'
import type { SettlementSnapshot, SyncNote } from './settlement-state'
import { useCelebration } from './use-celebration'

interface SettledSettlementProps {
  readonly snapshot: SettlementSnapshot
  readonly note: SyncNote | null
  /**
   * The claim is held by the parent, so it outlives this component if the settlement is pending
   * again and this is mounted anew.
   */
  readonly claimCelebration: () => boolean
  readonly titleId: string
  readonly canvasRef: RefObject<HTMLCanvasElement | null>
  readonly footerRowRef: RefObject<HTMLDivElement | null>
}

export function SettledSettlement(props: SettledSettlementProps) {
  const { snapshot, note, claimCelebration, titleId, canvasRef, footerRowRef } = props
  const { skipped, scope, title } = snapshot
  // Crossing midnight is a lasting fact, so the heading keeps a line of height for it; a sync note
  // alone gets none and hangs into the gap below.
  const { crossedMidnight } = snapshot.efficiency
  const [isSkippedOpen, setIsSkippedOpen] = useState(false)
  // Stays null when there is nothing to celebrate, since the icon is then not rendered;
  // `resultRowRef` likewise stays null for a sentence view.
  const iconRef = useRef<HTMLSpanElement>(null)
  const resultRowRef = useRef<HTMLDivElement>(null)
  const view = settlementOutcomeView(snapshot.outcome)
  useCelebration(snapshot, claimCelebration, { canvasRef, iconRef, resultRowRef, footerRowRef })
  return (
    <div>
      <Reveal>
        <SettlementHeading
          icon={
            celebrationKind(snapshot) && (
              <span ref={iconRef} data-testid="settlement-check">
                <SealCheckIcon className="size-icon-lg text-success" />
              </span>
            )
          }
          title={
            <SectionTitle as="h1" id={titleId} tabIndex={-1} className="outline-none">
              {title}
            </SectionTitle>
          }
          hasLastingNote={crossedMidnight}
          notes={
            <>
              {note && <SettlementNoteLine note={note} />}
              {crossedMidnight && <SettlementNoteLine note="crossedMidnight" />}
            </>
          }
        >
          {view.kind === 'sentence' && <span>{view.sentence}</span>}
          {motivationContent(snapshot, view)}
        </SettlementHeading>
      </Reveal>
      {view.kind !== 'sentence' && (
        <Reveal delayStep={1} className="mt-11">
          <section aria-label={`结果 · ${passScopeLabel(scope)}`}>
            <SettlementResult view={view} snapshot={snapshot} anchorRef={resultRowRef} />
          </section>
        </Reveal>
      )}
      <Reveal delayStep={2} className="mt-15">
        <SettlementFactsGrid cells={settlementFactCells(snapshot, () => setIsSkippedOpen(true))} />
      </Reveal>
      {skipped.status === 'known' && (
        <SkippedWordsDialog skipped={skipped} open={isSkippedOpen} onOpenChange={setIsSkippedOpen} />
      )}
    </div>
  )
}
