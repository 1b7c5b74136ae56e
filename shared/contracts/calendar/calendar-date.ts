import { z } from '@/shared/contracts/content/schema'

/** The form of a date; whether the calendar has it is not checked. */
export const CalendarDate = z.string().regex(/^\d{4}-\d{2}-\d{2}$/)
export type CalendarDate = z.infer<typeof CalendarDate>
