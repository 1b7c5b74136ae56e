import type { ComponentProps } from 'react'
import type { Popover } from '@/ui/kit/popups/popover'

type CloseDetails = Parameters<NonNullable<ComponentProps<typeof Popover>['onOpenChange']>>[1]

const closesFromOutside: readonly CloseDetails['reason'][] = ['outside-press', 'escape-key', 'focus-out']

/**
 * Whether what would close a popover with a word list is meant for the word that was opened from it. The word lies over
 * the list: it closes first, and the list is still there.
 */
export function isMeantForOpenWord({ reason }: Pick<CloseDetails, 'reason'>): boolean {
  return (
    closesFromOutside.includes(reason) &&
    document.querySelector('[data-markup-popover-layer]:not([data-closed])') !== null
  )
}
