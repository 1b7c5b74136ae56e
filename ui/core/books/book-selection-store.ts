import { create } from 'zustand'
import { accountScopedStorage, registerAccountScopedStore } from '@/ui/core/storage/account-scope'

interface BookSelectionFields {
  /** The book picker is open. */
  readonly stageOpen: boolean
}

interface BookSelectionState extends BookSelectionFields {
  setStageOpen(open: boolean): void
}

/** Through this every "选择词书" opens the one book picker. */
export const useBookSelectionStore = create<BookSelectionState>()((set) => ({
  stageOpen: false,
  setStageOpen: (stageOpen) => set({ stageOpen }),
}))

registerAccountScopedStore(
  {
    setState(fields: BookSelectionFields) {
      // Older versions kept a selection here, which could contradict the server.
      accountScopedStorage().removeItem('book-selection')
      useBookSelectionStore.setState(fields)
    },
  },
  { stageOpen: false },
)
