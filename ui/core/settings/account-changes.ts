import { StoredNickname } from '@/shared/contracts/account/settings'
import { APIError } from '@/shared/contracts/failures/api-error'
import { apiData } from '@/ui/core/api/api-data'
import type { ApiResponse } from '@/ui/core/api/envelope'
import { apiRequest } from '@/ui/core/api/request'
import { refreshSessionNow } from '@/ui/core/api/session-adapter'
import { captureSession, isSessionCurrent } from '@/ui/core/api/session-generation'
import { extractApiFieldErrors } from '@/ui/core/failures/form-errors'

const WRONG_PASSWORD = '旧密码不正确'

export interface PasswordChange {
  readonly old_password: string
  readonly new_password: string
}

/** Gives the nickname as the server has stored it. */
export function updateNickname(nickname: string): Promise<StoredNickname> {
  return apiData(StoredNickname, '更新昵称', '/api/v1/user/settings/account/nickname', {
    method: 'PUT',
    body: JSON.stringify({ nickname }),
  })
}

/**
 * A wrong old password is refused like an expired session. Only the message tells them apart, and a learner who
 * mistyped must not be signed out for it: so the call takes no part in the usual recovery.
 */
export async function updatePassword(change: PasswordChange): Promise<ApiResponse> {
  const session = captureSession()
  const send = () =>
    apiRequest('/api/v1/user/settings/account/password', {
      method: 'PUT',
      body: JSON.stringify(change),
      skipSessionRefresh: true,
    })
  try {
    return await send()
  } catch (error) {
    if (!isUnauthorized(error) || isWrongPassword(error)) throw error
    const renewed = await refreshSessionNow('retry')
    if (!renewed || !isSessionCurrent(session)) throw error
    return send()
  }
}

/** Such a failure is shown in the password form and nowhere else. */
export function isLocalPasswordFormError(error: unknown): boolean {
  return extractApiFieldErrors(error).length > 0 || isWrongPassword(error)
}

function isUnauthorized(error: unknown): error is APIError {
  return error instanceof APIError && error.statusCode === 401
}

function isWrongPassword(error: unknown): boolean {
  return isUnauthorized(error) && error.message === WRONG_PASSWORD
}
