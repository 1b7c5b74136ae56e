import { createContext } from 'react'
import type { MarkupPopoverTarget } from '@/ui/word/links/markup-popover'

/** The same word read in another place is the same target. */
export const markupTargetKey = ({ targetType, targetId }: Omit<MarkupPopoverTarget, 'identifier'>): string =>
  `${targetType} ${targetId}`

/** Keys of what is shown around already. A link to it would lead nowhere. */
export const ShownMarkupTargets = createContext<readonly string[]>([])
