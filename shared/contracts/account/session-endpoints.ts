export const REFRESH_ENDPOINT = '/api/v1/user/auth/refresh'

/** Their successful answers begin a sign-in session. */
export const SIGN_IN_ENDPOINTS: readonly string[] = [
  '/api/v1/user/auth/login',
  '/api/v1/user/auth/register',
  '/api/v1/user/auth/overseas-challenge',
]
