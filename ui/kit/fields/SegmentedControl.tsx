/*
 * Draws a few options as a radio group, with one mark that slides to the chosen one. The radios
 * carry the index of their option and not the caller's value: the value is looked up on the way
 * in, and the index is turned back into a value on the way out. The track element is held in state
 * and goes to the geometry hook, whose result places the mark. The choice itself belongs to the
 * caller, so a press shows only once a new `value` comes back.
 */
import { Radio } from '@base-ui/react/radio'
import { RadioGroup } from '@base-ui/react/radio-group'
import { type ReactElement, type ReactNode, useState } from 'react'
import { SlidingMark } from '@/ui/kit/tabs/SlidingMark'
import { useTrackedElementGeometry } from '@/ui/kit/tabs/use-tracked-geometry'
import { defineVariantClasses, mergeClassNames } from '@/ui/kit/theme/class-names'
import { Tooltip, TooltipContent, TooltipTrigger } from '@/ui/kit/tooltips/tooltip'

export interface SegmentedOption<Value> {
  /**
   * Compared by `===` to find the chosen option, and turned into a string for the React key. The
   * strings have to differ: two plain objects would both become '[object Object]' and share a key.
   */
  readonly value: Value
  readonly label: ReactNode
  readonly icon?: ReactNode
  readonly tooltip?: ReactNode
}

export interface SegmentedControlProps<Value> {
  readonly options: readonly SegmentedOption<Value>[]
  readonly value: Value
  readonly onValueChange: (value: Value) => void
  readonly ariaLabel: string
  readonly size?: 'default' | 'sm'
  /** Each option as wide as its content; all sharing the width there is; all as wide as the widest. */
  readonly layout?: 'hug' | 'equal' | 'equal-fit'
  /** `stacked` puts the icon above the label. */
  readonly contentLayout?: 'inline' | 'stacked'
  readonly disabled?: boolean
  readonly className?: string
}

/**
 * In 'equal-fit' the columns are equal fractions of a grid that fits its content, which brings
 * each of them to the width of the widest option.
 */
const trackClasses = defineVariantClasses(
  'sliding-thumb-track inline-flex items-center justify-center rounded-md text-muted-foreground data-disabled:opacity-50',
  {
    variants: {
      contentLayout: { inline: 'h-control-md', stacked: 'h-control-stacked' },
      layout: {
        hug: 'w-fit',
        equal: 'w-full',
        'equal-fit': 'inline-grid w-fit auto-cols-fr grid-flow-col',
      },
    },
  },
)

/**
 * `size` counts for inline options only, through the compound variants; stacked ones have their
 * padding and text size in their own variant. That is why the entries under `size` are empty.
 */
const optionClasses = defineVariantClasses(
  [
    'motion-fade isolate inline-flex select-none items-center justify-center rounded-sm font-medium outline-none transition-colors',
    'hover:text-foreground data-checked:text-foreground data-disabled:pointer-events-none',
    'focus-visible:ring-3 focus-visible:ring-(--focus-ring) focus-visible:outline-1 focus-visible:outline-offset-0 focus-visible:outline-ring focus-visible:outline-solid',
    "[&_svg]:shrink-0 [&_svg:not([class*='size-'])]:size-icon-md",
  ],
  {
    variants: {
      contentLayout: {
        inline: 'sliding-thumb-item gap-1.5 whitespace-nowrap',
        stacked: 'h-full flex-1 flex-col gap-0.5 px-control-inset-xs py-1 text-control-sm',
      },
      size: { default: '', sm: '' },
      layout: { hug: '', equal: 'min-w-0 flex-1', 'equal-fit': '' },
    },
    compoundVariants: [
      { contentLayout: 'inline', size: 'default', className: 'px-control-inset-lg text-control' },
      { contentLayout: 'inline', size: 'sm', className: 'px-control-inset-md text-control-sm' },
    ],
  },
)

/**
 * Finds the chosen radio within the track. The first attribute is set on each option below, the
 * second is added by Base UI to the radio that is checked; both names have to stay in step with
 * the markup.
 */
const chosenOption = '[data-segmented-item][data-checked]'

/** One choice out of a few that lie side by side. */
export function SegmentedControl<Value>({
  options,
  value,
  onValueChange,
  ariaLabel,
  size = 'default',
  layout = 'hug',
  contentLayout = 'inline',
  disabled = false,
  className,
}: SegmentedControlProps<Value>) {
  // State and not a ref: setting it renders again, so the hook gets the element once it is
  // mounted. During the first render it is still null.
  const [track, setTrack] = useState<HTMLDivElement | null>(null)
  const isStacked = contentLayout === 'stacked'
  // Stacked options share the full width whatever `layout` says, so 'hug' together with 'stacked'
  // becomes 'equal'.
  const ownLayout = isStacked ? 'equal' : layout
  // The list names what can move or resize the chosen option. A third option in an 'equal' row,
  // for example, narrows the other two although the value stays the same.
  const geometry = useTrackedElementGeometry(track, chosenOption, [
    value,
    ownLayout,
    contentLayout,
    size,
    options.length,
  ])
  // The index is -1 when no option has this value, and goes to the group as null, which leaves all
  // radios unchecked. With options 'list' and 'grid', the value 'grid' gives 1 and 'none' gives
  // -1.
  const chosen = options.findIndex((option) => option.value === value)
  // Turns the index back into the caller's value. Null, or an index without an option, is dropped,
  // so the caller hears only of values from its own list.
  const choose = (index: number | null) => {
    const option = index === null ? undefined : options[index]
    if (option) onValueChange(option.value)
  }

  return (
    <RadioGroup<number | null>
      ref={setTrack}
      data-slot="segmented-control"
      data-layout={ownLayout}
      data-content-layout={contentLayout}
      data-size={isStacked ? undefined : size}
      data-label-visibility="always"
      aria-label={ariaLabel}
      disabled={disabled}
      value={chosen < 0 ? null : chosen}
      onValueChange={choose}
      className={mergeClassNames(
        trackClasses({ contentLayout, layout: ownLayout, className }),
        'flex-nowrap',
      )}
    >
      <SlidingMark kind="segmented" geometry={geometry} className="sliding-thumb" />
      {options.map(({ value: optionValue, label, icon, tooltip }, index) => (
        <Explained key={String(optionValue)} tooltip={tooltip}>
          <Radio.Root
            value={index}
            nativeButton
            render={<button type="button" />}
            data-segmented-item=""
            className={optionClasses({ contentLayout, size, layout: ownLayout })}
          >
            {icon && <span className="relative flex">{icon}</span>}
            <span className={mergeClassNames('relative', isStacked && 'leading-none')}>{label}</span>
          </Radio.Root>
        </Explained>
      ))}
    </RadioGroup>
  )
}

/**
 * The option is handed to the trigger as its `render` element and not as a child, so the radio
 * itself is the trigger and no button ends up inside another. Without a tooltip it is returned
 * untouched.
 */
function Explained({ tooltip, children }: { readonly tooltip: ReactNode; readonly children: ReactElement }) {
  if (!tooltip) return children
  return (
    <Tooltip>
      <TooltipTrigger render={children} />
      <TooltipContent className="max-w-64">{tooltip}</TooltipContent>
    </Tooltip>
  )
}
