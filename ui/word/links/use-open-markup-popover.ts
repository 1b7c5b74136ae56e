// NOT BUILT
import type { MarkupSource } from '@/shared/contracts/content/markup-source'
import type { MarkupPopoverTarget } from './markup-popover'

export interface OpenMarkupOptions {
  readonly source?: MarkupSource | null
  readonly onDismiss?: () => void
}

export type OpenMarkupPopover = (
  target: MarkupPopoverTarget,
  trigger: Element,
  event?: Event,
  options?: OpenMarkupOptions,
) => boolean

export function useOpenMarkupPopover(): OpenMarkupPopover {
  return () => false
}
