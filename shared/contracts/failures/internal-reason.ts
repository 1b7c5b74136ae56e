const MAX_LENGTH = 200

/** What the server tells support about a failure; it marks the failure as the server's own fault. */
export function internalReasonOf(detail: unknown): string | null {
  if (typeof detail !== 'object' || detail === null || !('internal_reason' in detail)) return null
  const reason = detail.internal_reason
  if (typeof reason !== 'string' || reason.trim() === '') return null
  return Array.from(reason).slice(0, MAX_LENGTH).join('')
}

export function hasInternalReason(detail: unknown): boolean {
  return internalReasonOf(detail) !== null
}
