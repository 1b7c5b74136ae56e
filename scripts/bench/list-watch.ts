/** What a watcher of the page tells of the frames that it saw. */
export interface WatchedFrames {
  /** Milliseconds from each frame to the next. */
  readonly gaps: readonly number[]
  /** The most rows or tiles that were in the document at once. */
  readonly mostRows: number
  /** Frames in which part of the list had nothing in it. */
  readonly emptyFrames: number
}

/** A script for the page, which looks at the list whenever the browser is about to paint. */
export const LIST_WATCH = `{
  const ENTRIES = '[role=row][data-row-id], [data-word-collection-item-index]'
  const entries = () => [...document.querySelectorAll(ENTRIES)]
  const nextFrame = () => new Promise(requestAnimationFrame)
  const painted = () =>
    new Promise((resolve) => {
      const { port1, port2 } = new MessageChannel()
      port1.onmessage = resolve
      port2.postMessage(null)
    })

  /** Which view is shown, and how many words it has, in the document or not. */
  function contents() {
    const rows = document.querySelector('[role=table]')?.ariaRowCount
    return rows ? 'table ' + rows : 'tiles ' + entries()[0]?.closest('[aria-setsize]')?.ariaSetSize
  }

  function hasGap() {
    const view = entries()[0]?.closest('[data-scroll-view-viewport]')?.getBoundingClientRect()
    if (!view) return true
    const x = view.left + 40
    return [view.top + 60, view.top + view.height / 2, view.bottom - 80].some(
      (y) => !document.elementsFromPoint(x, y).some((element) => element.closest(ENTRIES)),
    )
  }

  window.listWatch = {
    /** Marks in the page's trace what the learner does and the frame with the words that answer it. */
    answer(name, eventType) {
      doFixedWork()
      const before = contents()
      return new Promise((resolve, reject) => {
        const start = async ({ timeStamp }) => {
          performance.mark(name + ' begins')
          do {
            await nextFrame()
            if (performance.now() - timeStamp > 10_000) return reject(new Error('No words came.'))
          } while (entries().length === 0 || contents() === before)
          performance.mark(name + ' ends')
          resolve()
        }
        addEventListener(eventType, start, { once: true, capture: true })
      })
    },

    /** Marks how the words in sight are painted once more, as ready HTML. */
    async paintCopy() {
      const place = document.querySelector('[data-slot=selection-action-bar-list]')
      const [list] = place.children
      const html = list.outerHTML
      list.remove()
      await nextFrame()
      await painted()
      performance.mark('copy begins')
      place.innerHTML = html
      await nextFrame()
      performance.mark('copy ends')
      await painted()
    },

    /** What was seen, once it has ended. */
    frames: { gaps: [], mostRows: 0, emptyFrames: 0 },
    isScrolling: false,

    async startFrames() {
      const { frames } = this
      this.isScrolling = true
      performance.mark('scroll begins')
      let last = await nextFrame()
      while (this.isScrolling) {
        const now = await nextFrame()
        frames.gaps.push(now - last)
        last = now
        // Only now does the list learn how far it has scrolled.
        await painted()
        frames.mostRows = Math.max(frames.mostRows, entries().length)
        if (hasGap()) frames.emptyFrames++
      }
    },

    endFrames() {
      this.isScrolling = false
      performance.mark('scroll ends')
    },
  }
}`
