/*
 * Narrows an unknown value to an offered time limit; without a strict match it gives undefined.
 */
import { R5_TIME_LIMIT_OPTIONS } from '@/shared/contracts/learning/enumerations'

export type R5Seconds = (typeof R5_TIME_LIMIT_OPTIONS)[number]

export const DEFAULT_R5_SECONDS: R5Seconds = 3

export const toR5Seconds = (value: unknown): R5Seconds | undefined =>
  R5_TIME_LIMIT_OPTIONS.find((seconds) => seconds === value)
