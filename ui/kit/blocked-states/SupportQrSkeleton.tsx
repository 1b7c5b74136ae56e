/*
 * Holds the place of the support picture, with the size taken from the same table so that both
 * match.
 */
import { Skeleton } from '@/ui/kit/surfaces/Skeleton'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { type SupportContactQrProps, supportQrSizeClasses } from './SupportContactQr'

export function SupportQrSkeleton({ size = 'lg' }: Pick<SupportContactQrProps, 'size'>) {
  return <Skeleton aria-hidden="true" className={mergeClassNames('mx-auto', supportQrSizeClasses[size])} />
}
