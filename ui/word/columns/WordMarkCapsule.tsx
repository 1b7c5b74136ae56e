/*
 * Draws a row of dots and puts the same facts into one sentence, which serves as both the tip and
 * the accessible name. The dots themselves are hidden from assistive technology.
 */
import { Pill } from '@/ui/kit/buttons/Pill'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { LateTip } from '@/ui/kit/tooltips/LateTip'

export interface WordMarkDot {
  readonly id: string
  readonly label: string
  /** Undefined while it is being read. */
  readonly marked: boolean | undefined
}

/**
 * With the label 分析标记, true gives 已打分析标记, false gives 未打分析标记, and undefined gives 分析标记读取中.
 */
function dotText({ label, marked }: WordMarkDot): string {
  if (marked === undefined) return `${label}读取中`
  return marked ? `已打${label}` : `未打${label}`
}

/**
 * Undefined has to be asked first, or a mark still being read would look like one that is not set.
 */
function dotClass(marked: boolean | undefined): string {
  if (marked === undefined) return 'bg-transparent'
  return marked ? 'bg-foreground shadow-[0_0_--spacing(1)_var(--foreground)]' : 'bg-muted-foreground/30'
}

/** Which marks a word has, as one dot for each. */
export function WordMarkCapsule({ dots }: { readonly dots: readonly WordMarkDot[] }) {
  // Without dots there would be an empty capsule with an empty name.
  if (dots.length === 0) return null
  const text = dots.map(dotText).join('，')
  return (
    <LateTip text={text}>
      <Pill role="img" aria-label={text} data-slot="word-mark-capsule">
        {dots.map(({ id, marked }) => (
          <span
            key={id}
            aria-hidden="true"
            data-word-mark-dot={id}
            data-marked={marked || undefined}
            data-unknown={marked === undefined || undefined}
            className={mergeClassNames('size-1.5 rounded-full', dotClass(marked))}
          />
        ))}
      </Pill>
    </LateTip>
  )
}
