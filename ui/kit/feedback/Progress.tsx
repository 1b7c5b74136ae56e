import { Progress as ProgressPrimitive } from '@base-ui/react/progress'
import { motion } from 'motion/react'
import { usePrefersReducedMotion } from '@/ui/kit/motion/reduced-motion'
import { springFill } from '@/ui/kit/motion/transitions'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'
import { fillSegments, type ProgressFill, type ProgressSegment, type ProgressTone } from './progress-fills'

export interface ProgressProps extends Omit<PartProps<typeof ProgressPrimitive.Root>, 'value'> {
  /** Without a value or segments the bar says only that something goes on. */
  readonly value?: number | undefined
  /** Several parts in one bar, end to end. */
  readonly segments?: readonly ProgressSegment[] | undefined
  readonly min?: number
  readonly max?: number
  readonly size?: 'default' | 'md' | 'lg'
  readonly tone?: ProgressTone
  /** `contrast` for a bar on a muted surface. */
  readonly track?: 'default' | 'contrast'
}

const sizeClasses = { default: 'h-1', md: 'h-2', lg: 'h-3' }
const trackClasses = { default: 'bg-muted', contrast: 'bg-border' }
const toneClasses: Record<ProgressTone, string> = {
  default: 'bg-primary-text',
  success: 'bg-success',
  warning: 'bg-warning',
  neutral: 'bg-muted-foreground',
  subdued: 'bg-chart-series-neutral',
}

/** Its children, a label and a value, stand before the bar. */
export function Progress({
  value,
  segments,
  min = 0,
  max = 100,
  size = 'default',
  tone = 'default',
  track = 'default',
  className,
  children,
  ...rest
}: ProgressProps) {
  const parts = segments ?? [{ value: (value ?? Number.NaN) - min, tone }]
  const { fills, total } = fillSegments(parts, { min, max })
  const [first = { tone, end: 0 }, ...further] = fills
  return (
    <ProgressPrimitive.Root
      ref={hideFiller}
      data-slot="progress"
      data-size={size}
      data-tone={segments ? 'segmented' : tone}
      data-track={track}
      locale="zh-CN"
      getAriaValueText={(formattedValue) => formattedValue || '进行中'}
      {...rest}
      value={segments ? total : (value ?? null)}
      min={min}
      max={max}
      className={mergeClassNames('flex flex-wrap items-center gap-3', className)}
    >
      {children}
      <ProgressPrimitive.Track
        data-slot="progress-track"
        data-corner-shape="round"
        className={mergeClassNames(
          'relative isolate w-full overflow-hidden rounded-full',
          sizeClasses[size],
          trackClasses[track],
        )}
      >
        {/* The earlier a part, the later it is painted: it covers the start of those after it. */}
        {further.toReversed().map((fill, index) => (
          <FillBar
            // biome-ignore lint/suspicious/noArrayIndexKey: a part is known by its place in the bar.
            key={further.length - index}
            data-slot="progress-segment"
            aria-hidden="true"
            fill={fill}
            className="absolute inset-y-0 start-0"
          />
        ))}
        <ProgressPrimitive.Indicator
          data-slot="progress-indicator"
          data-corner-shape="round"
          style={{ width: '100%' }}
          render={<FillBar fill={first} className="relative" />}
        />
      </ProgressPrimitive.Track>
    </ProgressPrimitive.Root>
  )
}

interface FillBarProps extends React.ComponentProps<typeof motion.div> {
  readonly fill: ProgressFill
}

function FillBar({ fill, className, style, ...rest }: FillBarProps) {
  const reducedMotion = usePrefersReducedMotion()
  return (
    <motion.div
      {...rest}
      className={mergeClassNames('h-full w-full', toneClasses[fill.tone], className)}
      style={{ ...style, originX: 0 }}
      initial={false}
      animate={{ scaleX: fill.end }}
      transition={reducedMotion ? { duration: 0 } : springFill}
    />
  )
}

/** The primitive adds an unseen letter for one screen reader; the others would read it out. */
function hideFiller(root: HTMLElement | null) {
  root?.querySelector(':scope > [role=presentation]')?.setAttribute('aria-hidden', 'true')
}
