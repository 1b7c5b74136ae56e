import { isInSight, scrollElementIntoView } from '@/ui/kit/surfaces/scroll-to-item'

/** Rows and tiles alike say which place they have in their list. */
const ROWS = '[aria-rowindex], [aria-posinset]'
/** Icons in a row carry a value there. */
const CHOSEN = '[data-active=""]'
const CONTROLS = 'a[href], button, input, [tabindex]'

/** A smooth scroll over a long way takes about a second. */
const LONGEST_WAY_FRAMES = 90

/** What takes the focus of a row: itself, or the first of its controls. */
const controlOf = (row: HTMLElement | null) =>
  row?.matches(CONTROLS) ? row : row?.querySelector<HTMLElement>(CONTROLS)

/** Puts the focus on the chosen row. Where the list has yet to scroll there, it has the focus itself until then. */
export function focusChosenRow(viewport: HTMLElement, framesLeft = LONGEST_WAY_FRAMES): void {
  const control = controlOf(viewport.querySelector<HTMLElement>(CHOSEN))
  const target = control ?? viewport
  target.focus({ preventScroll: true })
  if (control || framesLeft === 0) return
  requestAnimationFrame(() => {
    if (document.activeElement === viewport) focusChosenRow(viewport, framesLeft - 1)
  })
}

/** From 0. The first row of a table is its header. */
const placeOf = (row: Element) =>
  Number(row.getAttribute('aria-posinset') ?? Number(row.getAttribute('aria-rowindex')) - 1) - 1

/** The place, from 0, of the row in which the focus is. */
export function focusedPlace(viewport: HTMLElement): number | null {
  const row = document.activeElement?.closest(ROWS)
  return row && viewport.contains(row) ? placeOf(row) : null
}

/** Moves the focus from its row to the one below or above. False when there is none. */
export function focusNextRow(viewport: HTMLElement, step: 1 | -1): boolean {
  const place = focusedPlace(viewport)
  if (place === null) return false
  const rows = [...viewport.querySelectorAll<HTMLElement>(ROWS)]
  const next = rows.find((row) => placeOf(row) === place + step)
  const control = next && controlOf(next)
  if (!control) return false
  control.focus({ preventScroll: true })
  scrollElementIntoView(next, 'follow')
  return true
}

/**
 * Lets the Tab key enter a list at one row only, with all controls of that row: what stands after a long list would be
 * hundreds of presses away. The other rows are for the arrow keys.
 */
export function enterAtOneRow(currentViewport: () => HTMLElement | null): () => void {
  let takeBack = () => {}
  function skipOtherRows({ key }: KeyboardEvent): void {
    const viewport = key === 'Tab' && currentViewport()
    if (!viewport) return
    takeBack()
    takeBack = takeOutOfTabOrder(stopsBesideOneRow(viewport))
    // The browser moves the focus as soon as everybody has heard of the key.
    setTimeout(takeBack)
  }
  document.addEventListener('keydown', skipOtherRows, { capture: true })
  return () => {
    document.removeEventListener('keydown', skipOtherRows, { capture: true })
    takeBack()
  }
}

function stopsBesideOneRow(viewport: HTMLElement): readonly HTMLElement[] {
  const rows = [...viewport.querySelectorAll<HTMLElement>(ROWS)]
  const entered = rowToEnter(rows, viewport)
  if (!entered) return []
  const others = rows.filter((row) => row !== entered)
  const stops = others.flatMap((row) => [row, ...row.querySelectorAll<HTMLElement>(CONTROLS)])
  return [viewport, ...stops].filter(({ tabIndex }) => tabIndex >= 0)
}

/** The one that has the focus, else the chosen one, else the first in sight. */
function rowToEnter(rows: readonly HTMLElement[], viewport: HTMLElement): HTMLElement | undefined {
  const { top } = viewport.getBoundingClientRect()
  const isChosen = (row: HTMLElement) => row.matches(CHOSEN) || row.querySelector(CHOSEN) !== null
  return (
    rows.find((row) => row.contains(document.activeElement)) ??
    rows.find((row) => isChosen(row) && isInSight(row, viewport)) ??
    rows.find((row) => row.getBoundingClientRect().top >= top)
  )
}

function takeOutOfTabOrder(stops: readonly HTMLElement[]): () => void {
  const before = stops.map((stop) => stop.getAttribute('tabindex'))
  for (const stop of stops) stop.tabIndex = -1
  return () => {
    for (const [place, stop] of stops.entries()) {
      const value = before[place]
      if (typeof value === 'string') stop.setAttribute('tabindex', value)
      else stop.removeAttribute('tabindex')
    }
  }
}
