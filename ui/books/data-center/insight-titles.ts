/**
 * Gives the insights of the data center their titles, looked up by key.
 */
export const insightTitles = {
  roots: '词根杠杆',
  stubborn: '顽固词',
  change: '时长变化',
  timeOfDay: '学习时段',
} as const
