import { queryOptions, useQuery } from '@tanstack/react-query'
import { z } from '@/shared/contracts/content/schema'
import { unwrapEnvelopeData } from '@/ui/core/api/envelope'
import { apiRequest } from '@/ui/core/api/request'
import { silentQueryMeta } from '@/ui/core/cache/failure-dispatch'

const supportContact = z.looseObject({
  /** The picture of the code that a learner scans. */
  customer_service_qr_url: z.string().nullable().catch(null),
  enabled: z.boolean().catch(false),
  fallback_message: z.string().catch('扫码联系客服'),
  updated_at: z.string().nullable().catch(null),
})

export type SupportContact = Readonly<z.infer<typeof supportContact>>

const noContact: SupportContact = supportContact.parse({})

async function fetchSupportContact(): Promise<SupportContact> {
  const response = await apiRequest('/api/v1/user/identity/support-contact')
  return supportContact.parse(unwrapEnvelopeData(response, '获取客服联系方式'))
}

/** Fetched once and kept: it is needed most when nothing can be fetched any more. */
export const supportContactQueryOptions = () =>
  queryOptions({
    queryKey: ['support-contact'],
    queryFn: fetchSupportContact,
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: Number.POSITIVE_INFINITY,
    meta: silentQueryMeta,
  })

export function useSupportContact(enabled = true) {
  const query = useQuery({ ...supportContactQueryOptions(), enabled })
  const isFallback = query.isError || (!query.isPending && !query.data)
  return { ...query, contact: query.data ?? noContact, isFallback }
}

export function supportQrUrl({ enabled, customer_service_qr_url: url }: SupportContact): string | null {
  return enabled && url?.trim() ? url : null
}

export const hasSupportQr = (contact: SupportContact) => supportQrUrl(contact) !== null
