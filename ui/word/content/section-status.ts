/** How one part of a word stands on the screen. */
export interface SectionStatus {
  readonly status: 'idle' | 'loading' | 'error' | 'empty' | 'ready' | 'context-missing'
  readonly retry: () => void
}
