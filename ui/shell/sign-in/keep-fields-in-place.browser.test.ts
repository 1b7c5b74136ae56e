/*
 * Lays out a small form in a scrolling box of fixed height, lets a failure grow above its field,
 * and checks where title and field come to stand. The observer works asynchronously, so positions
 * are polled.
 */
import { afterEach, expect, test } from 'vitest'
import { keepFieldsInPlace } from './keep-fields-in-place'

let stop = () => {}
afterEach(() => {
  stop()
  document.body.replaceChildren()
})

// Without a failure the form is 280 px high with its field at 140, so a 600 px window centres the
// field at 300. A failure of 190 px pushes it to 330; a shift of -30 restores 300 and takes the
// title from 40 to 10.
test.each([
  ['where the space over the title has room for it, no field moves', 600, 190, { title: 10, field: 300 }],
  ['where it has not, the fields move down', 600, 250, { title: 40, field: 390 }],
  ['a window that is just high enough shows all of the form', 560, 300, { title: 30, field: 430 }],
  ['in a lower window the title scrolls out', 400, 200, { title: -40, field: 260 }],
])('a failure above the fields: %s', async (_, height, failureHeight, places) => {
  document.body.innerHTML = `
    <div style="height: ${height}px; overflow: auto">
      <div style="padding: 40px 0">
        <h1 style="height: 40px; margin: 0"></h1>
        <div id="failure" style="margin-top: 60px"></div>
        <input style="display: block; box-sizing: border-box; height: 100px; margin: 0; border: 0" />
      </div>
    </div>`
  const [viewport, form] = document.querySelectorAll<HTMLElement>('body div')
  const failure = document.querySelector<HTMLElement>('#failure')
  if (!viewport || !form || !failure) throw new Error('Nothing is drawn')
  const top = (selector: string) =>
    (document.querySelector(selector)?.getBoundingClientRect().top ?? 0) -
    viewport.getBoundingClientRect().top
  stop = keepFieldsInPlace(viewport, form)
  // The first margin shows that the observer has run; measured earlier, `before` would not be the
  // centred place.
  await expect.poll(() => form.style.marginTop).not.toBe('')
  const before = top('input')
  failure.style.height = `${failureHeight}px`
  await expect.poll(() => ({ title: top('h1'), field: top('input') })).toEqual(places)
  failure.style.height = ''
  await expect.poll(() => top('input')).toBe(before)
})
