/*
 * Gives links a function that opens the popover for their target. The hook gathers the controller,
 * the layer and the facts of the reading place from the contexts around, and each call joins them
 * with the target into one request. The controller's answer goes back to the caller, who learns
 * from it whether anything opened.
 */
import { useCallback, useContext } from 'react'
import type { MarkupSource } from '@/shared/contracts/content/markup-source'
import { useMarkContext } from './mark-context'
import {
  type MarkupPopoverController,
  MarkupPopoverControllerContext,
  MarkupPopoverLayerContext,
  type MarkupPopoverTarget,
  type TriggerEvent,
} from './markup-popover'
import { useExampleScopeBook, useMarkupSourceContext, useSessionWordRead } from './reading-contexts'

export interface OpenMarkupOptions {
  readonly source?: MarkupSource | null
  readonly onDismiss?: () => void
}

/** False when nothing opens. */
export type OpenMarkupPopover = (
  target: MarkupPopoverTarget,
  trigger: Element,
  event?: TriggerEvent,
  options?: OpenMarkupOptions,
) => boolean

export function requireMarkupPopovers(controller: MarkupPopoverController | null): MarkupPopoverController {
  if (!controller) throw new Error('MarkupLink 必须位于 <MarkupPopoverProvider> 内')
  return controller
}

/** What opens takes along where the link was read. */
export function useOpenMarkupPopover(): OpenMarkupPopover {
  const controller = useContext(MarkupPopoverControllerContext)
  const layer = useContext(MarkupPopoverLayerContext)
  const sourceAround = useMarkupSourceContext()
  const exampleScopeBookId = useExampleScopeBook()
  const sessionWordRead = useSessionWordRead()
  const markEntry = useMarkContext()
  return useCallback(
    ({ identifier, targetType, targetId }, trigger, event, options) => {
      // A source in the options wins over the one around. Passing null there doesn't clear it,
      // since ?? then falls back to sourceAround.
      const request = {
        identifier,
        targetType,
        targetId,
        source: options?.source ?? sourceAround,
        onDismiss: options?.onDismiss,
        exampleScopeBookId,
        sessionWordRead,
        markEntry,
      }
      // The controller is required at the press, so drawing a link without a provider doesn't
      // throw here.
      return requireMarkupPopovers(controller).openFromTrigger(request, trigger, layer, event)
    },
    [controller, layer, sourceAround, exampleScopeBookId, sessionWordRead, markEntry],
  )
}
