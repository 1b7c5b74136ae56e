import { useIsPresent } from 'motion/react'
import { createContext, useContext, useEffect, useId, useLayoutEffect } from 'react'

/** Counts one more user until the function it returns is called. */
export type Occupy = () => () => void

/** What a panel offers to the content inside it. */
export interface AsideSlots {
  /** False while the panel itself fades out, and all its content with it. */
  readonly isPresent: boolean
  /** None while the panel is closed, or has a title row of its own. */
  readonly titleHost: HTMLElement | null
  /** None while the panel is closed. */
  readonly footerHost: HTMLElement | null
  readonly isBodyFilled: boolean
  /** None while the content fills the body, which doesn't scroll then. */
  readonly scrollViewport: HTMLElement | null
  readonly occupyTitle: Occupy
  readonly occupyFooter: Occupy
  readonly fillBody: Occupy
}

export const AsideContext = createContext<AsideSlots | null>(null)

/** Content on its way out, while other content takes its place, has no say in the panel any more. */
function useOccupied(aside: AsideSlots | null, occupy: Occupy | undefined, occupied: boolean) {
  const isReplaced = !useIsPresent() && aside?.isPresent === true
  const counts = occupied && !isReplaced
  useLayoutEffect(() => (counts ? occupy?.() : undefined), [counts, occupy])
}

/** Takes the panel's title row; null: there is none to take, and the title stays with the content. */
export function useAsideTitleSlot(occupied: boolean): HTMLElement | null {
  const aside = useContext(AsideContext)
  const host = aside?.titleHost ?? null
  useOccupied(aside, aside?.occupyTitle, occupied && host !== null)
  return host
}

export function useAsideFooterSlot(occupied: boolean): HTMLElement | null {
  const aside = useContext(AsideContext)
  const host = aside?.footerHost ?? null
  useOccupied(aside, aside?.occupyFooter, occupied && host !== null)
  return host
}

/** Lets the content take the panel's full height in place of scrolling; tells whether it has it by now. */
export function useAsideBodyFill(fill: boolean): boolean {
  const aside = useContext(AsideContext)
  useOccupied(aside, aside?.fillBody, fill)
  return aside?.isBodyFilled ?? false
}

export function useAsideScrollViewport(): HTMLElement | null {
  return useContext(AsideContext)?.scrollViewport ?? null
}

/** Content tells by this which of its views it shows; `reporter` tells one content from the next. */
export type ReportStackContent = (reporter: string, identity: string | null) => void

export const StackContentContext = createContext<ReportStackContent | null>(null)

/** Names what the lower panel of a stack shows; a change gives the stack its own size back. */
export function useAsideStackContentIdentity(identity: string | null): void {
  const report = useContext(StackContentContext)
  const reporter = useId()
  useLayoutEffect(() => report?.(reporter, identity), [report, reporter, identity])
  useEffect(() => () => report?.(reporter, null), [report, reporter])
}
