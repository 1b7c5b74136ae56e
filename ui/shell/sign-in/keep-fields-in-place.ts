/** So far from the window's edge a title still stands free, in CSS pixels. */
const EDGE = 6

/**
 * Centres a form, and from then on keeps its first field where it is. What comes to stand above the fields takes its
 * room from the space over the title. Where that is not enough the fields move down, or, in a window too low for the
 * form, the title scrolls out. What comes to stand below moves only what follows it.
 */
export function keepFieldsInPlace(viewport: HTMLElement, form: HTMLElement): () => void {
  let height = 0
  let fieldsTop = 0
  let scrolled = 0
  const observer = new ResizeObserver(() => {
    const { top } = form.getBoundingClientRect()
    const distanceOf = (element: Element | null, edge: 'top' | 'bottom') =>
      element ? element.getBoundingClientRect()[edge] - top : 0
    const titleTop = distanceOf(form.firstElementChild, 'top')
    const above = distanceOf(form.querySelector('input'), 'top')
    if (viewport.clientHeight !== height) {
      height = viewport.clientHeight
      fieldsTop = Math.max(above, (height - form.offsetHeight) / 2 + above)
    }

    let shift = fieldsTop - above
    let next = 0
    if (shift < EDGE - titleTop) {
      const spare = height - (form.offsetHeight - 2 * titleTop)
      shift = Math.min(0, spare / 2 - titleTop)
      if (spare < 2 * EDGE) {
        shift = 0
        next = distanceOf(form.firstElementChild, 'bottom')
      }
    }
    form.style.marginTop = `${shift}px`
    // A form that hardly exceeds the window could not be scrolled so far otherwise.
    form.style.marginBottom = next > 0 ? `${Math.max(0, height + next - form.offsetHeight)}px` : ''
    if (next !== scrolled) viewport.scrollTop = next
    scrolled = next
  })
  observer.observe(viewport)
  observer.observe(form)
  return () => observer.disconnect()
}
