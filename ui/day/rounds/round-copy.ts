/*
 * Holds the wording of the five review rounds. fiveRoundCopy looks it up by round, while roundHint
 * goes by the kind of path, so that an R4 word without a sentence gets the hint of R3.
 */
import type { ReviewRound } from '@/shared/contracts/learning/enumerations'
import { DEFAULT_R5_SECONDS } from './r5-seconds'
import type { ReviewPath } from './review-paths'

interface RoundCopy {
  readonly title: string
  readonly summary: string
  readonly detail: string
}

interface RoundCopyOptions {
  readonly r5Seconds?: number
}

/**
 * Made anew for each call because the R5 texts name the limit: with 3 they say 在 3 秒内.
 */
const copies = (r5Seconds: number): Readonly<Record<ReviewRound, RoundCopy>> => ({
  R1: {
    title: '第一遍精读',
    summary: '不用判断，跟着记忆思路把画面完整演一遍，看完按「看过」。',
    detail:
      '这一轮不用判断。跟着记忆思路把这个词的画面在脑子里演一遍，加进你自己的联想，越具体、越新奇越容易记牢。看完按「看过」。',
  },
  R2: {
    title: '第二遍重读',
    summary: '更快扫一眼记忆思路，画面立刻浮现就按「看过」。',
    detail: '节奏比第一遍更快。扫一眼记忆思路，画面能立刻浮现就说明记住了，按「看过」进入下一个词。',
  },
  R3: {
    title: '自主回忆',
    summary: '先不看答案，回想词义与记忆思路后再判断。',
    detail: '先不看答案。看到单词先在心里回想它的意思和记忆思路，想清楚再按判断。',
  },
  R4: {
    title: '例句检验',
    summary: '读整句判断是否读懂，读懂指能在句中反应出目标词含义。',
    detail: '认真读这句话，判断自己有没有真的读懂整句。读懂的标准是能在句子里反应出目标词的含义。',
  },
  R5: {
    title: '终极检验',
    summary: `只有单词本身，在 ${r5Seconds} 秒内反应出词义；超时才想起来的算没记牢。`,
    detail: `画面上只有单词本身，在 ${r5Seconds} 秒内反应出词义。超时才想起来的，按标准算还没有记牢。`,
  },
})

/** What a review round asks of the learner. */
export function fiveRoundCopy(
  round: ReviewRound,
  { r5Seconds = DEFAULT_R5_SECONDS }: RoundCopyOptions = {},
): RoundCopy {
  return copies(r5Seconds)[round]
}

/** What the word card says until the word is judged. It goes by how the word is passed, whatever its round. */
export function roundHint(path: Pick<ReviewPath, 'kind'> | null): string | undefined {
  // The texts of R3 and R4 don't depend on the time limit, so the default will do. Reading, timed
  // recall and a null path have no hint.
  if (path?.kind === 'self-recall') return fiveRoundCopy('R3').summary
  return path?.kind === 'example-comprehension' ? fiveRoundCopy('R4').summary : undefined
}
