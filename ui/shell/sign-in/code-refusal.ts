import { APIError } from '@/shared/contracts/failures/api-error'

/** Whether it was the code from the learner's mail that the server did not take. */
export function isCodeRefused(failure: unknown): boolean {
  return failure instanceof APIError && /^(?:VERIFICATION_CODE|RESET_TOKEN)_/.test(String(failure.code))
}
