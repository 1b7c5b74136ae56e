/*
 * Checks in a real browser how wide the sidebar gets and when it opens or collapses. Each test
 * draws the whole workspace at a given window width, then acts through pointer, keys or viewport
 * and reads the result from the page and the preferences store.
 */
import { beforeEach, expect, it } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { useLocalPreferencesStore } from '@/ui/core/preferences/preferences-store'
import { AppWorkspace } from '@/ui/kit/page/AppWorkspace'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { AppSidebarProvider } from './AppSidebarProvider'
import { Sidebar } from './Sidebar'
import { SidebarInset } from './SidebarInset'
import { SidebarTrigger } from './SidebarTrigger'
import { defaultSidebarWidth, maxSidebarWidth, minSidebarWidth } from './sidebar-width'

const stored = () => useLocalPreferencesStore.getState()
const sidebar = () => document.querySelector<HTMLElement>('[data-slot=sidebar]')
const width = () => document.querySelector('[data-slot=sidebar-container]')?.getBoundingClientRect().width
const handle = page.getByRole('separator', { name: '调整侧栏宽度' })

/**
 * Window and stored width are set before drawing, so the first render already sees them. Without a
 * second argument the stored width is null, which gives the default.
 */
async function draw(windowWidth: number, sidebarWidth: number | null = null) {
  await page.viewport(windowWidth, 700)
  stored().setSidebarWidth(sidebarWidth)
  drawOnPage(
    <AppSidebarProvider>
      <Sidebar variant="inset">首页</Sidebar>
      <SidebarInset frameless>
        <SidebarTrigger />
        <AppWorkspace>内容</AppWorkspace>
      </SidebarInset>
    </AppSidebarProvider>,
  )
}

// The store outlives a test, so a choice made in one would otherwise decide the next.
beforeEach(() => {
  useLocalPreferencesStore.setState({ sidebarOpen: null, sidebarWidth: null })
})

/**
 * The events must bubble, because React listens at its root and not on the handle.
 */
function press(type: string, clientX: number) {
  const event = new PointerEvent(type, { bubbles: true, pointerId: 1, isPrimary: true, button: 0, clientX })
  handle.element().dispatchEvent(event)
}

it('is as wide as the learner makes it, within its limits', async () => {
  // Twice the maximum is stored, but the drawn width is clamped to the maximum.
  await draw(1400, 2 * maxSidebarWidth)
  expect(width()).toBe(maxSidebarWidth)
  await draw(1400)
  await expect.poll(width).toBe(defaultSidebarWidth)

  const element = handle.element()
  // The browser captures only pointers that exist.
  Object.assign(element, { setPointerCapture: () => {}, hasPointerCapture: () => false })
  press('pointerdown', defaultSidebarWidth)
  // Half the minimum lies beyond the limit: the draft is taken as it is, and the sidebar is drawn
  // at the minimum.
  press('pointermove', minSidebarWidth / 2)
  await expect.poll(width).toBe(minSidebarWidth)
  // During the drag nothing is stored yet and the mark is set; the release below turns both round.
  expect([stored().sidebarWidth, document.documentElement.dataset.sidebarResizing]).toEqual([null, ''])
  press('pointerup', minSidebarWidth / 2)
  await expect.poll(() => stored().sidebarWidth).toBe(minSidebarWidth)
  expect(document.documentElement.dataset.sidebarResizing).toBeUndefined()

  // One px below the maximum, the arrow's step must end at the limit and not past it.
  stored().setSidebarWidth(maxSidebarWidth - 1)
  handle.element().focus()
  await userEvent.keyboard('{ArrowRight}')
  expect(stored().sidebarWidth).toBe(maxSidebarWidth)
  // A double click stores the default width itself, not null.
  await userEvent.dblClick(handle)
  expect(stored().sidebarWidth).toBe(defaultSidebarWidth)
})

// At 1220 px the sidebar starts open and at 1210 it collapses. At 1240 it stays collapsed, and
// only 1249 opens it again: between the two limits the earlier answer holds.
it('gives way in a narrow window without opening and closing in turns, until the learner decides', async () => {
  const state = () => sidebar()?.dataset.state
  await draw(1160 + 60)
  expect(state()).toBe('expanded')
  await page.viewport(1050 + 160, 700)
  await expect.poll(state).toBe('collapsed')
  expect(sidebar()?.inert).toBe(true)
  await page.viewport(1080 + 160, 700)
  // The state should not change here, so polling would pass at once. Two frames leave time for a
  // wrong opening to show.
  await new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(resolve)))
  expect(state()).toBe('collapsed')
  await page.viewport(1089 + 160, 700)
  await expect.poll(state).toBe('expanded')

  await page.viewport(1000, 700)
  await expect.poll(state).toBe('collapsed')
  // The click stores `sidebarOpen` as true, and from then on even 900 px doesn't collapse the
  // sidebar.
  await userEvent.click(page.getByRole('button', { name: '切换侧边栏' }))
  await expect.poll(state).toBe('expanded')
  await page.viewport(900, 700)
  await new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(resolve)))
  expect([state(), stored().sidebarOpen]).toEqual(['expanded', true])
})
