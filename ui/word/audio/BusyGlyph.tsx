import type { ReactNode } from 'react'
import { SpinnerIcon } from '@/ui/kit/icons/icons'
import { mergeClassNames } from '@/ui/kit/theme/class-names'

interface BusyGlyphProps {
  readonly busy: boolean
  readonly className: string
  readonly children: ReactNode
}

/** A glyph that gives way to a spinner. Most sounds start within an instant, so a short wait shows nothing. */
export function BusyGlyph({ busy, className, children }: BusyGlyphProps) {
  return (
    <span className="relative inline-flex">
      <span className={mergeClassNames('inline-flex', busy && 'opacity-0 transition-opacity delay-150')}>
        {children}
      </span>
      {busy && (
        <SpinnerIcon
          data-slot="spinner"
          className={mergeClassNames(
            'absolute inset-0 animate-spin transition-opacity delay-150 starting:opacity-0',
            className,
          )}
        />
      )}
    </span>
  )
}
