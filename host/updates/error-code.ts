/** The name that the system or a library gave a failure; null when it has none. */
export function errorCode(failure: unknown): string | null {
  return failure instanceof Error && 'code' in failure && typeof failure.code === 'string'
    ? failure.code
    : null
}
