/*
 * Shows the main figure of a session, with the pace beside it when that is known and a bar of
 * judgments below when words were judged. The placeholder flag is handed to each part, so the
 * skeleton follows the same layout.
 */
import type { Ref } from 'react'
import { passScopeLabel } from '@/ui/core/phrases/progress'
import { JudgmentBar } from './JudgmentBar'
import type { OutcomeView } from './outcome-view'
import { SettlementNumber } from './SettlementNumber'
import type { SettlementSnapshot } from './settlement-state'

interface SettlementResultProps {
  /**
   * A sentence has no figure to show, so the type makes callers rule it out first.
   */
  readonly view: Exclude<OutcomeView, { readonly kind: 'sentence' }>
  readonly snapshot: Pick<SettlementSnapshot, 'scope' | 'efficiency'>
  /** The row of the main number. */
  readonly anchorRef?: Ref<HTMLDivElement>
  readonly isPlaceholder?: boolean
}

export function SettlementResult(props: SettlementResultProps) {
  const { view, snapshot, anchorRef, isPlaceholder = false } = props
  const scope = passScopeLabel(snapshot.scope)
  // Only null removes the second column; a pace of 0 is still shown. `anchorRef` is set in both
  // layouts, so callers can measure the row either way.
  const { wordsPerMinute } = snapshot.efficiency
  const main =
    view.kind === 'browsed'
      ? { value: view.flipped, unit: '个词', label: `翻过 · ${scope}`, testId: 'settlement-outcome-flipped' }
      : { value: view.rate, unit: '%', label: `回忆率 · ${scope}`, testId: 'settlement-recall-rate' }
  const mainNumber = <SettlementNumber {...main} isPlaceholder={isPlaceholder} />
  return (
    <div className="flex flex-col items-center gap-6">
      {wordsPerMinute === null ? (
        <div ref={anchorRef}>{mainNumber}</div>
      ) : (
        <div ref={anchorRef} className="grid grid-cols-[1fr_1px_1fr] gap-x-10">
          <div className="justify-self-end">{mainNumber}</div>
          <div className="my-3 bg-border" />
          <div className="justify-self-start">
            <SettlementNumber
              value={wordsPerMinute}
              unit="个词"
              label="每分钟"
              isPlaceholder={isPlaceholder}
            />
          </div>
        </div>
      )}
      {view.kind === 'judged' && <JudgmentBar counts={view.counts} isPlaceholder={isPlaceholder} />}
    </div>
  )
}
