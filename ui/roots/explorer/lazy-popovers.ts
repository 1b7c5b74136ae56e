import { createPopoverHandle } from '@/ui/kit/popups/popover-handle'
import type { MarkupPopoverController } from '@/ui/word/links/markup-popover'

type OpenFromTrigger = MarkupPopoverController['openFromTrigger']

/**
 * What links hold on to from the first screen on. The popovers themselves are loaded later; a link that is pressed
 * before opens as soon as they are there.
 */
export function createLazyPopovers(load: () => void) {
  const handles = { page: createPopoverHandle(), primary: createPopoverHandle() }
  let open: OpenFromTrigger | undefined
  let pressed: Parameters<OpenFromTrigger> | undefined

  const controller: MarkupPopoverController = {
    getHandle: (layer) => (layer === 'page' ? handles.page : handles.primary),
    openFromTrigger(request, trigger, layer, event) {
      event?.stopPropagation()
      if (open) return open(request, trigger, layer)
      pressed = [request, trigger, layer]
      load()
      return true
    },
  }

  /** Returns a function that takes the popovers away again. */
  function connect(openFromTrigger: OpenFromTrigger): () => void {
    open = openFromTrigger
    if (pressed) open(...pressed)
    pressed = undefined
    return () => {
      open = undefined
    }
  }
  return { controller, connect, load }
}

export type LazyPopovers = ReturnType<typeof createLazyPopovers>
