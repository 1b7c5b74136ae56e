import { type RefObject, useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { useElementResize } from '@/ui/kit/surfaces/use-element-resize'
import { subscribeRootFontSize } from '@/ui/kit/theme/root-font-size'
import { planOverflowTabs } from './plan-overflow-tabs'

export interface OverflowLayout {
  /** One tab with a menu of all of them. */
  readonly collapsed: boolean
  /** How many leading tabs stand in the row. */
  readonly tiledCount: number
  readonly showTrailing: boolean
  /** Room in px that the owner of the row keeps free at its end. */
  readonly endReserve: number
}

/** Text is laid out in fractions of a pixel, and layout widths are rounded. */
const SLACK_PX = 1

function measuredWidths(container: HTMLElement, part: string): number[] {
  const elements = container.querySelectorAll<HTMLElement>(`[data-overflow-measure=${part}]`)
  return [...elements].map((element) => element.offsetWidth)
}

function measuredWidth(container: HTMLElement, part: string): number {
  const [width] = measuredWidths(container, part)
  return width ? width + SLACK_PX : 0
}

const px = (length: string) => Number.parseFloat(length) || 0

function roomForTabs(container: HTMLElement, gap: number): number {
  const filler = container.querySelector(':scope > [data-slot=overflow-tabs-filler]')
  const fillerRoom = filler ? px(getComputedStyle(filler).minWidth) + gap : 0
  return container.clientWidth > 0 ? container.clientWidth - fillerRoom : 0
}

/** A title leaves the tabs much room. What can be pressed stays as long as the chosen tab and its menu fit beside it. */
function roomBesideTrailing(container: HTMLElement): number {
  const hasControl = container.querySelector('[data-overflow-measure=trailing] button') !== null
  return measuredWidth(container, hasControl ? 'current-more' : 'trailing-budget')
}

function layOut<Item>(
  container: HTMLElement,
  measures: HTMLElement,
  items: readonly Item[],
  selectedIndex: number,
): OverflowLayout {
  const gap = px(getComputedStyle(measures).columnGap)
  const [endReserve = 0] = measuredWidths(container, 'end-reserve')
  const plan = planOverflowTabs({
    items,
    selectedIndex,
    gap,
    endReserve,
    availableWidth: roomForTabs(container, gap),
    itemWidths: measuredWidths(container, 'item').map((width) => width + SLACK_PX),
    moreWidth: measuredWidth(container, 'more'),
    currentMoreWidth: measuredWidth(container, 'current-more'),
    trailingWidth: measuredWidth(container, 'trailing'),
    trailingTabsBudget: roomBesideTrailing(container),
  })
  return {
    collapsed: plan.kind === 'menu',
    tiledCount: plan.kind === 'menu' ? 0 : plan.tiled.length,
    showTrailing: plan.showTrailing,
    endReserve,
  }
}

const isSame = (one: OverflowLayout, other: OverflowLayout) =>
  one.collapsed === other.collapsed &&
  one.tiledCount === other.tiledCount &&
  one.showTrailing === other.showTrailing &&
  one.endReserve === other.endReserve

interface OverflowLayoutInput<Item> {
  readonly items: readonly Item[]
  readonly selectedIndex: number
  readonly containerRef: RefObject<HTMLDivElement | null>
  readonly measuresRef: RefObject<HTMLDivElement | null>
  readonly trailingRef: RefObject<HTMLDivElement | null>
}

/** Which tabs the row has room for, decided before anything is painted and again on every change of width. */
export function useOverflowLayout<Item>({
  items,
  selectedIndex,
  containerRef,
  measuresRef,
  trailingRef,
}: OverflowLayoutInput<Item>): OverflowLayout {
  const [layout, setLayout] = useState<OverflowLayout>({
    collapsed: false,
    tiledCount: items.length,
    showTrailing: true,
    endReserve: 0,
  })

  const measure = useCallback(() => {
    const [container, measures] = [containerRef.current, measuresRef.current]
    if (!container || !measures) return
    const next = layOut(container, measures, items, selectedIndex)
    setLayout((before) => (isSame(before, next) ? before : next))
  }, [items, selectedIndex, containerRef, measuresRef])

  useLayoutEffect(measure, [measure])
  useElementResize(containerRef, measure)
  useElementResize(measuresRef, measure)
  useElementResize(trailingRef, measure)

  const latestMeasure = useRef(measure)
  useLayoutEffect(() => {
    latestMeasure.current = measure
  })
  useEffect(() => subscribeRootFontSize(() => latestMeasure.current()), [])
  return layout
}
