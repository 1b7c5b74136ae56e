import type { PanelSizeRange } from './panel-sizes'

export interface Sides<Value> {
  readonly left: Value
  readonly right: Value
}
export type WingSide = keyof Sides<unknown>

const OPPOSITE = { left: 'right', right: 'left' } as const

const onBothSides = <Value>(give: (side: WingSide) => Value): Sides<Value> => ({
  left: give('left'),
  right: give('right'),
})

/** The wings of the word card. */
export const triptychWingRange: PanelSizeRange = { defaultSize: 24, minSize: 22, maxSize: 35 }

/** A wing that stands alone. */
export const triptychSingleRange: PanelSizeRange = { defaultSize: 100 / 3, minSize: 25, maxSize: 45 }

/** `triptych` has both wings, `single` one of them, `focus` none. */
export type TriptychMode = 'triptych' | 'single' | 'focus'

/** What the learner last set. Wings are kept as wide as they would be in a canvas with room for both. */
export interface TriptychMemory {
  readonly wingPercents: Sides<number> | null
  readonly singlePercent: number | null
}

export type TriptychMemoryPatch =
  | { readonly wingPercents: Sides<number>; readonly singlePercent?: never }
  | { readonly singlePercent: number; readonly wingPercents?: never }

export interface TriptychLayoutInput {
  readonly canvasWidth: number
  readonly centerDefaultPx: number
  /** The wings give way to it, until they are so narrow that the centre gives way too. */
  readonly centerMinPx?: number
  readonly wingRange: Sides<PanelSizeRange>
  /** Between two columns. */
  readonly gapPx: number
  readonly shown: Sides<boolean>
  readonly memory: TriptychMemory
  /** Until then the centre stands in the middle of the canvas, and nothing can be resized. */
  readonly revealed: boolean
}

export interface TriptychHandle {
  /** `wing`: percent of the canvas; `single`: percent of the canvas less one gap. */
  readonly kind: 'wing' | 'single'
  readonly min: number
  readonly max: number
  readonly value: number
  readonly disabled: boolean
}

export interface TriptychLayout {
  readonly mode: TriptychMode
  readonly wingWidth: Sides<number>
  readonly centerLeft: number
  readonly centerWidth: number
  /** Shifts the centre into the middle. */
  readonly centerOffsetX: number
  readonly handles: Sides<TriptychHandle | undefined>
}

const clamp = (value: number, min: number, max: number) => Math.min(Math.max(value, min), max)
const within = (value: number, { minSize, maxSize }: PanelSizeRange) => clamp(value, minSize, maxSize)

/** In a narrower wing hardly a word has room in its line. */
const READABLE_WING_PX = 150

/** What the centre leaves to so many wings beside it. Of a room that is too small for all, it keeps at least half. */
function wingRoom(roomPx: number, centerMinPx: number, wingCount: 1 | 2): number {
  return Math.max(0, roomPx - centerMinPx, Math.min(READABLE_WING_PX, roomPx / 4) * wingCount)
}

/** How many percent of the canvas both wings may take together. */
function wingBudget({ canvasWidth, centerMinPx = 0, gapPx }: TriptychLayoutInput): number {
  if (canvasWidth <= 0) return Number.POSITIVE_INFINITY
  return (wingRoom(canvasWidth - 2 * gapPx, centerMinPx, 2) / canvasWidth) * 100
}

/** The wings as they would be without a budget. */
function baseWings(input: TriptychLayoutInput): Sides<number> {
  const { canvasWidth, centerDefaultPx, wingRange, gapPx, memory } = input
  const { wingPercents } = memory
  if (wingPercents) return onBothSides((side) => within(wingPercents[side], wingRange[side]))
  if (canvasWidth <= 0) return onBothSides((side) => wingRange[side].defaultSize)
  const share = ((canvasWidth - centerDefaultPx - 2 * gapPx) / 2 / canvasWidth) * 100
  // What one wing can't take of its share, or takes beyond it, is the other's to take or give.
  const excessOf = (side: WingSide) => share - within(share, wingRange[side])
  return onBothSides((side) => within(share + excessOf(OPPOSITE[side]), wingRange[side]))
}

/** A wing's size once both wings have shrunk, in proportion, to what they may take together. */
function fitToBudget(size: number, otherSize: number, budget: number): number {
  const sum = size + otherSize
  return sum > budget ? (size * budget) / sum : size
}

/** The size that shrinks to the given one: the inverse of `fitToBudget`. */
function sizeBeforeFitting(size: number, otherSize: number, budget: number): number {
  if (size + otherSize <= budget) return size
  return budget > size ? (size * otherSize) / (budget - size) : Number.POSITIVE_INFINITY
}

type HandleRange = Pick<TriptychHandle, 'min' | 'max'>

function wingHandleRange(input: TriptychLayoutInput, side: WingSide): HandleRange {
  const otherSize = baseWings(input)[OPPOSITE[side]]
  const { minSize, maxSize } = input.wingRange[side]
  const fitted = (size: number) => fitToBudget(size, otherSize, wingBudget(input))
  return { min: fitted(minSize), max: fitted(maxSize) }
}

function singleHandleRange({ canvasWidth, gapPx, centerMinPx = 0 }: TriptychLayoutInput): HandleRange {
  const room = canvasWidth - gapPx
  const most = room > 0 ? (wingRoom(room, centerMinPx, 1) / room) * 100 : Number.POSITIVE_INFINITY
  const max = Math.min(triptychSingleRange.maxSize, most)
  return { min: Math.min(triptychSingleRange.minSize, max), max }
}

export function computeTriptychLayout(input: TriptychLayoutInput): TriptychLayout {
  const { canvasWidth, gapPx, shown, memory, revealed } = input
  const base = baseWings(input)
  const budget = wingBudget(input)
  const singleRange = singleHandleRange(input)
  const singlePercent = clamp(
    memory.singlePercent ?? triptychSingleRange.defaultSize,
    singleRange.min,
    singleRange.max,
  )
  const shownCount = Number(shown.left) + Number(shown.right)
  const isTriptych = shownCount === 2
  const percentOf = (side: WingSide) =>
    isTriptych ? fitToBudget(base[side], base[OPPOSITE[side]], budget) : singlePercent

  const widthPerPercent = Math.max(0, isTriptych ? canvasWidth : canvasWidth - gapPx) / 100
  const wingWidth = onBothSides((side) => (shown[side] ? percentOf(side) * widthPerPercent : 0))
  const taken = onBothSides((side) => (shown[side] ? wingWidth[side] + gapPx : 0))
  const centerWidth = Math.max(0, canvasWidth - taken.left - taken.right)

  return {
    mode: isTriptych ? 'triptych' : shownCount === 1 ? 'single' : 'focus',
    wingWidth,
    centerLeft: taken.left,
    centerWidth,
    centerOffsetX: revealed ? 0 : canvasWidth / 2 - (taken.left + centerWidth / 2),
    handles: onBothSides((side) => {
      if (!revealed || !shown[side]) return undefined
      const range = isTriptych ? wingHandleRange(input, side) : singleRange
      return {
        kind: isTriptych ? 'wing' : 'single',
        ...range,
        value: percentOf(side),
        disabled: range.max <= range.min,
      }
    }),
  }
}

/** What to remember when the learner gives a side's handle this value. */
export function triptychMemoryPatch(
  input: TriptychLayoutInput,
  side: WingSide,
  value: number,
): TriptychMemoryPatch {
  if (input.shown.left !== input.shown.right) {
    const { min, max } = singleHandleRange(input)
    return { singlePercent: clamp(value, min, max) }
  }
  const { min, max } = wingHandleRange(input, side)
  const otherSize = baseWings(input)[OPPOSITE[side]]
  const size = sizeBeforeFitting(clamp(value, min, max), otherSize, wingBudget(input))
  const ownSize = within(size, input.wingRange[side])
  return { wingPercents: onBothSides((each) => (each === side ? ownSize : otherSize)) }
}
