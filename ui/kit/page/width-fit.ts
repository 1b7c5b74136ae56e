import type { CSSProperties } from 'react'

/** How wide a table would have its page: all there is, a width in px, or as it was. */
export type WidthFitIntent = 'fill' | 'pending' | number

/** One reporter's place in a channel, which alone changes it. */
export interface WidthFitLease {
  intent: WidthFitIntent | undefined
  /** False while its element leaves. */
  present: boolean
}

/** Carries the width that a table deep in a page would have up to the page. */
export interface WidthFitChannel {
  open(intent: WidthFitIntent | undefined, present: boolean): WidthFitLease
  declare(lease: WidthFitLease, intent: WidthFitIntent): void
  setPresent(lease: WidthFitLease, present: boolean): void
  release(lease: WidthFitLease): void
}

export interface WidthFit {
  readonly channel: WidthFitChannel
  /** For the page's column of content; undefined until a table has reported. */
  readonly style: CSSProperties | undefined
  readonly fitted: boolean
  readonly animated: boolean
}
