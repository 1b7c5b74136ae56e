import { type KeyboardEvent, type PointerEvent, useCallback, useLayoutEffect, useRef, useState } from 'react'
import type { ResizeAxis, ResizeDirection } from './resize-cursors'

type GrowDirection = Exclude<ResizeDirection, 'both'>

export interface ControlledResizeOptions<Measurement> {
  /** All three, and what the callbacks tell, in the caller's unit. */
  readonly value: number
  readonly min: number
  readonly max: number
  /** What one press of an arrow key adds. */
  readonly step: number
  readonly axis?: ResizeAxis
  /** `positive`: the value grows to the right, or down. */
  readonly grows: GrowDirection
  readonly enabled?: boolean
  /** A drag under way ends when this changes. */
  readonly generation?: unknown
  /** Taken at the press, where the pointer is; null refuses the drag. */
  readonly measure: (pointer: number) => Measurement | null | undefined
  /** The value under the pointer; a move without any is passed over. */
  readonly valueAt: (pointer: number, measurement: Measurement) => number | undefined
  /** Called all through a drag, also beyond the limits. */
  readonly onDraft: (value: number) => void
  /** With a value from the keyboard or a double click, without one at the end of a drag. */
  readonly onCommit: (value?: number) => void
  /** What a double click goes back to. */
  readonly defaultValue?: number | undefined
  /** Takes the focus when the handle can't keep it. */
  readonly focusWhenDisabled?: (() => HTMLElement | null | undefined) | undefined
}

interface Drag<Measurement> {
  readonly pointerId: number
  readonly measurement: Measurement
}

const GROWING_KEYS: Record<ResizeAxis, Readonly<Record<string, GrowDirection>>> = {
  x: { ArrowLeft: 'negative', ArrowRight: 'positive' },
  y: { ArrowUp: 'negative', ArrowDown: 'positive' },
}

/** Lets a `ResizableControlledHandle`, which takes the result, change a size that its caller keeps. */
export function useControlledResize<Measurement>(options: ControlledResizeOptions<Measurement>) {
  const { value, min, max, step, axis = 'x', grows, enabled = true, generation, defaultValue } = options
  const ref = useRef<HTMLDivElement>(null)
  const drag = useRef<Drag<Measurement> | null>(null)
  const [dragDirection, setDragDirection] = useState<ResizeDirection | null>(null)
  const latest = useRef(options)
  useLayoutEffect(() => {
    latest.current = options
  })

  const endDrag = useCallback(() => {
    if (!drag.current) return
    const { pointerId } = drag.current
    drag.current = null
    if (ref.current?.hasPointerCapture(pointerId)) ref.current.releasePointerCapture(pointerId)
    setDragDirection(null)
    latest.current.onCommit()
  }, [])

  // biome-ignore lint/correctness/useExhaustiveDependencies: either change ends the drag.
  useLayoutEffect(() => endDrag, [endDrag, generation, enabled])

  useLayoutEffect(() => {
    window.addEventListener('blur', endDrag)
    return () => window.removeEventListener('blur', endDrag)
  }, [endDrag])

  useLayoutEffect(() => {
    const focused = document.activeElement
    if (enabled || !(focused instanceof HTMLElement) || !ref.current?.contains(focused)) return
    const next = latest.current.focusWhenDisabled?.()
    if (next) next.focus({ preventScroll: true })
    else focused.blur()
  }, [enabled])

  const pointerOn = (event: PointerEvent) => (axis === 'x' ? event.clientX : event.clientY)

  function draftAt(pointer: number, measurement: Measurement) {
    const draft = options.valueAt(pointer, measurement)
    if (draft === undefined || !Number.isFinite(draft)) return
    const shrinks = grows === 'positive' ? 'negative' : 'positive'
    setDragDirection(draft < min ? grows : draft > max ? shrinks : 'both')
    options.onDraft(draft)
  }

  const endOwnDrag = ({ pointerId }: PointerEvent) => {
    if (pointerId === drag.current?.pointerId) endDrag()
  }

  return {
    ref,
    active: dragDirection !== null,
    allowedDirection: dragDirection ?? 'both',
    axis,
    inert: !enabled,
    'aria-valuemin': min,
    'aria-valuemax': max,
    'aria-valuenow': Math.round(value),
    onPointerDown(event: PointerEvent<HTMLElement>) {
      if (!enabled || drag.current || event.button !== 0) return
      const measurement = options.measure(pointerOn(event))
      if (measurement === null || measurement === undefined) return
      event.preventDefault()
      event.currentTarget.setPointerCapture(event.pointerId)
      drag.current = { pointerId: event.pointerId, measurement }
      setDragDirection('both')
      draftAt(pointerOn(event), measurement)
    },
    onPointerMove(event: PointerEvent) {
      if (event.pointerId !== drag.current?.pointerId) return
      draftAt(pointerOn(event), drag.current.measurement)
    },
    onPointerUp: endOwnDrag,
    onPointerCancel: endOwnDrag,
    onLostPointerCapture: endOwnDrag,
    onKeyDown(event: KeyboardEvent) {
      const { metaKey, ctrlKey, altKey, shiftKey } = event
      const direction = GROWING_KEYS[axis][event.key]
      if (!enabled || !direction || metaKey || ctrlKey || altKey || shiftKey) return
      event.preventDefault()
      options.onCommit(direction === grows ? value + step : value - step)
    },
    onDoubleClick:
      defaultValue === undefined
        ? undefined
        : () => {
            if (enabled) options.onCommit(defaultValue)
          },
  }
}
