export type FocusedWing = 'left' | 'center' | 'right'

/** False when there is nothing to focus. */
export function focusWingViewport(_frame: HTMLElement | null, _wing: FocusedWing): boolean {
  throw new Error('NOT BUILT')
}

export function scrollWingByKey(_frame: HTMLElement | null, _wing: FocusedWing, _key: string): void {
  throw new Error('NOT BUILT')
}

export function stepWingSection(_frame: HTMLElement | null, _wing: FocusedWing, _key: '[' | ']'): void {
  throw new Error('NOT BUILT')
}
