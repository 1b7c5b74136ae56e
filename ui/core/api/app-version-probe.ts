import { VersionAcceptance } from '@/shared/contracts/account/sign-in'
import { APIError } from '@/shared/contracts/failures/api-error'
import { ERROR_CODES } from '@/shared/contracts/failures/error-codes'
import { getQueryClient } from '@/ui/core/cache/query-client'
import { apiData } from './api-data'
import { useUpdateGateStore } from './update-gate'

function refusesVersion(error: unknown): error is APIError {
  return error instanceof APIError && error.code === ERROR_CODES.APP_VERSION_UNSUPPORTED
}

/** Asks whether the server accepts this version again; if so, the page carries on and reloads what was refused. */
export async function probeAppVersion(): Promise<boolean> {
  const { rejectionRevision } = useUpdateGateStore.getState()
  try {
    await apiData(VersionAcceptance, '检查应用版本', '/api/v1/user/app-version', { skipSessionRefresh: true })
  } catch (error) {
    if (refusesVersion(error) && error.statusCode === 426) return false
    throw error
  }
  // Another call was refused meanwhile: the gate stays.
  if (useUpdateGateStore.getState().rejectionRevision !== rejectionRevision) return false
  useUpdateGateStore.setState({ mustUpdate: false })
  void getQueryClient()?.invalidateQueries({ predicate: (query) => refusesVersion(query.state.error) })
  return true
}
