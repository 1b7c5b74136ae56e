import type { ComponentPropsWithRef } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

interface TruncatedLineProps extends ComponentPropsWithRef<'span'> {
  readonly overflow: 'ellipsis' | 'fade'
  readonly isCutOff: boolean
  readonly expanded: boolean
}

const oneLineClasses = {
  ellipsis: 'truncate',
  fade: '-me-4 overflow-hidden pe-4 whitespace-nowrap [--surface-fade-mask-size:--spacing(4)]',
}

export function TruncatedLine({ overflow, isCutOff, expanded, className, ...rest }: TruncatedLineProps) {
  const fades = overflow === 'fade' && !expanded
  return (
    <span
      {...rest}
      data-truncated={isCutOff || undefined}
      data-expanded={expanded || undefined}
      data-surface-fade-mask={fades ? 'end' : undefined}
      className={mergeClassNames(
        'block min-w-0',
        className,
        expanded ? 'wrap-anywhere' : oneLineClasses[overflow],
      )}
    />
  )
}
