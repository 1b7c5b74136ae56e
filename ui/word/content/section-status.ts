/** How one part of a word stands on the screen. */
export interface SectionStatus {
  readonly status: 'idle' | 'loading' | 'error' | 'empty' | 'ready' | 'context-missing'
  readonly retry: () => void
}

export interface SectionFlags {
  readonly enabled: boolean
  readonly isPending: boolean
  readonly isError: boolean
  readonly isSuccess: boolean
  readonly isEmpty?: boolean
  /** It belongs to a book, and no book is known. */
  readonly contextMissing?: boolean
  readonly refetch: () => void
}

function statusOf(flags: SectionFlags): SectionStatus['status'] {
  if (flags.contextMissing) return 'context-missing'
  if (!flags.enabled) return 'idle'
  if (flags.isError) return 'error'
  if (flags.isPending || !flags.isSuccess) return 'loading'
  return flags.isEmpty ? 'empty' : 'ready'
}

export function toSectionStatus(flags: SectionFlags): SectionStatus {
  return { status: statusOf(flags), retry: flags.refetch }
}
