import { answerObject, z } from '@/shared/contracts/content/schema'

/** The server measures study time; nothing says that it rounds it. */
const seconds = z.number().min(0)

/** The time of one session, and that of today over everything. */
export const studyTimes = { time_spent_seconds: seconds, today_total_seconds: seconds }

/** For answers that say something else first, and must not look lost for the sake of the times. */
export const studyTimesAlongside = {
  time_spent_seconds: seconds.optional().catch(undefined),
  today_total_seconds: seconds.optional().catch(undefined),
}

export const StudyTimes = answerObject(studyTimes)
export type StudyTimes = z.infer<typeof StudyTimes>
