import type { Judgment } from '@/shared/contracts/learning/enumerations'

interface VirtualAnchor {
  readonly getBoundingClientRect: () => DOMRect
}

/** Lets a popover stand over the button of a judgment, clear of the whole bar that the button lies in. */
export function judgmentButtonAnchor(root: Element | null, judgment: Judgment): VirtualAnchor | null {
  const bar = root?.querySelector('[data-slot="selection-action-bar"]')
  const button = bar?.querySelector(`[data-judgment="${judgment}"]`)
  if (!bar || !button) return null
  return {
    getBoundingClientRect() {
      const { x, width } = button.getBoundingClientRect()
      const { y, height } = bar.getBoundingClientRect()
      return new DOMRect(x, y, width, height)
    },
  }
}
