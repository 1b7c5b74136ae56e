import { useState } from 'react'
import type { SupportContact } from '@/shared/contracts/account/settings'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { supportQrUrl } from './support-contact'
import { ZoomableImage } from './ZoomableImage'

export const supportQrSizeClasses = { sm: 'size-28', md: 'size-36', lg: 'size-48' }

export interface SupportContactQrProps {
  readonly contact: SupportContact
  readonly size?: keyof typeof supportQrSizeClasses
  readonly zoomable?: boolean
  readonly onImageError?: () => void
  readonly className?: string
}

/** The code that leads to support; nothing when there is none or its picture failed to load. */
export function SupportContactQr({
  contact,
  size = 'lg',
  zoomable = true,
  onImageError,
  className,
}: SupportContactQrProps) {
  const [failedUrl, setFailedUrl] = useState<string | null>(null)
  const url = supportQrUrl(contact)
  if (!url || url === failedUrl) return null
  return (
    <ZoomableImage
      src={url}
      alt="客服二维码"
      enabled={zoomable}
      className={mergeClassNames('rounded-md', supportQrSizeClasses[size], className)}
      imageClassName="bg-scrim-foreground p-4"
    >
      <img
        src={url}
        alt="客服二维码"
        // White all around, so that a phone can read the code on a dark page too.
        className="size-full rounded-[inherit] border bg-scrim-foreground object-contain p-1"
        onError={() => {
          setFailedUrl(url)
          onImageError?.()
        }}
      />
    </ZoomableImage>
  )
}
