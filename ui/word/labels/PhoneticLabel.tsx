/*
 * Shows a phonetic transcription in muted text, after a word of introduction that is there for
 * screen readers alone, and marks the transcription as phonetic notation.
 */
import { mergeClassNames } from '@/ui/kit/theme/class-names'

interface PhoneticLabelProps {
  readonly value: string
  readonly variant?: 'caption' | 'display'
  /** A compact card has less room for the large variant. */
  readonly density?: 'default' | 'compact'
  readonly className?: string | undefined
}

export function PhoneticLabel({
  value,
  variant = 'caption',
  density = 'default',
  className,
}: PhoneticLabelProps) {
  // `density` counts for the display variant alone: a compact caption keeps `text-caption`.
  const size = variant === 'caption' ? 'text-caption' : density === 'compact' ? 'text-body' : 'text-base'
  return (
    <span className={mergeClassNames('text-muted-foreground', size, className)}>
      <span className="sr-only">音标 </span>
      <span lang="en-fonipa">{value}</span>
    </span>
  )
}
