export const PROXIED_METHODS = ['GET', 'POST', 'PUT', 'PATCH', 'DELETE', 'HEAD'] as const
export type ProxiedMethod = (typeof PROXIED_METHODS)[number]

/** An API call as the page hands it to the host, which adds every header itself. */
export interface ProxiedRequest {
  readonly endpoint: string
  readonly method: ProxiedMethod
  readonly body: string | null
  readonly response_type: 'json' | 'blob'
  readonly app_version: string | null
}

/** The server's answer; every HTTP status is an answer, not a failure. */
export interface ProxiedResponse {
  readonly status: number
  readonly status_text: string
  readonly headers: Readonly<Record<string, string>>
  /** Text for `json`, bytes for `blob`. */
  readonly body: string | Uint8Array
}
