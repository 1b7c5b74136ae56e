import { type RefObject, useEffectEvent, useLayoutEffect } from 'react'

interface NaturalWidthInput {
  /** The grid laid out as wide as its columns would be; absent where the table takes all the width there is. */
  readonly probeRef: RefObject<HTMLElement | null>
  /** Everything that the width depends on. */
  readonly signature: string
  readonly onNaturalWidthChange: ((width: number | 'fill') => void) | undefined
}

/** Tells how wide the table would like to be, whenever that may have changed. */
export function useNaturalWidth({ probeRef, signature, onNaturalWidthChange }: NaturalWidthInput) {
  const report = useEffectEvent(() => onNaturalWidthChange?.(naturalWidth(probeRef.current)))
  const isAsked = onNaturalWidthChange !== undefined

  // biome-ignore lint/correctness/useExhaustiveDependencies: the signature stands for what the probe lays out
  useLayoutEffect(() => {
    if (isAsked) report()
  }, [isAsked, signature])
}

function naturalWidth(probe: HTMLElement | null): number | 'fill' {
  const table = probe?.parentElement
  if (!probe || !table) return 'fill'
  const { borderLeftWidth, borderRightWidth } = getComputedStyle(table)
  // Unlike the box on the screen, this one doesn't shrink while the page scales in.
  const { width } = getComputedStyle(probe)
  return Math.ceil(
    [width, borderLeftWidth, borderRightWidth].reduce((sum, px) => sum + Number.parseFloat(px), 0),
  )
}
