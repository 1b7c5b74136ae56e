/*
 * Supplies the title and the explanation of a practice mode for its entry dialog. The title
 * depends on the side as well, while the texts are looked up by mode alone.
 */
import type { Side } from '@/shared/contracts/learning/enumerations'
import type { PracticeMode } from '@/ui/session/kinds/session-kinds'
import { practiceTitle } from '@/ui/session/practice-run/practice-identity'

interface PracticeModeCopy {
  readonly title: string
  readonly explainer: string
  /**
   * Of the three modes, speed alone has this note, as it runs on from the current page without a
   * word limit.
   */
  readonly scopeNote?: string
}

/**
 * The record type demands an entry for each mode, so a mode added to PracticeMode won't compile
 * until it has its text here.
 */
const TEXTS: Readonly<Record<PracticeMode, Omit<PracticeModeCopy, 'title'>>> = {
  fsrs: {
    explainer:
      '按你每个词的记忆情况安排今天该复习的词，不按词书顺序。每天复习多少在设置里改，达到后会提醒，你也可以继续。',
  },
  speed: {
    explainer:
      '不设词量、一直往后过，整场正计时。单个词不限时，慢慢想不会被打断，但总用时会记下来。适合想知道自己到底有多熟，或者需要一点冲刺感的时候。',
    scopeNote: '从这一页往后，不限词数',
  },
  rage: {
    explainer:
      '规划每天给你固定的一份，节奏稳但有上限。狂暴是给状态好的日子留的出口：这一场过多少词由你定，下限是规划摊到每天的平均量，往上不设限。',
  },
}

/** What a practice mode is called, and what it is for. */
export function practiceModeCopy(mode: PracticeMode, side: Side): PracticeModeCopy {
  return { title: practiceTitle(mode, side), ...TEXTS[mode] }
}
