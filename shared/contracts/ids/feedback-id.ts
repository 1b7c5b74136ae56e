import { randomBytes } from './uuid'

/** The header and the field under which a request id travels. */
export const REQUEST_ID_HEADER = 'X-Request-ID'
export const REQUEST_ID_KEY = 'request_id'

/** What a learner reads before the id that support asks for. */
export const FEEDBACK_ID_LABEL = '反馈编号'

/** Digits and capitals without I, L, O and U, which are misread when an id is passed on by phone. */
const ALPHABET = '0123456789ABCDEFGHJKMNPQRSTVWXYZ'
const LENGTH = 12
const FEEDBACK_ID = new RegExp(`^[${ALPHABET}]{${LENGTH}}$`)

/** The id of one request or fault: the first 60 bits of 8 random bytes, 5 bits a character. */
export function makeFeedbackId(bytes: Uint8Array = randomBytes(8)): string {
  const bits = Array.from(bytes, (byte) => byte.toString(2).padStart(8, '0')).join('')
  return Array.from({ length: LENGTH }, (_, index) =>
    ALPHABET.charAt(Number.parseInt(bits.slice(index * 5, index * 5 + 5), 2)),
  ).join('')
}

export function isValidRequestId(value: unknown): value is string {
  return typeof value === 'string' && FEEDBACK_ID.test(value)
}
