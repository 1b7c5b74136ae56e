import type { ComponentPropsWithRef } from 'react'
import { SectionTitle } from '@/ui/kit/surfaces/SectionTitle'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

/** The title that ends the top row of a panel. */
export function AsideHeading({ className, ...rest }: ComponentPropsWithRef<'h2'>) {
  return (
    <SectionTitle
      data-aside-title-trailing=""
      {...rest}
      className={mergeClassNames('text-section', className)}
    />
  )
}
