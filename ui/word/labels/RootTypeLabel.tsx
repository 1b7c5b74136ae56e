/*
 * Shows the type of a word element as a small outlined badge. The type selects both the name and
 * the classes from records that cover all of `RootType`, so a new type doesn't compile until each
 * has an entry.
 */
import { Badge } from '@/ui/kit/buttons/Badge'
import { mergeClassNames } from '@/ui/kit/theme/class-names'
import { type RootType, rootTypeNames } from './root-type'

/** The line tells the types apart where their colours can't. */
const typeClasses: Readonly<Record<RootType, string>> = {
  prefix: 'border-dashed border-root-prefix text-root-prefix',
  suffix: 'border-dotted border-root-suffix text-root-suffix',
  root: 'border-root-root text-root-root',
  base: 'border-root-base text-root-base',
}

interface RootTypeLabelProps {
  readonly rootType: RootType
  readonly className?: string
}

export function RootTypeLabel({ rootType, className }: RootTypeLabelProps) {
  // The name is the visible text, while the `aria-label` extends it for assistive technology: 前缀
  // is announced as 前缀构词元素.
  const name = rootTypeNames[rootType]
  return (
    <Badge
      variant="outline"
      size="sm"
      role="img"
      aria-label={`${name}构词元素`}
      data-root-type-label=""
      data-root-type={rootType}
      className={mergeClassNames('bg-transparent', typeClasses[rootType], className)}
    >
      {name}
    </Badge>
  )
}
