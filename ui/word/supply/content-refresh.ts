import { createStore } from 'zustand'

interface ContentRefresh {
  /** How often word content has changed on the server since the page was opened. */
  readonly refreshCount: number
  readonly markContentRefreshed: () => void
}

export const contentRefreshStore = createStore<ContentRefresh>()((set) => ({
  refreshCount: 0,
  markContentRefreshed: () => set(({ refreshCount }) => ({ refreshCount: refreshCount + 1 })),
}))
