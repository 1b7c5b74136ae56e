import type { ReviewQueue } from '@/shared/contracts/learning/practice'

/** The words of this session are done, nothing is due any more today, or today's soft target is reached. */
export type FsrsCompletion = 'round' | 'today' | 'target'

export interface SoftTargetNotice {
  readonly dueDone: number
  readonly newWordsDone: number
}

export function fsrsSoftTargetNotice(_queue: ReviewQueue | undefined): SoftTargetNotice | null {
  throw new Error('NOT BUILT')
}

export function fsrsCompletionKind(_queue: ReviewQueue | undefined): FsrsCompletion {
  throw new Error('NOT BUILT')
}

/** Waits a moment, and not offline. What comes later is still to be heard from `late`. */
export function awaitFsrsCompletion(_completion: Promise<FsrsCompletion | null>): Promise<{
  readonly completion: FsrsCompletion
  readonly late: Promise<FsrsCompletion | null> | null
}> {
  throw new Error('NOT BUILT')
}
