import type { WalkProgress } from './session-walk'

/** How far a session has come, for its top bar. */
export type SessionProgress =
  | {
      readonly kind: 'passed'
      readonly scope: 'attempt' | 'session'
      readonly passed: number
      readonly total: number
    }
  | { readonly kind: 'position'; readonly at: number; readonly total: number }

/** `claimed` is what the screen has passed but the server has not confirmed. */
type ProgressInput =
  | {
      readonly kind: 'attempt'
      readonly completed: number
      readonly claimed?: number | null | undefined
      readonly total: number
    }
  | {
      readonly kind: 'walk'
      readonly walked: WalkProgress | null
      readonly start: { readonly position: number; readonly total: number }
      readonly claimed?: number | null | undefined
    }
  | { readonly kind: 'reread'; readonly currentIndex: number; readonly total: number }

const within = (count: number, total: number) => Math.min(Math.max(count, 0), Math.max(total, 0))

export function toSessionProgress(input: ProgressInput): SessionProgress {
  if (input.kind === 'reread') {
    return { kind: 'position', at: within(input.currentIndex + 1, input.total), total: input.total }
  }
  const claimed = input.claimed ?? 0
  if (input.kind === 'attempt') {
    const { completed, total } = input
    return { kind: 'passed', scope: 'attempt', passed: within(Math.max(completed, claimed), total), total }
  }
  const { walked, start } = input
  const total = walked?.total ?? start.total
  const passed = within(Math.max(walked?.passed ?? start.position, claimed), total)
  return { kind: 'passed', scope: 'session', passed, total }
}

/** The words behind the learner. In a resumed session the first of them may be missing from the list. */
export function passedWordsList<Word extends { readonly rosterIndex?: number | undefined }>(
  words: readonly Word[],
  progress: SessionProgress,
): readonly Word[] {
  if (progress.kind === 'position') return words.slice(0, Math.max(progress.at - 1, 0))
  return words.filter((word, index) => (word.rosterIndex ?? index) < progress.passed)
}
