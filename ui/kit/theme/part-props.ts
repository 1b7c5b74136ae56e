import type { ComponentProps, ElementType } from 'react'

/** What a part of the kit takes: all that its primitive takes, with class names as text. */
export type PartProps<Part extends ElementType> = Omit<ComponentProps<Part>, 'className'> & {
  readonly className?: string | undefined
}
