import type { WizardField } from './use-wizard-field-saves'

const SMART_REVIEW_WIZARD_STEPS = ['intro', 'strength', 'limits', 'other-modes', 'unscheduled'] as const
export type WizardStep = (typeof SMART_REVIEW_WIZARD_STEPS)[number]

const LAST_INDEX = SMART_REVIEW_WIZARD_STEPS.length - 1

/**
 * The steps for a book with so many words that were never judged. Whoever has judged the last of them stays on their
 * list, where the judgments can still be changed.
 */
export function wizardSteps(unscheduledTotal: number, currentIndex: number): readonly WizardStep[] {
  const hasList = unscheduledTotal > 0 || currentIndex === LAST_INDEX
  return hasList ? SMART_REVIEW_WIZARD_STEPS : SMART_REVIEW_WIZARD_STEPS.slice(0, LAST_INDEX)
}

interface StepCopy {
  readonly name: string
  readonly title: string
  readonly lead: string
}

export const WIZARD_STEP_COPY: Readonly<Record<WizardStep, StepCopy>> = {
  intro: {
    name: '怎么回事',
    title: '智能复习怎么回事',
    lead: '每次你判断这个词记得有多牢，智能复习就按那个结果安排下次见面。到期的词先来；没判断过的词按你定的数量逐日进入复习。',
  },
  strength: {
    name: '记忆强度',
    title: '记忆强度',
    lead: '间隔越近，同一个词见面越多，记得越牢，每天要复习的也越多。',
  },
  limits: {
    name: '每天的量',
    title: '每天的量',
    lead: '只对当前词书生效，之后可在设置里改。',
  },
  'other-modes': {
    name: '别处判过的词',
    title: '今天在别的模式判过的词',
    lead: '这些词今天已经判过一次。智能复习的这一组里，要不要再判一次？',
  },
  unscheduled: {
    name: '没判断过的词',
    title: '没判断过的词',
    lead: '凭拼写和发音勾选后判一下，它们就会按你的记忆进入复习。',
  },
}

/** The settings that a step changes. The learner goes on once the server has them. */
export const WIZARD_STEP_FIELDS: Readonly<Record<WizardStep, readonly WizardField[]>> = {
  intro: [],
  strength: ['strength'],
  limits: ['daily', 'newWords'],
  'other-modes': [],
  unscheduled: [],
}
