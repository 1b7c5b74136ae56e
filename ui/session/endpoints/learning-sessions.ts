/*
 * Starts and ends the timing of a study session on the server. Both calls send their request as
 * JSON and return the study times from the reply; the end names its session in the path.
 */
import type {
  LearningSessionEndRequest,
  LearningSessionStartRequest,
} from '@/shared/contracts/learning/learning-sessions'
import { StudyTimes } from '@/shared/contracts/learning/study-times'
import { apiData } from '@/ui/core/api/api-data'

const LEARNING_SESSIONS = '/api/v1/user/learning-sessions'

/** Begins to measure the time of a study session beside the plan. */
export function startLearningSession(request: LearningSessionStartRequest): Promise<StudyTimes> {
  return apiData(StudyTimes, '开始学习会话记录', `${LEARNING_SESSIONS}/start`, {
    method: 'POST',
    body: JSON.stringify(request),
  })
}

/**
 * The id is encoded because it can hold colons: "rage:study:1" is sent as "rage%3Astudy%3A1".
 */
export function endLearningSession(id: string, request: LearningSessionEndRequest): Promise<StudyTimes> {
  return apiData(StudyTimes, '结束学习会话记录', `${LEARNING_SESSIONS}/${encodeURIComponent(id)}/end`, {
    method: 'PUT',
    body: JSON.stringify(request),
  })
}
