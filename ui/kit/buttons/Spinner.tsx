/*
 * Spins an icon announced as a status; callers may replace role and label through props, while
 * their classes are merged in.
 */
import type { ComponentProps } from 'react'
import { SpinnerIcon } from '@/ui/kit/icons/icons'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

export function Spinner({ className, ...rest }: ComponentProps<typeof SpinnerIcon>) {
  return (
    <SpinnerIcon
      data-slot="spinner"
      role="status"
      aria-label="加载中"
      {...rest}
      className={mergeClassNames('size-4 animate-spin', className)}
    />
  )
}
