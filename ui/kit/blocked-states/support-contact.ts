import { queryOptions, useQuery } from '@tanstack/react-query'
import { SupportContact } from '@/shared/contracts/account/settings'
import { apiData } from '@/ui/core/api/api-data'
import { silentQueryMeta } from '@/ui/core/cache/failure-dispatch'

const noContact: SupportContact = SupportContact.parse({})

/** Held, so that the browser keeps the picture at hand. */
let picture: HTMLImageElement | undefined

/** Its picture is loaded with it: the address alone is of no use without a connection. */
async function fetchSupportContact(): Promise<SupportContact> {
  const contact = await apiData(SupportContact, '获取客服联系方式', '/api/v1/user/identity/support-contact')
  const url = supportQrUrl(contact)
  if (url) {
    picture = new Image()
    picture.src = url
  }
  return contact
}

/** Fetched once and kept: it is needed most when nothing can be fetched any more. */
export const supportContactQueryOptions = () =>
  queryOptions({
    queryKey: ['support-contact'],
    queryFn: fetchSupportContact,
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: Number.POSITIVE_INFINITY,
    meta: { ...silentQueryMeta, outlivesSignOut: true },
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
