import { isRecord } from '@/shared/contracts/values/record'
import { errorDetailObject } from '@/ui/core/failures/error-detail'

/** The address of the account that this one was merged into. */
export function readMergedSurvivor(detail: unknown): string | null {
  const survivor = errorDetailObject(detail)?.survivor
  const email = isRecord(survivor) ? survivor.email : null
  return typeof email === 'string' && email !== '' ? email : null
}
