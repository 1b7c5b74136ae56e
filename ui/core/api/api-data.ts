import type { z } from '@/shared/contracts/content/schema'
import { unreadableAnswer, unwrapEnvelopeData } from './envelope'
import { type ApiRequestOptions, apiRequest } from './request'

const MOST_PLACES = 5

/** Where an answer differs from the agreed form. The value itself is left out: it may be secret. */
function placesOf({ issues }: z.ZodError): string {
  const places = issues.slice(0, MOST_PLACES).map(({ path }) => path.join('.') || 'data')
  return places.join('、')
}

/**
 * Calls the API and parses the answer by its form from `shared/contracts`. `operation` names the call in a failure:
 * "获取词书列表".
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
