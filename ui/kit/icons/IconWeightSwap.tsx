import type { ComponentProps, ComponentType } from 'react'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import type { PairedIconProps } from './icon'

export interface IconWeightSwapProps extends Omit<ComponentProps<'span'>, 'children'> {
  readonly icon: ComponentType<PairedIconProps>
  /** Shows the filled face. */
  readonly active: boolean
  /** For both faces; the wrapper takes `containerClassName`. */
  readonly className?: string
  readonly containerClassName?: string
}

/** Fades between the two faces of an icon in one place. The control around it carries the name and the state. */
export function IconWeightSwap({
  icon: Icon,
  active,
  className,
  containerClassName,
  ...wrapper
}: IconWeightSwapProps) {
  const face = (shown: boolean) =>
    mergeClassNames('motion-fade block transition-colors', className, !shown && 'text-transparent!')
  return (
    <span
      {...wrapper}
      data-slot="icon-weight-swap"
      data-active={active}
      className={mergeClassNames('relative inline-flex shrink-0', containerClassName)}
    >
      <Icon data-face="regular" aria-hidden className={face(!active)} />
      <Icon
        data-face="fill"
        aria-hidden
        filled
        className={mergeClassNames(face(active), 'absolute inset-0')}
      />
    </span>
  )
}
