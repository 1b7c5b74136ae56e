/*
 * Holds the wording for judging from either recap, looked up by entry source; the explainers share
 * one sentence and differ only in the range they name.
 */
import type { SessionEntrySource } from '@/shared/contracts/learning/enumerations'

/** The recaps whose words can be judged. */
export type RecapEntrySource = Extract<SessionEntrySource, 'recap_assault' | 'recap_sweep'>

interface RecapJudgmentCopy {
  readonly modeLabel: string
  readonly backLabel: string
  readonly explainer: string
}

const explainerOf = (range: string) =>
  `只过你刚才勾的这些词，顺序与勾选顺序一致，${range}。完成或中途停止都回到刚才的位置。`

/**
 * The Record type demands an entry for each RecapEntrySource, so a new source won't compile
 * without its copy.
 */
export const recapJudgmentCopy: Readonly<Record<RecapEntrySource, RecapJudgmentCopy>> = {
  recap_sweep: {
    modeLabel: '扫荡复盘临时判断',
    backLabel: '扫荡复盘',
    explainer: explainerOf('可能横跨这本词书的不同 Day'),
  },
  recap_assault: {
    modeLabel: '突击复盘临时判断',
    backLabel: '突击复盘',
    explainer: explainerOf('范围就是当前这一个 Day'),
  },
}
