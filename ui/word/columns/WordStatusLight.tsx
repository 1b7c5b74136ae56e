/*
 * Draws a small round light for the state of a word, with its label as both tip and accessible
 * name.
 */
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { LateTip } from '@/ui/kit/tooltips/LateTip'

const lights = {
  learned: { label: '学过', className: 'bg-success shadow-[0_0_--spacing(1.5)_var(--success)]' },
  unjudged: { label: '没判断过', className: 'border border-muted-foreground' },
}

interface WordStatusLightProps {
  readonly kind?: keyof typeof lights
  readonly label?: string
}

/**
 * The default label depends on `kind`, which must therefore come first: with neither given, the
 * light says 学过.
 */
export function WordStatusLight({ kind = 'learned', label = lights[kind].label }: WordStatusLightProps) {
  return (
    <LateTip text={label}>
      <span
        role="img"
        aria-label={label}
        data-word-status-light={kind}
        className={mergeClassNames('inline-block size-2 shrink-0 rounded-full', lights[kind].className)}
      />
    </LateTip>
  )
}
