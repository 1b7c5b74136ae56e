/*
 * Asks Chromium over the DevTools protocol to change one window, and tells the rest of the host
 * what became of it. A request sets the fields at once and queues its commands; its event follows
 * when they are answered. Reading goes the other way and takes over what Chromium reports. Both
 * paths end by comparing with the state told last, so a state that stays the same causes no second
 * event.
 */
import type { Rectangle } from 'electron'
import type { WindowBounds, WindowState } from './devtools-commands'
import type { OpenWindow } from './open-window'

export type FrameEvent =
  'minimize' | 'restore' | 'maximize' | 'unmaximize' | 'enter-full-screen' | 'leave-full-screen'

/** Size and state of a window, whether the host changes them or the person who looks at it. */
export class WindowFrame {
  /** Known at once; its event follows when the window has changed. */
  state: WindowState = 'normal'
  bounds: Rectangle
  readonly #open: Promise<OpenWindow>
  readonly #minimum: { readonly width: number; readonly height: number }
  readonly #tell: (event: FrameEvent) => void
  #stateBeforeMinimized: WindowState = 'normal'
  #toldState: WindowState = 'normal'
  /**
   * Outlasts minimizing: maximized, minimized, maximized tells 'minimize' and 'restore', but no
   * second 'maximize'.
   */
  #wasMaximized = false
  #changes: Promise<void> = Promise.resolve()
  #pendingChanges = 0

  constructor(
    open: Promise<OpenWindow>,
    bounds: Rectangle,
    minimum: { readonly width: number; readonly height: number },
    tell: (event: FrameEvent) => void,
  ) {
    this.#open = open
    this.bounds = bounds
    this.#minimum = minimum
    this.#tell = tell
  }

  enter(state: WindowState): void {
    // Minimizing twice must not record 'minimized' as the state to go back to.
    if (state === 'minimized' && this.state !== 'minimized') this.#stateBeforeMinimized = this.state
    this.state = state
    // Chromium changes between two special states only by way of the normal one.
    const steps = new Set<WindowState>(['normal', state])
    // The set drops a repeated step: 'maximized' sends normal, then maximized, while 'normal'
    // sends one command.
    this.#change(
      [...steps].map((windowState) => ({ windowState })),
      state,
    )
  }

  restore(): void {
    if (this.state === 'minimized') this.enter(this.#stateBeforeMinimized)
    else if (this.state === 'maximized') this.enter('normal')
  }

  resize(wanted: Partial<Rectangle>): Promise<void> {
    const { x: left, y: top, ...size } = { ...this.bounds, ...wanted }
    const width = Math.max(size.width, this.#minimum.width)
    const height = Math.max(size.height, this.#minimum.height)
    // Set before anything is sent, so that a second call builds on this one even while it still
    // waits.
    this.bounds = { x: left, y: top, width, height }
    return this.#change([{ left, top, width, height }], this.state)
  }

  /** Applies one change after the other, so that the last one asked for stays. */
  #change(steps: readonly WindowBounds[], state: WindowState): Promise<void> {
    this.#pendingChanges += 1
    const change = async (): Promise<void> => {
      const { chromium, windowId } = await this.#open
      for (const bounds of steps) await chromium.browser.send('Browser.setWindowBounds', { windowId, bounds })
      this.#tellState(state)
    }
    // The catch keeps the queue going after a failed command, so the promise handed out resolves
    // then too.
    this.#changes = this.#changes
      .then(change)
      .catch(() => undefined)
      .finally(() => {
        this.#pendingChanges -= 1
      })
    return this.#changes
  }

  /** A person may have used the buttons of the window's own frame. */
  async read(): Promise<void> {
    const { chromium, windowId } = await this.#open
    const { bounds } = await chromium.browser.send('Browser.getWindowBounds', { windowId })
    // Checked after the answer has come: it may be older than a change still in the queue, and
    // would overwrite what was asked for.
    if (this.#pendingChanges > 0) return
    const { left = 0, top = 0, width = 0, height = 0, windowState = 'normal' } = bounds
    // Other states leave the bounds alone, which so remain those of the normal window.
    if (windowState === 'normal') this.bounds = { x: left, y: top, width, height }
    this.state = windowState
    this.#tellState(windowState)
  }

  #tellState(state: WindowState): void {
    const before = this.#toldState
    if (state === before) return
    this.#toldState = state
    if (state === 'minimized') {
      this.#tell('minimize')
      return
    }
    // What ends is told before what begins: from fullscreen to maximized, 'leave-full-screen'
    // comes before 'maximize'.
    if (before === 'minimized') this.#tell('restore')
    if (before === 'fullscreen') this.#tell('leave-full-screen')
    if (state === 'fullscreen') this.#tell('enter-full-screen')
    const isMaximized = state === 'maximized'
    if (isMaximized !== this.#wasMaximized) this.#tell(isMaximized ? 'maximize' : 'unmaximize')
    this.#wasMaximized = isMaximized
  }
}
