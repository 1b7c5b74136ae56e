import { ERROR_CODES } from '@/shared/contracts/failures/error-codes'

/** The failure code for each reason that the server gives for withholding content. */
export const ACCESS_DENIAL_CODES = {
  platform_ban: ERROR_CODES.PLATFORM_BAN,
  book_not_released: ERROR_CODES.BOOK_NOT_RELEASED,
  content_book_required: ERROR_CODES.CONTENT_BOOK_REQUIRED,
} as const
export type AccessDenialReason = keyof typeof ACCESS_DENIAL_CODES

/** The reasons that block a whole surface instead of passing as a notice. */
export const BLOCKING_ACCESS_REASONS = [
  'platform_ban',
  'book_not_released',
] as const satisfies readonly AccessDenialReason[]
