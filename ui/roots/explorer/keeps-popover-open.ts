import type { ComponentProps } from 'react'
import type { Popover } from '@/ui/kit/popups/popover'

export type CloseDetails = Parameters<NonNullable<ComponentProps<typeof Popover>['onOpenChange']>>[1]

const dialogs = ['[data-slot="dialog-content"]', '[data-slot="alert-dialog-content"]']

/** Pressing the page closes the popovers; pressing one of them, or a dialog that was opened from them, doesn't. */
export function keepsMarkupPopoverOpen(
  { reason, event: { target } }: Pick<CloseDetails, 'reason' | 'event'>,
  trigger: Element | null,
): boolean {
  if (reason !== 'outside-press' || !(target instanceof Element)) return false
  if (target.closest('[data-markup-popover-layer]:not([data-closed])')) return true
  const dialog = target.closest(dialogs.join())
  if (dialog) return !dialog.contains(trigger)
  const openDialogs = document.querySelectorAll(dialogs.map((one) => `${one}[data-open]`).join())
  return [...openDialogs].some((open) => !open.contains(trigger))
}
