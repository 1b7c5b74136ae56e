import { Autocomplete } from '@base-ui/react/autocomplete'
import type { ReactNode } from 'react'
import { ScrollView } from '@/ui/kit/surfaces/ScrollView'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

interface CommandListProps {
  /** Of what the options are, or where they come from. */
  readonly 'aria-label': string
  /** As high as its options, as the column around it, or always the same for results that come and go. */
  readonly height?: 'default' | 'fill' | 'results'
  readonly className?: string
  readonly children?: ReactNode
}

const heights = {
  default: { root: '', viewport: 'max-h-72', content: '' },
  fill: { root: 'min-h-0 flex-1', viewport: 'h-full', content: '' },
  results: { root: 'h-128 min-h-0 shrink', viewport: 'h-full', content: 'h-full' },
}

export function CommandList({
  'aria-label': label,
  height = 'default',
  className,
  children,
}: CommandListProps) {
  const { root, viewport, content } = heights[height]
  return (
    <ScrollView
      data-slot="command-list"
      data-height={height}
      gutter="overlay"
      className={mergeClassNames(root, className)}
      viewportClassName={viewport}
      contentClassName={content}
    >
      <Autocomplete.List aria-label={label} className={mergeClassNames('outline-none', content)}>
        {children}
      </Autocomplete.List>
    </ScrollView>
  )
}
