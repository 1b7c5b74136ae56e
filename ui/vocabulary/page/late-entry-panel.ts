import { createLateView } from '@/ui/kit/surfaces/late-view'

/** A learner may look through the list without ever opening an entry. */
export const lateEntryPanel = createLateView(
  async () => (await import('./EntryDetailPanel')).EntryDetailPanel,
)
