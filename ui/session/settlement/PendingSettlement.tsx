/*
 * Draws the end screen as placeholders while the settlement is under way. A snapshot gives the
 * shape: it runs through the same view, heading, result and fact cells as a real one, and the
 * texts are replaced by skeletons or covered. Changes to the layout of those parts are therefore
 * taken over here, but the margins between them are set in this component.
 */
import { SectionTitle } from '@/ui/kit/surfaces/SectionTitle'
import { SkeletonCover } from '@/ui/kit/surfaces/SkeletonCover'
import { SkeletonInline } from '@/ui/kit/surfaces/SkeletonInline'
import { settlementFactCells } from './fact-cells'
import { motivationContent } from './MotivationContent'
import { settlementOutcomeView } from './outcome-view'
import { SettlementFactsGrid } from './SettlementFactsGrid'
import { SettlementHeading } from './SettlementHeading'
import { SettlementNoteLine } from './SettlementNoteLine'
import { SettlementResult } from './SettlementResult'
import type { SettlementSnapshot } from './settlement-state'
import { withoutDigits } from './without-digits'

/** An answer that comes at once is not preceded by a flash of placeholders. */
const fadeInClass =
  'transition-opacity delay-(--motion-duration-base) duration-(--motion-duration-base) starting:opacity-0'

/** Holds the places of what the end screen is about to show. */
export function PendingSettlement({ shape }: { readonly shape: SettlementSnapshot }) {
  // Decides where the result goes: a sentence stands inside the heading, any other kind gets a
  // block of its own below it.
  const view = settlementOutcomeView(shape.outcome)
  // Null when there is nothing to say, and then no place is held for it.
  const motivation = motivationContent(shape, view)
  // The note about midnight is known from the shape, so its place is held only when it will be
  // needed.
  const { crossedMidnight } = shape.efficiency
  // A screen reader is told just that the settlement is running. The shapes are hidden from it,
  // since their sample texts and figures are not results. The fact cells get a callback that does
  // nothing, as there is nothing to act on yet.
  return (
    <div role="status" aria-label="正在结算">
      <span className="sr-only">正在结算</span>
      <div aria-hidden="true" className={fadeInClass}>
        <SettlementHeading
          title={
            <SectionTitle as="div">
              <SkeletonInline sample={withoutDigits(shape.title)} />
            </SectionTitle>
          }
          hasLastingNote={crossedMidnight}
          notes={
            crossedMidnight && (
              <SkeletonCover>
                <SettlementNoteLine note="crossedMidnight" />
              </SkeletonCover>
            )
          }
        >
          {view.kind === 'sentence' && (
            <span>
              <SkeletonInline sample={view.sentence} />
            </span>
          )}
          {motivation && <SkeletonCover>{motivation}</SkeletonCover>}
        </SettlementHeading>
        {view.kind !== 'sentence' && (
          <div className="mt-11">
            <SettlementResult view={view} snapshot={shape} isPlaceholder />
          </div>
        )}
        <div className="mt-15">
          <SettlementFactsGrid cells={settlementFactCells(shape, () => {})} isPlaceholder />
        </div>
      </div>
    </div>
  )
}
