/*
 * Tests the columns in a real browser, where layout, focus, transitions and mouse capture are
 * those a user gets. The first tests drag and key the handles of `WorkbenchColumnGroup` and
 * compare widths on the page with the percentages in the preferences store; the later ones cover
 * `useControlledResize`, `AuxColumnGroup` and the measuring of a workspace. Changes that take a
 * few frames are polled, and the store is emptied before each test.
 */
import { useRef, useState } from 'react'
import { beforeEach, expect, it, vi } from 'vitest'
import { cdp, page, userEvent } from 'vitest/browser'
import { useLocalPreferencesStore } from '@/ui/core/preferences/preferences-store'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { AuxColumnGroup } from './AuxColumnGroup'
import { AuxColumnMotion } from './AuxColumnMotion'
import { ResizableControlledHandle } from './ResizableControlledHandle'
import { useControlledResize } from './use-controlled-resize'
import { useWorkspaceNarrow } from './use-workspace-narrow'
import { WorkbenchColumnGroup } from './WorkbenchColumnGroup'
import { useTrackWidthTransition } from './width-transitions'

/**
 * The second callback runs one frame after the first, so a whole frame has been processed in
 * between, with its layout and resize observers.
 */
const twoFrames = () =>
  new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(() => resolve(null))))
const stored = () => useLocalPreferencesStore.getState().workbenchWingPercents.recap

beforeEach(async () => {
  await page.viewport(1300, 500)
  useLocalPreferencesStore.setState({ workbenchWingPercents: {} })
})

/** A real mouse, as the browser knows it; the page under test lies in a frame. */
function mouse(type: 'mousePressed' | 'mouseMoved' | 'mouseReleased', x: number, y: number) {
  // The browser takes coordinates of the outer page, so a point in the frame is scaled and
  // shifted. With the frame at left 100 and shown 650 wide for an inner width of 1300, the scale
  // is 0.5 and x 280 becomes 240. Without a frame the width is 0, and `|| 1` keeps the scale at 1.
  const frame = window.frameElement?.getBoundingClientRect() ?? new DOMRect()
  const scale = frame.width / window.innerWidth || 1
  return cdp().send('Input.dispatchMouseEvent', {
    type,
    x: frame.left + x * scale,
    y: frame.top + y * scale,
    button: 'left',
    buttons: type === 'mouseReleased' ? 0 : 1,
    clickCount: 1,
  })
}

const draw = (width: number, auxVisible = true) =>
  drawOnPage(
    <div style={{ width, height: 300 }}>
      <WorkbenchColumnGroup
        workbench="recap"
        auxVisible={auxVisible}
        columns={[
          { id: 'list', content: '', handleLabel: '调整列表宽度' },
          { id: 'detail', content: '' },
        ]}
        aux={{ id: 'inspector', content: <AuxColumnMotion />, handleLabel: '调整辅助栏宽度' }}
      />
    </div>,
  )
/**
 * -1 stands for an element that isn't there, which keeps it apart from a column closed to 0.
 */
const widthOf = (id: string) => Math.round(document.getElementById(id)?.getBoundingClientRect().width ?? -1)
const handle = (name: string) => page.getByRole('separator', { name })
const cursor = () => document.documentElement.dataset.controlledResizeCursor

it('lets the mouse set a column, and keeps the width once it lets go', async () => {
  draw(1200)
  expect([widthOf('list'), widthOf('inspector')]).toEqual([307, 307])
  await mouse('mousePressed', 313, 50)
  await mouse('mouseMoved', 280, 50)
  await expect.poll(() => widthOf('list')).toBe(280)
  // During the drag the store stays empty; a percentage is written only on release.
  await expect.poll(() => [cursor(), stored()]).toEqual(['ew', undefined])
  // 100 lies below the least width, so the list stops at 240 and the cursor shows that it can only
  // grow. Released at 264, it stores 264 / 1200 = 22 percent.
  await mouse('mouseMoved', 100, 50)
  await expect.poll(() => widthOf('list')).toBe(240)
  await expect.poll(cursor).toBe('e')
  await mouse('mouseMoved', 264, 50)
  await mouse('mouseReleased', 264, 50)
  await expect.poll(() => stored()?.left).toBeCloseTo(22)
  await expect.poll(() => [widthOf('list'), cursor()]).toEqual([264, undefined])
})

// The two interruptions end differently. A new workspace width throws the draft away and stores
// nothing; a lost focus keeps it, as 270 / 1200 = 22.5 percent.
it.each([
  ['drops a drag when the workspace changes its width', () => draw(1100), 250, undefined],
  ['ends a drag where the window loses the focus', () => window.dispatchEvent(new Event('blur')), 270, 22.5],
])('%s', async (_, interrupt, width, percent) => {
  draw(1200)
  await mouse('mousePressed', 313, 50)
  await mouse('mouseMoved', 270, 50)
  await expect.poll(() => widthOf('list')).toBe(270)
  interrupt()
  await expect.poll(cursor).toBeUndefined()
  // The button is still down here, but the drag is over, so neither this move nor the release may
  // change the width.
  await mouse('mouseMoved', 290, 50)
  await mouse('mouseReleased', 290, 50)
  await expect.poll(() => widthOf('list')).toBe(width)
  expect(stored()?.left).toBe(percent)
})

it('moves a column by one percent with each arrow key, and hands the focus on when a handle goes', async () => {
  draw(1200)
  const auxHandle = handle('调整辅助栏宽度').element()
  if (auxHandle instanceof HTMLElement) auxHandle.focus()
  // Only the plain ArrowLeft counts: the one with Shift and the ArrowUp leave the width alone, so
  // the sum is one percent up. The column stands at the right, so left makes it grow. Two steps to
  // the right then end one percent below the start.
  await userEvent.keyboard('{ArrowLeft}{Shift>}{ArrowLeft}{/Shift}{ArrowUp}')
  expect(stored()?.right).toBeCloseTo((307 / 1200) * 100 + 1)
  await userEvent.keyboard('{ArrowRight}{ArrowRight}')
  expect(stored()?.right).toBeCloseTo((307 / 1200) * 100 - 1)

  await twoFrames()
  draw(1200, false)
  // The focused handle goes with its column, so the focus must already be on the list's handle
  // right after the draw. The width is polled, as the column slides shut.
  expect(document.activeElement).toBe(handle('调整列表宽度').element())
  await expect.poll(() => widthOf('inspector')).toBe(0)
  // One strip of 12px is left between list and centre; the other has given up its room.
  expect(widthOf('list') + widthOf('detail')).toBe(1200 - 12)
})

function Rail() {
  const [width, setWidth] = useState(160)
  const resize = useControlledResize({
    value: width,
    min: 128,
    max: 220,
    step: 8,
    grows: 'positive',
    defaultValue: 160,
    // Keeps the distance between pointer and edge: pressed at 166 with a width of 160 it is -6, so
    // the pointer at 206 gives 206 - 6 = 200.
    measure: (pointer) => width - pointer,
    valueAt: (pointer, offset) => pointer + offset,
    onDraft: setWidth,
    onCommit: (value) => value !== undefined && setWidth(value),
  })
  return (
    <div style={{ display: 'flex', height: 300 }}>
      <div id="rail" style={{ width }} />
      <ResizableControlledHandle {...resize} />
    </div>
  )
}

it('goes back to the default width after a double click', async () => {
  drawOnPage(<Rail />)
  await mouse('mousePressed', 166, 50)
  await mouse('mouseMoved', 206, 50)
  await mouse('mouseReleased', 206, 50)
  await expect.poll(() => widthOf('rail')).toBe(200)
  await userEvent.dblClick(page.getByRole('separator'))
  await expect.poll(() => widthOf('rail')).toBe(160)
})

it('gives the room of a hidden panel to the one before it, and moves their border by one percent', async () => {
  const drawGroup = (auxVisible: boolean) =>
    drawOnPage(
      <div style={{ width: 1012, height: 300 }}>
        <AuxColumnGroup
          columnSet="vocabulary"
          auxVisible={auxVisible}
          columns={[{ id: 'words', content: '' }]}
          aux={{ id: 'word', content: <AuxColumnMotion />, handle: { 'aria-label': '调整详情宽度' } }}
        />
      </div>,
    )
  drawGroup(false)
  expect([widthOf('words'), widthOf('word')]).toEqual([1012, 0])
  expect(page.getByRole('separator').elements()).toEqual([])
  drawGroup(true)
  // The strip takes 12 of the 1012 pixels, which leaves 1000 for the panels: 65 and 35 percent.
  // One percent is thus 10px, and the arrow key below moves the border to 640 and 360.
  await expect.poll(() => [widthOf('words'), widthOf('word')]).toEqual([650, 350])

  const border = handle('调整详情宽度').element()
  if (border instanceof HTMLElement) border.focus()
  await userEvent.keyboard('{ArrowLeft}')
  await expect.poll(() => [widthOf('words'), widthOf('word')]).toEqual([640, 360])
})

interface FrameProps {
  readonly sidebarWidth: number
  readonly onChange: (isNarrow: boolean, wasNarrow: boolean | null) => void
}

/**
 * The transition lasts 60 seconds, so the test can hold it halfway without racing the clock.
 */
function Frame({ sidebarWidth, onChange }: FrameProps) {
  const sidebarRef = useRef<HTMLDivElement>(null)
  const workspaceRef = useRef<HTMLDivElement>(null)
  useTrackWidthTransition(sidebarRef, sidebarWidth)
  useWorkspaceNarrow(workspaceRef, onChange)
  return (
    <div style={{ display: 'flex', width: 1200 }}>
      <div ref={sidebarRef} style={{ width: sidebarWidth, transition: 'width 60s linear' }} />
      <div ref={workspaceRef} style={{ flex: 1 }} />
    </div>
  )
}

it('takes the measure of a workspace only when no width is moving', async () => {
  const onChange = vi.fn()
  const drawFrame = (sidebarWidth: number) =>
    drawOnPage(<Frame sidebarWidth={sidebarWidth} onChange={onChange} />)
  drawFrame(100)
  // The first measure comes with the first draw: 1200 - 100 = 1100 is not narrow, and null says
  // that nothing was known before.
  expect(onChange.mock.calls).toEqual([[false, null]])
  drawFrame(600)
  const [transition] = document.getAnimations()
  // At 50 of 60 seconds the sidebar is about 517 wide and still moving, so two frames later there
  // must be no second call. Only `finish` lets the workspace be measured again, now at 600, which
  // is narrow.
  if (transition) transition.currentTime = 50_000
  await twoFrames()
  expect(onChange).toHaveBeenCalledOnce()
  transition?.finish()
  await twoFrames()
  await expect.poll(() => onChange.mock.lastCall).toEqual([true, false])
})
