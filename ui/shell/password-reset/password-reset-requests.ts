/*
 * Sends the two requests of a password reset: first an address to get a code, then that code with
 * the new password. Both skip the session refresh.
 */
import type { ApiResponse } from '@/ui/core/api/envelope'
import { apiRequest } from '@/ui/core/api/request'

/**
 * Serialised unchanged as the request body, so renaming a field changes what is sent.
 */
export interface PasswordReset {
  readonly email: string
  readonly verification_code: string
  readonly new_password: string
}

export function requestPasswordResetCode(email: string): Promise<ApiResponse> {
  return apiRequest('/api/v1/user/auth/request-reset', {
    method: 'POST',
    body: JSON.stringify({ email }),
    skipSessionRefresh: true,
  })
}

export function submitPasswordReset(reset: PasswordReset): Promise<ApiResponse> {
  return apiRequest('/api/v1/user/auth/reset-password', {
    method: 'POST',
    body: JSON.stringify(reset),
    skipSessionRefresh: true,
  })
}
