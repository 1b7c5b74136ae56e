import type { ComponentProps, CSSProperties, ElementType } from 'react'

/** What a part of the kit takes: all that its primitive takes, with class names and styles that are the same in all its states. */
export type PartProps<Part extends ElementType> = Omit<ComponentProps<Part>, 'className' | 'style'> & {
  readonly className?: string | undefined
  readonly style?: CSSProperties | undefined
}
