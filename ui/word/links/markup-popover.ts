import { createContext } from 'react'
import type { MarkupTargetType } from '@/shared/contracts/content/markup-block'
import type { MarkupSource } from '@/shared/contracts/content/markup-source'
import type { createPopoverHandle } from '@/ui/kit/popups/popover-handle'
import type { CapturedMarkContext } from './mark-context'

/** Where a link stands: on the page, in the first popover, or in the one beside it. */
export type MarkupPopoverLayer = 'page' | 'primary' | 'secondary'

export interface MarkupPopoverTarget {
  readonly identifier: string
  readonly targetType: MarkupTargetType
  readonly targetId: string
}

/** What a link asks to open, with everything that its content needs to know of the place it was read at. */
export interface MarkupPopoverRequest extends MarkupPopoverTarget {
  readonly source: MarkupSource | null
  /** Runs when the request is refused, or when what it opened goes. */
  readonly onDismiss?: (() => void) | undefined
  readonly exampleScopeBookId: string | null
  readonly sessionWordRead: (() => void) | null
  readonly markEntry: CapturedMarkContext
}

export type MarkupPopoverHandle = ReturnType<typeof createPopoverHandle>

/** The press that opens a popover, from React or from the document. */
export type TriggerEvent = Pick<Event, 'stopPropagation'>

/** Opens what links lead to. Whoever provides it owns the popovers. */
export interface MarkupPopoverController {
  /** The handle that the triggers of a layer share with its popover. */
  readonly getHandle: (layer: MarkupPopoverLayer) => MarkupPopoverHandle
  /** False: refused, and nothing opens. */
  readonly openFromTrigger: (
    request: MarkupPopoverRequest,
    trigger: Element,
    layer: MarkupPopoverLayer,
    event?: TriggerEvent,
  ) => boolean
}

export const MarkupPopoverControllerContext = createContext<MarkupPopoverController | null>(null)
export const MarkupPopoverLayerContext = createContext<MarkupPopoverLayer>('page')
