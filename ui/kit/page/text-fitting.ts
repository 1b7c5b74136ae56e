import { parseCssLengthPx } from './css-length'
import { fontAtSize, measureTextWidth, type TextFont, textFontOf } from './text-width'

/** The text takes a little less than its room, since no measurement is exact. */
const SAFETY_RATIO = 0.98
const MIN_SIZE_TOLERANCE_PX = 0.5

type CustomProperty = `--${string}`

export interface FitPlace {
  readonly container: HTMLElement
  readonly target: HTMLElement
}

export interface FitRequest {
  /** One line. */
  readonly text: string
  readonly containerRef: { readonly current: HTMLElement | null }
  /** The properties of the text element that hold its largest and its smallest size. */
  readonly maxFontSizeVar: CustomProperty
  readonly minFontSizeVar: CustomProperty
  /** Width to keep free beside the text: px, a function that works them out, or a property of the container. */
  readonly reserve: number | CustomProperty | ((place: FitPlace) => number)
  /** With another key the text is in a new state, and its change of size may be animated. */
  readonly stateKey: unknown
  readonly disabled: boolean
}

export interface FitListener {
  onReady(): void
  onOverflowAtMin(overflows: boolean): void
}

const requestKeys = ['text', 'maxFontSizeVar', 'minFontSizeVar', 'stateKey', 'disabled'] as const

/** Keeps the font size of one text as large as its container allows. */
export class TextFitting {
  private request: FitRequest | null = null
  private target: HTMLElement | null = null
  private measurement: { readonly key: string; readonly widthPerPx: number } | null = null
  /** Null until a size was written. */
  private fittedState: { readonly key: unknown } | null = null
  private lacksRoom = false
  private loadingFont: string | null = null
  private missingFont: string | null = null
  private endOfMeasuring = 0

  constructor(private readonly listener: FitListener) {}

  readonly attach = (target: HTMLElement | null) => {
    this.target = target
    this.measurement = null
    this.fittedState = null
    this.fit()
    return () => {
      if (this.target === target) this.target = null
    }
  }

  /** Called after every render: a container without any width may have got some. */
  update(request: FitRequest): void {
    const before = this.request
    this.request = request
    const isNew = !before || requestKeys.some((key) => !Object.is(before[key], request[key]))
    if (isNew || this.lacksRoom) this.fit()
  }

  readonly remeasure = (): void => {
    this.measurement = null
    this.fit()
  }

  readonly fit = (): void => {
    const { request, target } = this
    const container = request?.containerRef.current
    if (!request || !target || !container) return
    const limits = request.disabled || request.text === '' ? null : readLimits(target, request)
    if (!limits) {
      this.listener.onReady()
      return
    }
    const font = textFontOf(target)
    const isFontSettled = this.settleFont(fontAtSize(font, limits.max), request.text)
    const widthPerPx = this.measure(request.text, font, limits.max)
    if (widthPerPx === null) return

    const room = contentWidthOf(container)
    this.lacksRoom = room <= 0
    if (this.lacksRoom) return
    const available = Math.max(0, room - reservedPx(request, { container, target }))
    const size = Math.min(Math.max((available * SAFETY_RATIO) / widthPerPx, limits.min), limits.max)
    this.write(target, size, available, request.stateKey)

    const isAtMin = size <= limits.min + MIN_SIZE_TOLERANCE_PX
    this.listener.onOverflowAtMin(isAtMin && target.scrollWidth > target.clientWidth)
    if (isFontSettled) this.listener.onReady()
  }

  stop(): void {
    cancelAnimationFrame(this.endOfMeasuring)
    this.target?.removeAttribute('data-fit-measuring')
  }

  /** Whether the text's own font can be measured, or is known to be out of reach; else it is loaded first. */
  private settleFont(font: string, text: string): boolean {
    const key = `${font} ${text}`
    if (this.missingFont === key || document.fonts.check(font, text)) return true
    if (this.loadingFont === key) return false
    this.loadingFont = key
    const settle = () => {
      if (this.loadingFont !== key) return
      this.loadingFont = null
      this.missingFont = document.fonts.check(font, text) ? null : key
      this.remeasure()
    }
    document.fonts.load(font, text).then(settle, settle)
    return false
  }

  private measure(text: string, font: TextFont, sizePx: number): number | null {
    const key = JSON.stringify([text, font])
    if (this.measurement?.key !== key) {
      const width = measureTextWidth(text, font, sizePx)
      if (!Number.isFinite(width) || width <= 0) return null
      this.measurement = { key, widthPerPx: width / sizePx }
    }
    return this.measurement.widthPerPx
  }

  /** While the mark is set, the size follows the container without animation. */
  private write(target: HTMLElement, size: number, available: number, stateKey: unknown): void {
    const isNewState = this.fittedState !== null && !Object.is(this.fittedState.key, stateKey)
    this.fittedState = { key: stateKey }
    cancelAnimationFrame(this.endOfMeasuring)
    target.toggleAttribute('data-fit-measuring', !isNewState)
    target.style.setProperty('--fit-font-size', `${size}px`)
    target.style.setProperty('--fit-text-available', `${available}px`)
    if (isNewState) return
    this.endOfMeasuring = requestAnimationFrame(() => target.removeAttribute('data-fit-measuring'))
  }
}

function readLimits(target: HTMLElement, { maxFontSizeVar, minFontSizeVar }: FitRequest) {
  const style = getComputedStyle(target)
  const max = parseCssLengthPx(style.getPropertyValue(maxFontSizeVar), target)
  const min = parseCssLengthPx(style.getPropertyValue(minFontSizeVar), target)
  return max > 0 && min <= max ? { min, max } : null
}

function contentWidthOf(container: HTMLElement): number {
  const { paddingLeft, paddingRight } = getComputedStyle(container)
  return container.clientWidth - Number.parseFloat(paddingLeft) - Number.parseFloat(paddingRight)
}

function reservedPx({ reserve }: FitRequest, place: FitPlace): number {
  let px = reserve
  if (typeof px === 'function') px = px(place)
  if (typeof px === 'string') {
    px = parseCssLengthPx(getComputedStyle(place.container).getPropertyValue(px), place.container)
  }
  return Number.isFinite(px) ? px : 0
}
