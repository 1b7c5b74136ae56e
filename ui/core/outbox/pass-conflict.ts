import { count, z } from '@/shared/contracts/content/schema'
import { APIError } from '@/shared/contracts/failures/api-error'

export const PASS_ENDED_ELSEWHERE_MESSAGE = '这一遍已在别处结束或重来，已回到预览'
export const PASS_SYNCED_ELSEWHERE_MESSAGE = '进度已在别处更新，已为你同步'

/** An attempt at a Day and how far it has come. */
export interface AttemptRef {
  readonly id: string
  readonly position: number
}

export function attemptRef(attempt: AttemptRef | null | undefined): AttemptRef | undefined {
  return attempt ? { id: attempt.id, position: attempt.position } : undefined
}

/** The fields by which a judgment names its attempt. */
export function attemptRequestFields(attempt: AttemptRef | null | undefined) {
  return attempt ? { attempt_id: attempt.id, expected_position: attempt.position } : {}
}

const PassConflictAnswer = z.object({
  detail: z.object({
    /** Null when no attempt is open. */
    attempt_id: z.string().nullable(),
    current_position: count,
    queue_total: count,
  }),
})
export type PassConflictDetail = Readonly<z.infer<typeof PassConflictAnswer>['detail']>

/** What the server says of the attempt when it refuses a judgment for it. */
export function parsePassConflict(error: unknown): PassConflictDetail | undefined {
  if (!(error instanceof APIError) || error.statusCode !== 409) return undefined
  return PassConflictAnswer.safeParse(error.details).data?.detail
}

export type PassConflict =
  /** The judgment was the last of the attempt, and the attempt is complete. */
  | { readonly kind: 'pass-finished' }
  /** The attempt was ended or started again elsewhere. */
  | { readonly kind: 'pass-gone' }
  /** The attempt has moved on elsewhere. */
  | { readonly kind: 'position-stale'; readonly attempt: AttemptRef }

export interface JudgedAttempt {
  readonly attempt: AttemptRef | null | undefined
  readonly finalTask: boolean
}

export function classifyPassConflict(
  error: unknown,
  { attempt, finalTask }: JudgedAttempt,
): PassConflict | undefined {
  const conflict = parsePassConflict(error)
  if (!conflict) return undefined
  const { attempt_id: id, current_position: position } = conflict
  if (id === null) return { kind: finalTask ? 'pass-finished' : 'pass-gone' }
  return id === attempt?.id ? { kind: 'position-stale', attempt: { id, position } } : { kind: 'pass-gone' }
}
