/*
 * Shows the picture that leads to support, a skeleton while the contact loads, or a line with a
 * retry button. They are tried in that order, so a usable address wins even while a request is
 * pending. A picture that fails reports back here, and its address then counts as unusable until a
 * retry or until another address arrives.
 */
import { useState } from 'react'
import { LoadingButton } from '@/ui/kit/buttons/LoadingButton'
import { SkeletonInline } from '@/ui/kit/surfaces/SkeletonInline'
import { SupportContactQr, type SupportContactQrProps } from './SupportContactQr'
import { SupportQrSkeleton } from './SupportQrSkeleton'
import { supportQrUrl, useSupportContact } from './support-contact'

const CAPTION = '扫码联系客服'

/** The way to support, or the way to load it once more: never an empty space. */
export function SupportContactBlock({ zoomable }: Pick<SupportContactQrProps, 'zoomable'>) {
  const { contact, isPending, refetch } = useSupportContact()
  // Serves as the key of the picture, so each retry starts it with fresh state.
  const [attempts, setAttempts] = useState(1)
  // Keeps the address, not a mere flag, so that a different one from a later answer is shown
  // without any reset.
  const [failedUrl, setFailedUrl] = useState<string | null>(null)
  const url = supportQrUrl(contact)

  // Forgetting the failed address lets the same one be tried again at once, before the request has
  // finished. The result of `refetch` is returned for `LoadingButton`.
  function retry() {
    setAttempts(attempts + 1)
    setFailedUrl(null)
    return refetch()
  }

  if (url && url !== failedUrl) {
    return (
      <div data-slot="support-contact" className="flex flex-col items-center gap-2">
        <SupportContactQr
          key={attempts}
          contact={contact}
          size="sm"
          zoomable={zoomable}
          onImageError={() => setFailedUrl(url)}
        />
        <span className="text-caption text-muted-foreground">{CAPTION}</span>
      </div>
    )
  }
  if (isPending) {
    return (
      <div data-slot="support-contact" aria-hidden="true" className="flex flex-col items-center gap-2">
        <SupportQrSkeleton size="sm" />
        <SkeletonInline className="text-caption" sample={CAPTION} />
      </div>
    )
  }
  return (
    <div
      data-slot="support-contact"
      role="status"
      className="flex flex-wrap items-baseline gap-x-2 text-body text-muted-foreground"
    >
      客服二维码没有加载出来。
      <LoadingButton type="button" variant="link" size="content" onAction={retry}>
        重试
      </LoadingButton>
    </div>
  )
}
