/*
 * Picks the panel by the entry's target type and hands on the props unchanged; whatever isn't a
 * word type gets the affix panel.
 */
import { isWordTargetType } from '@/ui/word/notebook/vocabulary-item'
import { AffixEntryDetailPanel } from './AffixEntryDetailPanel'
import type { VocabularyDetailPanelProps } from './VocabularyDetailPanel'
import { WordEntryDetailPanel } from './WordEntryDetailPanel'

/** One panel for each kind of entry. */
export function EntryDetailPanel(props: VocabularyDetailPanelProps) {
  return isWordTargetType(props.entry.target_type_id) ? (
    <WordEntryDetailPanel {...props} />
  ) : (
    <AffixEntryDetailPanel {...props} />
  )
}
