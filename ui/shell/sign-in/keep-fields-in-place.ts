/** So far from the window's edge a title still stands free, in CSS pixels. */
const EDGE = 8

interface FormHeights {
  /** Where the title begins and ends, from the top of the form. */
  readonly titleTop: number
  readonly titleBottom: number
  /** What the window has to spare beside the form. */
  readonly spare: number
}

/** How far the form is scrolled when its fields lack room above them. The title is seen whole, or not at all. */
function scrollFor(missing: number, { titleTop, titleBottom, spare }: FormHeights): number {
  if (missing <= titleTop - EDGE) return missing
  return spare < 2 * EDGE ? titleBottom : Math.max(0, titleTop - spare / 2)
}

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
    const title = form.firstElementChild?.getBoundingClientRect() ?? form.getBoundingClientRect()
    const above = (form.querySelector('input')?.getBoundingClientRect().top ?? top) - top
    const titleTop = title.top - top
    if (viewport.clientHeight !== height) {
      height = viewport.clientHeight
      fieldsTop = Math.max(above, (height - form.offsetHeight) / 2 + above)
    }
    form.style.marginTop = `${Math.max(0, fieldsTop - above)}px`
    const next = scrollFor(Math.max(0, above - fieldsTop), {
      titleTop,
      titleBottom: title.bottom - top,
      spare: height - (form.offsetHeight - 2 * titleTop),
    })
    // A form that fits the window could not be scrolled otherwise.
    form.style.marginBottom = next > 0 ? `${Math.max(0, height + next - form.offsetHeight)}px` : ''
    if (next !== scrolled) viewport.scrollTop = next
    scrolled = next
  })
  observer.observe(viewport)
  observer.observe(form)
  return () => observer.disconnect()
}
