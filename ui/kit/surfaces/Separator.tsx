import { Separator as SeparatorPrimitive } from '@base-ui/react/separator'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PartProps } from '@/ui/kit/theme/part-props'

/** A hairline between things that stand one under another, or side by side. */
export function Separator({ className, ...rest }: PartProps<typeof SeparatorPrimitive>) {
  return (
    <SeparatorPrimitive
      data-slot="separator"
      {...rest}
      className={mergeClassNames(
        'shrink-0 bg-border data-[orientation=horizontal]:h-px data-[orientation=horizontal]:w-full data-[orientation=vertical]:w-px data-[orientation=vertical]:self-stretch',
        className,
      )}
    />
  )
}
