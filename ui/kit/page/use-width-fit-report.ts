import type { WidthFitIntent } from './width-fit'

/** Tells the page around how wide it should be; does nothing where no page listens. */
export function useWidthFitReport(): (intent: WidthFitIntent) => void {
  return () => {} // NOT BUILT
}

/** How long the page takes to change its width; undefined where no page follows. */
export function useWidthFitTransitionMs(): number | undefined {
  return undefined // NOT BUILT
}

export function useInWidthFitChannel(): boolean {
  return false // NOT BUILT
}
