/*
 * Builds the wording of the dialog that asks what to do about words changed elsewhere since a
 * session began. The title counts the whole drift, while the button counts just the lists that are
 * ticked, so it has to be worked out again whenever a tick changes. One case gets wording of its
 * own: an answer that skips everything still ahead and so ends the session.
 */
import type { ResumeDrift, ResumeDriftItem } from '@/shared/contracts/learning/resume-drift'
import { formatCount } from '@/ui/core/phrases/numbers'
import { passScopeLabel } from '@/ui/core/phrases/progress'
import { skipReasonPhrase } from '@/ui/session/plans/skip-reasons'
import { SKIP_SECTION_LABEL } from '@/ui/session/plans/skip-texts'
import type { DriftHost, ResumeDriftAnswer } from './resume-drift'

interface AskedDrift {
  readonly drift: ResumeDrift
  /** What is ticked. */
  readonly selection: ResumeDriftAnswer
  readonly host: DriftHost
  /** Null when it isn't known. */
  readonly remainingWords: number | null
  /** No word of the session was passed yet. */
  readonly walkedNone: boolean
}

interface ResumeDriftTexts {
  readonly title: string
  readonly description: string
  /** Null when nothing would change. */
  readonly confirmLabel: string | null
}

/** Whether the answer leaves no word to go on with. */
function skipsAllRemaining({ drift, selection, remainingWords }: AskedDrift): boolean {
  const restored = selection.restore ? drift.restore.length : 0
  const skipped = selection.skip ? drift.skip.length : 0
  // An unknown remainder never counts as an ending, nor does an answer that brings words back.
  // With 7 words left, 7 skipped and none restored the session ends; with 8 left it goes on.
  return remainingWords !== null && restored === 0 && skipped > 0 && skipped >= remainingWords
}

/**
 * One reason is named only when all items share it. A mixed list, or an empty one, whose first
 * item is undefined, gets the general phrase.
 */
function sharedReasonPhrase([first, ...others]: readonly ResumeDriftItem[]): string {
  return first && others.every(({ reason }) => reason === first.reason)
    ? skipReasonPhrase(first.reason)
    : `符合开始时的「${SKIP_SECTION_LABEL}」`
}

export function resumeDriftTexts(asked: AskedDrift): ResumeDriftTexts {
  const { drift, selection, host, walkedNone } = asked
  const pass = passScopeLabel(host === 'attempt' ? 'attempt' : 'session')
  const changed = formatCount(drift.skip.length + drift.restore.length)
  const title = `${pass}开始后，你在别处改了 ${changed} 个词的判断或标记`
  const skipped = selection.skip ? drift.skip.length : 0
  const restored = selection.restore ? drift.restore.length : 0

  if (skipsAllRemaining(asked)) {
    // A record in which nothing was passed has no end screen.
    const end = host === 'record' && walkedNone ? '就到此结束。' : '就到此结束，直接看结算。'
    const words = `剩下还没背的 ${formatCount(skipped)} 个词，都已经${sharedReasonPhrase(drift.skip)}。`
    return {
      title,
      description: `${words}全部跳过的话，${pass}${end}`,
      confirmLabel: `跳过 ${formatCount(skipped)} 个，结束${pass}`,
    }
  }
  // Only ticked lists that hold words add a part: 7 to skip and 1 to restore give "跳过 7 个、加回 1
  // 个，接着学". With no part the label is null.
  const changes = [
    ...(skipped > 0 ? [`跳过 ${formatCount(skipped)} 个`] : []),
    ...(restored > 0 ? [`加回 ${formatCount(restored)} 个`] : []),
  ]
  return {
    title,
    description: `对照开始时的「${SKIP_SECTION_LABEL}」；已经背过的不受影响。`,
    confirmLabel: changes.length > 0 ? `${changes.join('、')}，接着学` : null,
  }
}
