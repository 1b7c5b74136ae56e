import type { z } from '@/shared/contracts/content/schema'
import { unreadableAnswer, unwrapEnvelopeData } from './envelope'
import { type ApiRequestOptions, apiRequest } from './request'

const MOST_PLACES = 5

/** Where an answer is not as agreed. What stands there is left out: it may be secret. */
function placesOf({ issues }: z.ZodError): string {
  const places = issues.slice(0, MOST_PLACES).map(({ path }) => path.join('.') || 'data')
  return places.join('、')
}

/**
 * Calls the API and reads the answer by its form, which stands in `shared/contracts`. `operation` names the call in
 * the failure: "获取词书列表".
 */
export async function apiData<Form extends z.ZodType>(
  form: Form,
  operation: string,
  endpoint: string,
  options?: ApiRequestOptions,
): Promise<z.output<Form>> {
  const response = await apiRequest(endpoint, options)
  const { data, error } = form.safeParse(unwrapEnvelopeData(response, operation))
  if (error)
    throw unreadableAnswer(response, `${operation}失败：服务器返回的数据不符合约定（${placesOf(error)}）`)
  return data
}
