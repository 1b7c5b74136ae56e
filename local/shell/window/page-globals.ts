/** The little of a page's global object that the scripts here touch. */
export interface PageWindow {
  readonly location: { readonly href: string }
  readonly document: { readonly visibilityState: string; hasFocus(): boolean }
  /**
   * Optional, so callers have to allow for a browser without the Navigation API.
   */
  readonly navigation?: {
    addEventListener(type: 'navigate', listener: (event: PageNavigation) => void): void
  }
  readonly CustomEvent: new (type: string, init: { detail: unknown }) => PageEvent
  readonly top: unknown
  open(address?: string | URL): unknown
  dispatchEvent(event: PageEvent): boolean
  /**
   * The caller chooses `Facts`, and the compiler does not check it against the event name, so a
   * listener must declare the type that its event really has.
   */
  addEventListener<Facts extends PageEvent>(type: string, listener: (event: Facts) => void): void
}

export interface PageEvent {
  readonly detail?: unknown
  readonly defaultPrevented: boolean
  preventDefault(): void
}

export interface PageNavigation extends PageEvent {
  readonly destination: { readonly url: string }
}
