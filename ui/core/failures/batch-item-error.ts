import { APIError } from '@/shared/contracts/failures/api-error'
import { isRecord } from '@/shared/contracts/values/record'

/** The failure of one item, where the call as a whole went well. */
export function batchItemError(item: unknown, fallbackMessage: string): Error {
  if (item instanceof Error) return item
  if (!isRecord(item) || (typeof item.code !== 'string' && typeof item.code !== 'number')) {
    return new Error(fallbackMessage)
  }
  const message = typeof item.message === 'string' && item.message !== '' ? item.message : fallbackMessage
  const error = new APIError(message, item.code, undefined, item.detail)
  error.failureOrigin = 'batch-item'
  return error
}
