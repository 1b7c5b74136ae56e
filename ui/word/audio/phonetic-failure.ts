/*
 * Turns a failed fetch of a word's sound into the sentence shown to the learner, by error code
 * first and by HTTP status for rate limits.
 */
import { ERROR_CODES } from '@/shared/contracts/failures/error-codes'
import { httpStatusOf } from '@/ui/core/failures/error-detail'
import { normalizeError } from '@/ui/core/failures/normalize-error'

export const phoneticPlaybackFailed = '发音播放失败，重试一次'
export const noPhoneticAudio = '这个词暂无发音'

/**
 * Searched from top to bottom, and the first group that contains the code decides the text.
 */
const refusals: readonly (readonly [codes: readonly string[], text: string])[] = [
  [
    [
      ERROR_CODES.FORBIDDEN,
      ERROR_CODES.CONTENT_ACCESS_SUSPENDED,
      ERROR_CODES.PLATFORM_BAN,
      ERROR_CODES.CONTENT_BOOK_REQUIRED,
      ERROR_CODES.BOOK_NOT_RELEASED,
    ],
    '没有这个词的访问权限，发音无法播放',
  ],
  [[ERROR_CODES.NOT_FOUND], noPhoneticAudio],
]

const limits: readonly string[] = [
  ERROR_CODES.TOO_MANY_REQUESTS,
  ERROR_CODES.CONTENT_NEW_QUOTA_EXCEEDED,
  ERROR_CODES.CONTENT_EXPORT_RATE_LIMITED,
]

/** What the learner reads when the sound of a word could not be fetched. */
export function phoneticFailureText(error: unknown): string {
  const { code } = normalizeError(error)
  for (const [codes, text] of refusals) if (codes.includes(code)) return text
  // The status also catches a 429 whose code is not in `limits`; whatever is left gets the general
  // text about network or service.
  if (limits.includes(code) || httpStatusOf(error) === 429) return '发音暂时受限，稍后重试'
  return '网络或服务异常，没能取到这个词的发音'
}
