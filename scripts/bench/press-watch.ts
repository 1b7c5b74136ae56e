/** What a key press in a session is to bring. */
export type Answer = 'rated' | 'next word'

/** A script for the page, which marks in its trace the press of an awaited key and the frame that answers it. */
export const PRESS_WATCH = `{
  const title = () => document.querySelector('h1[lang=en]:not([inert] *)')
  const isThere = {
    rated: () => document.querySelector('[data-judgment-confirmed]'),
    'next word': (before) => title() && title() !== before && getComputedStyle(title()).opacity !== '0',
  }

  window.pressWatch = {
    answer(name) {
      // Only a page whose speed is measured has it.
      window.doFixedWork?.()
      const before = title()
      return new Promise((resolve) => {
        const look = () => {
          if (!isThere[name](before)) return requestAnimationFrame(look)
          performance.mark(name + ' ends')
          resolve()
        }
        const start = () => {
          performance.mark(name + ' begins')
          requestAnimationFrame(look)
        }
        addEventListener('keydown', start, { once: true, capture: true })
      })
    },
  }
}`
