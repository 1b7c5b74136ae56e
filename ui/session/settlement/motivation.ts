/*
 * Supplies the closing words of a session. One function picks an encouraging line by side and
 * recall rate, the other words the notice for a review that the day's limits ended.
 */
import type { Side } from '@/shared/contracts/learning/enumerations'
import { formatCount } from '@/ui/core/phrases/numbers'
import type { SoftTargetNotice } from '@/ui/session/queues/review-completion'

type RecallTier = 'excellent' | 'good' | 'fair' | 'starting'
/**
 * The fixed length guarantees that `lines[0]` exists as a fallback.
 */
type Lines = readonly [string, string, string]

const LINES: Readonly<Record<Side, Readonly<Record<RecallTier, Lines>>>> = {
  study: {
    excellent: [
      '这一遍几乎都想起来了，状态很好。',
      '大部分词都记住了，这一批过得扎实。',
      '回忆得又快又准，今天这批词的基础很牢。',
    ],
    good: [
      '节奏很稳，大多数词已经能想起来。',
      '记住的比例不低，保持这个节奏。',
      '这一批过得顺利，剩下几个词多见两遍就熟了。',
    ],
    fair: [
      '一半以上已经有印象，这是不错的开始。',
      '记忆正在成形，多过几轮会稳下来。',
      '基础已经打好，接下来交给复习巩固。',
    ],
    starting: [
      '新词本来就陌生，见过第一遍就是进展。',
      '今天先建立印象，复习会帮你记牢。',
      '起步慢一些很正常，坚持下去会越来越快。',
    ],
  },
  review: {
    excellent: [
      '记忆保持得很好，这批词已经稳住了。',
      '几乎都想起来了，这一轮复习很扎实。',
      '状态很好，这些词可以交给下一次间隔了。',
    ],
    good: [
      '大部分都还记得，复习节奏保持得不错。',
      '遗忘不多，按这个间隔继续。',
      '这一轮过得平稳，剩下几个词下次重点看。',
    ],
    fair: [
      '一半以上还记得，剩下的正好趁这次重记。',
      '有遗忘很正常，这一轮已经把它们找回来了。',
      '关键的词已经稳住，再走几轮会更牢。',
    ],
    starting: [
      '忘得多，说明这一轮复习来得正是时候。',
      '遗忘是正常的，复习就是用来找出盲点的。',
      '这些词刚重新过了一遍，下一轮会好很多。',
    ],
  },
}

/**
 * Takes percent, not a fraction. Lower bounds are inclusive: 90 is excellent, 89 is good, 50 is
 * fair and 49 is starting.
 */
function recallTier(rate: number): RecallTier {
  if (rate >= 90) return 'excellent'
  if (rate >= 70) return 'good'
  return rate >= 50 ? 'fair' : 'starting'
}

/** A few words on how a Day went, as they stand on a line of their own. */
export function motivationLine(side: Side, rate: number, random: () => number = Math.random): string {
  // A draw of 0.5 gives floor(1.5), the second line. A passed-in `random` that returns 1 would
  // give index 3, which falls back to the first line.
  const lines = LINES[side][recallTier(rate)]
  const line = lines[Math.floor(random() * lines.length)] ?? lines[0]
  return line.replace(/。$/, '')
}

/** Says what is done when the limits of the day, not the words, ended a review. */
export function softTargetText({ dueDone, newWordsDone }: SoftTargetNotice): string {
  // A count of 0 becomes false and is dropped, so 12 due words and no new ones name only the due
  // words. With both at 0 the general phrase is used.
  const parts = [
    dueDone > 0 && `${formatCount(dueDone)} 个到期词`,
    newWordsDone > 0 && `${formatCount(newWordsDone)} 个没判断过的词`,
  ].filter((part) => part !== false)
  const done = parts.length > 0 ? `今天的 ${parts.join('和 ')}` : '今天这一组'
  return `${done}都做完了，可以继续复习，也可以留到明天。`
}
