/*
 * Turns mouse moves over a panel into style changes without React state: the handlers store the
 * position in a ref, and a single pending animation frame applies the latest one. Leaving the
 * panel, a change of `enabled` or unmounting cancels a frame that still waits.
 */
import { type PointerEvent, useEffect, useRef } from 'react'

/** Moves the lit spot of an empty panel's glyph with the mouse. */
export function useGlyphSpot(enabled: boolean) {
  const spotRef = useRef<HTMLDivElement>(null)
  const spotIconRef = useRef<HTMLDivElement>(null)
  const mouse = useRef({ x: 0, y: 0 })
  const frame = useRef(0)

  function followMouse() {
    // Zero means that no frame is pending, so the next move can request one.
    frame.current = 0
    const [spot, icon] = [spotRef.current, spotIconRef.current]
    const glyph = spot?.parentElement?.getBoundingClientRect()
    if (!spot || !icon || !glyph) return
    // Measured from the centre of the spot's parent: with left 100, width 40 and the mouse at 150,
    // x is 30.
    const x = mouse.current.x - (glyph.left + glyph.width / 2)
    const y = mouse.current.y - (glyph.top + glyph.height / 2)
    spot.style.translate = `${x}px ${y}px`
    icon.style.translate = `${-x}px ${-y}px`
    spot.dataset.active = ''
  }

  function stopFollowing() {
    cancelAnimationFrame(frame.current)
    frame.current = 0
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: it only reads a ref.
  useEffect(() => stopFollowing, [enabled])

  const panelProps = {
    onPointerMove({ pointerType, clientX: x, clientY: y }: PointerEvent) {
      if (pointerType !== 'mouse') return
      mouse.current = { x, y }
      if (frame.current === 0) frame.current = requestAnimationFrame(followMouse)
    },
    onPointerLeave() {
      stopFollowing()
      delete spotRef.current?.dataset.active
    },
  }
  return { spotRef, spotIconRef, panelProps: enabled ? panelProps : undefined }
}
