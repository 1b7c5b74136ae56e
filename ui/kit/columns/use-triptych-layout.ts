/*
 * Joins the pure column arithmetic to two draggable handles and keeps the unsaved state of a drag.
 * A press notes where the canvas is; each move becomes a memory patch that is laid over the given
 * memory, so the layout is computed from the draft. Letting go hands the last draft to `onCommit`,
 * unless the canvas has moved since the press. Arrow keys and double clicks skip the draft and
 * commit at once.
 */
import { type RefObject, useLayoutEffect, useRef, useState } from 'react'
import {
  computeTriptychLayout,
  type Sides,
  type TriptychHandle,
  type TriptychLayoutInput,
  type TriptychMemoryPatch,
  triptychMemoryPatch,
  type WingSide,
} from './triptych-layout'
import { useControlledResize } from './use-controlled-resize'

type FocusTarget = () => HTMLElement | null | undefined

export interface TriptychLayoutOptions {
  readonly input: TriptychLayoutInput
  /** The element whose width is the canvas. */
  readonly canvasRef: RefObject<HTMLElement | null>
  /**
   * A patch from a wing handle holds both wings, so the first change to one also fixes the other
   * at its computed size.
   */
  readonly onCommit: (patch: TriptychMemoryPatch) => void
  readonly handlesEnabled?: Partial<Sides<boolean>>
  readonly focusWhenDisabled?: Partial<Sides<FocusTarget>>
}

const placeOf = (canvas: HTMLElement | null) => {
  if (!canvas) return null
  const { left, right, width } = canvas.getBoundingClientRect()
  return [left, right, width].join(':')
}

/** The layout of three columns, with what their two handles need. During a drag it follows the pointer. */
export function useTriptychLayout({
  input: given,
  canvasRef,
  onCommit,
  handlesEnabled,
  focusWhenDisabled,
}: TriptychLayoutOptions) {
  const [draft, setDraft] = useState<TriptychMemoryPatch | null>(null)
  /** The same, at once: the pointer may let go before the last move was drawn. */
  const latestDraft = useRef<TriptychMemoryPatch | null>(null)
  const [generation, setGeneration] = useState(0)
  /** Where the canvas was when the drag began. */
  const pressedPlace = useRef<string | null>(null)
  // A canvas that moves and comes back would compare equal at the end of the drag, so the move is
  // remembered here.
  const isStale = useRef(false)

  const input = draft ? { ...given, memory: { ...given.memory, ...draft } } : given
  const layout = computeTriptychLayout(input)

  function drawDraft(patch: TriptychMemoryPatch | null) {
    latestDraft.current = patch
    setDraft(patch)
  }

  function endDrag() {
    const hasMoved = isStale.current || placeOf(canvasRef.current) !== pressedPlace.current
    pressedPlace.current = null
    if (latestDraft.current && !hasMoved) onCommit(latestDraft.current)
    drawDraft(null)
  }

  const optionsOf = (side: WingSide, handle: TriptychHandle | undefined) => ({
    value: handle?.value ?? 0,
    min: handle?.min ?? 0,
    max: handle?.max ?? 0,
    step: 1,
    enabled: handle !== undefined && !handle.disabled && handlesEnabled?.[side] !== false,
    generation,
    focusWhenDisabled: focusWhenDisabled?.[side],
    measure() {
      const canvas = handle && canvasRef.current
      if (!canvas) return null
      pressedPlace.current = placeOf(canvas)
      isStale.current = false
      return canvas.getBoundingClientRect()
    },
    valueAt(pointer: number, { left, right, width }: DOMRect) {
      const distance = side === 'left' ? pointer - left : right - pointer
      // Must be in the handle's own unit: in a canvas of 900 px with a gap of 12, a distance of
      // 296 px is 33.3 percent for a single wing, but 32.9 for one of two.
      return (distance / (handle?.kind === 'single' ? width - input.gapPx : width)) * 100
    },
    onDraft: (value: number) => drawDraft(triptychMemoryPatch(input, side, value)),
    onCommit(value?: number) {
      if (value === undefined) endDrag()
      else onCommit(triptychMemoryPatch(input, side, value))
    },
  })
  const left = useControlledResize({ ...optionsOf('left', layout.handles.left), grows: 'positive' })
  const right = useControlledResize({ ...optionsOf('right', layout.handles.right), grows: 'negative' })

  // A canvas that moves under the pointer makes every value of the drag wrong.
  useLayoutEffect(() => {
    if (pressedPlace.current === null || pressedPlace.current === placeOf(canvasRef.current)) return
    isStale.current = true
    // The new generation makes the resize hook end its drag in an effect cleanup. That runs before
    // this effect does again and sets `pressedPlace` to null, so one move can't cause endless
    // renders.
    setGeneration((current) => current + 1)
  })

  return { input, layout, resize: { left, right }, resizing: left.active || right.active }
}
