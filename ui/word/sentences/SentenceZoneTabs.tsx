/*
 * Builds the tab list for the sentence slots that have a label and sets the audio button at its
 * end. The selection lives in the OverflowTabs around it.
 */
import { type ReactNode, useMemo } from 'react'
import { OverflowTabsList } from '@/ui/kit/tabs/OverflowTabsList'
import { largeEdgeButtonClass } from '@/ui/word/asides/edge-buttons'
import { analysisDisclaimer } from './analysis-disclaimer'

interface SentenceZoneTabsProps {
  /** Null: there is no such sentence. */
  readonly examLabel: string | null
  readonly longLabel: string | null
  /**
   * Stays out of the memoised items, so a new button element doesn't make a new list.
   */
  readonly audioButton: ReactNode
}

/** Switches a zone between its sentences. */
export function SentenceZoneTabs({ examLabel, longLabel, audioButton }: SentenceZoneTabsProps) {
  // Each new list is measured anew.
  const items = useMemo(
    () => [
      ...(examLabel === null ? [] : [{ value: 'exam', label: examLabel }]),
      ...(longLabel === null ? [] : [{ value: 'long', label: longLabel, hint: analysisDisclaimer }]),
    ],
    [examLabel, longLabel],
  )
  // The item values have to be the slot names that SentenceZone accepts in its change handler;
  // others would be ignored there.
  return (
    <OverflowTabsList
      aria-label="句型切换"
      moreLabel="更多句型"
      items={items}
      trailing={
        <div data-aside-title-trailing="" data-aside-edge="end" className={largeEdgeButtonClass}>
          {audioButton}
        </div>
      }
    />
  )
}
