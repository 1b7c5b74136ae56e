import { afterTwoFrames } from '@/ui/kit/motion/after-two-frames'
import { scrollToAnchor } from './scroll-to-anchor'

export interface SpiedSections {
  readonly ids: readonly string[]
  readonly findAnchor: (id: string, viewport: HTMLElement) => HTMLElement | null
  /** Makes a section ready to be scrolled to. */
  readonly prepare?: ((id: string) => void | Promise<void>) | undefined
}

export interface SectionSpyListener {
  /** The section that is being read has changed; undefined when there are none. */
  onActive(id: string | undefined): void
  onOverflow(overflows: boolean): void
}

const LONGEST_PREPARATION_MS = 300

/** Knows which section of a scrolling column is being read, and leads to the others. */
export class SectionSpy {
  private sections: SpiedSections = { ids: [], findAnchor: () => null }
  private anchors: ReadonlyMap<string, HTMLElement> = new Map()
  /** While the learner is led to a section, whatever passes by is not being read. */
  private journey: AbortController | null = null
  /** What the learner chose counts until the column is scrolled on, however short it is. */
  private chosen: { readonly id: string; readonly offset: number } | null = null
  private readonly sizes = new ResizeObserver(() => this.refresh())

  constructor(
    private readonly viewport: HTMLElement,
    private readonly listener: SectionSpyListener,
  ) {
    const content = viewport.querySelector('[data-scroll-view-content]')
    for (const element of [viewport, content]) if (element) this.sizes.observe(element)
    viewport.addEventListener('scroll', this.look, { passive: true })
  }

  update(sections: SpiedSections): void {
    this.sections = sections
    this.refresh()
  }

  async goTo(id: string): Promise<void> {
    const { viewport, sections } = this
    if (!sections.ids.includes(id)) return
    this.letGo()
    const journey = new AbortController()
    const { signal } = journey
    this.journey = journey
    // The learner takes over.
    for (const type of ['wheel', 'pointerdown']) {
      viewport.addEventListener(type, this.letGo, { passive: true, signal })
    }

    const prepared = (async () => sections.prepare?.(id))()
    await Promise.race([prepared.catch(() => {}), wait(LONGEST_PREPARATION_MS)])
    await new Promise<void>((resolve) => afterTwoFrames(resolve))
    if (signal.aborted) return
    this.refresh()
    const anchor = this.anchors.get(id)
    if (anchor) await scrollToAnchor(anchor, viewport, signal)
    if (signal.aborted) return
    this.letGo()
    if (anchor) this.chosen = { id, offset: viewport.scrollTop }
    this.look()
  }

  /** Scrolls the column for a wheel that turns elsewhere. */
  scrollBy(distance: number): void {
    this.letGo()
    this.viewport.scrollBy({ top: distance, behavior: 'instant' })
  }

  stop(): void {
    this.letGo()
    this.sizes.disconnect()
    this.viewport.removeEventListener('scroll', this.look)
  }

  private readonly letGo = (): void => {
    this.journey?.abort()
    this.journey = null
  }

  private refresh(): void {
    const { viewport, sections } = this
    this.anchors = new Map(
      sections.ids.flatMap((id) => {
        const anchor = sections.findAnchor(id, viewport)
        return anchor ? [[id, anchor] as const] : []
      }),
    )
    const { scrollHeight, clientHeight } = viewport
    this.listener.onOverflow(scrollHeight > clientHeight + 1 || scrollHeight + clientHeight === 0)
    this.look()
  }

  private readonly look = (): void => {
    if (this.journey) return
    const { viewport, chosen, sections } = this
    const isAtChosen = chosen !== null && Math.abs(viewport.scrollTop - chosen.offset) <= 1
    if (!isAtChosen) this.chosen = null
    this.listener.onActive(isAtChosen && sections.ids.includes(chosen.id) ? chosen.id : this.findRead())
  }

  /** The last section that begins in the upper third. At the very top it is the first, and at the very bottom the last. */
  private findRead(): string | undefined {
    const { ids } = this.sections
    const { scrollTop, clientHeight, scrollHeight } = this.viewport
    if (scrollTop <= 0) return ids[0]
    if (scrollTop + clientHeight >= scrollHeight - 1) return ids.at(-1)
    const line = this.viewport.getBoundingClientRect().top + clientHeight / 3
    const begins = (id: string) => (this.anchors.get(id)?.getBoundingClientRect().top ?? Infinity) <= line
    return ids.findLast(begins) ?? ids[0]
  }
}

const wait = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms))
