/**
 * Centres a form, and from then on keeps its first field where it is. What comes to stand above the fields takes its
 * room from the space over the title, and then from the title; what comes to stand below moves only what follows it.
 */
export function keepFieldsInPlace(viewport: HTMLElement, form: HTMLElement): () => void {
  let height = 0
  let fieldsTop = 0
  let scrolled = 0
  const observer = new ResizeObserver(() => {
    const [title, body] = [...form.children].map((part) => part.getBoundingClientRect().top)
    const top = form.getBoundingClientRect().top
    const above = (form.querySelector('input')?.getBoundingClientRect().top ?? top) - top
    if (viewport.clientHeight !== height) {
      height = viewport.clientHeight
      fieldsTop = Math.max(above, (height - form.offsetHeight) / 2 + above)
    }
    form.style.marginTop = `${Math.max(0, fieldsTop - above)}px`
    const missing = Math.min(Math.max(0, above - fieldsTop), (body ?? 0) - (title ?? 0))
    // A form that fits the window could not be scrolled otherwise.
    form.style.marginBottom = missing > 0 ? `${Math.max(0, height + missing - form.offsetHeight)}px` : ''
    viewport.scrollTop += missing - scrolled
    scrolled = missing
  })
  observer.observe(viewport)
  observer.observe(form)
  return () => observer.disconnect()
}
