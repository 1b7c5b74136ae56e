import { queryOptions, useQuery } from '@tanstack/react-query'
import { SupportContact } from '@/shared/contracts/account/settings'
import { apiData } from '@/ui/core/api/api-data'
import { silentQueryMeta } from '@/ui/core/cache/failure-dispatch'

const noContact: SupportContact = SupportContact.parse({})

const fetchSupportContact = () =>
  apiData(SupportContact, '获取客服联系方式', '/api/v1/user/identity/support-contact')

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
