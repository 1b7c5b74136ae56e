/** What a key press in a session is to bring. */
export type Answer = 'rated' | 'next word'

/** A script for the page, which marks in its trace when an awaited key is pressed and when its answer is painted. */
export const PRESS_WATCH = `{
  const title = () => document.querySelector('h1[lang=en]:not([inert] *)')
  const isThere = {
    rated: () => document.querySelector('[data-judgment-confirmed]'),
    'next word': (before) => title() && title() !== before && getComputedStyle(title()).opacity !== '0',
  }
  const { port1, port2 } = new MessageChannel()

  window.pressWatch = {
    answer(name) {
      const before = title()
      return new Promise((resolve) => {
        const look = () => {
          if (!isThere[name](before)) return requestAnimationFrame(look)
          // A message is heard as soon as the frame is painted.
          port1.onmessage = () => {
            performance.mark(name + ' painted')
            resolve()
          }
          port2.postMessage(null)
        }
        const start = () => {
          performance.mark(name + ' pressed')
          requestAnimationFrame(look)
        }
        addEventListener('keydown', start, { once: true, capture: true })
      })
    },
  }
}`
