/*
 * Reads and acknowledges the learner's guidance on the five review rounds. Both calls name the
 * same FiveStepGuidance contract, so the answer to an acknowledgement can take the place of a read
 * in the cache.
 */
import type { ReviewRound } from '@/shared/contracts/learning/enumerations'
import { FiveStepGuidance } from '@/shared/contracts/learning/guidance'
import { apiData } from '@/ui/core/api/api-data'

const GUIDANCE = '/api/v1/user/guidance/five-step-review'

/** With another guide all rounds are introduced anew. */
export const GUIDE_VERSION = 1

interface Acknowledgement {
  readonly round: ReviewRound
  /**
   * The literal type lets no guide version but the current one be acknowledged.
   */
  readonly guide_version: typeof GUIDE_VERSION
  /** No round is introduced any more. */
  readonly suppress_future: boolean
}

export const fetchFiveStepGuidance = () => apiData(FiveStepGuidance, '读取五轮说明引导状态', GUIDANCE)

export const acknowledgeFiveStepGuidance = (acknowledgement: Acknowledgement) =>
  apiData(FiveStepGuidance, '确认五轮说明引导', `${GUIDANCE}/acknowledge`, {
    method: 'PUT',
    body: JSON.stringify(acknowledgement),
  })
