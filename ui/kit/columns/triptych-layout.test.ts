/*
 * Pins down the column arithmetic in pixels and percent, without drawing anything. The layout
 * cases start from one word card 900 px wide and override what they are about. Some also feed a
 * handle value back through `triptychMemoryPatch`, to show that what is remembered and what is
 * drawn agree while the wings are squeezed. The last table checks when a width counts as narrow.
 */
import { expect, test } from 'vitest'
import {
  computeTriptychLayout,
  type TriptychLayoutInput,
  triptychMemoryPatch,
  triptychWingRange,
} from './triptych-layout'
import { isNarrowWidth, sidebarNarrowBand, workspaceNarrowBand } from './width-band'
import { workbenchAuxRange, workbenchListRange } from './workbench-ranges'

/**
 * The gaps leave 876 px and the centre claims 480, so both wings share 396 px, or 44 percent,
 * though the memory asks for 70.
 */
const wordCard: TriptychLayoutInput = {
  canvasWidth: 900,
  centerDefaultPx: 562,
  centerMinPx: 480,
  wingRange: { left: triptychWingRange, right: triptychWingRange },
  gapPx: 12,
  shown: { left: true, right: true },
  memory: { wingPercents: { left: 35, right: 35 }, singlePercent: null },
  revealed: true,
}

// Without remembered wings, each starts at half of what the default centre and the gaps leave. At
// 1600 px that is 507: the list stops at 320 and passes on 187, of which the inspector takes what
// fits below its limit of 560.
test.each([
  { width: 1200, list: 307, aux: 307, center: 562 },
  { width: 1600, list: 320, aux: 560, center: 696 },
  { width: 900, list: 240, aux: 216, center: 420 },
  { width: 840, text: 18, list: 240, aux: 216, center: 360 },
])(
  'a workbench of $width px has a list of $list, a centre of $center and an inspector of $aux px',
  (columns) => {
    const { wingWidth, centerWidth } = computeTriptychLayout({
      ...wordCard,
      canvasWidth: columns.width,
      centerMinPx: 0,
      wingRange: {
        left: workbenchListRange(columns.width),
        right: workbenchAuxRange(columns.width, columns.text ?? 16),
      },
      memory: { wingPercents: null, singlePercent: null },
    })
    expect(wingWidth.left).toBeCloseTo(columns.list)
    expect(wingWidth.right).toBeCloseTo(columns.aux)
    expect(centerWidth).toBeCloseTo(columns.center)
  },
)

test('wings give way to the centre of a card, and what the learner sets is kept as it was meant', () => {
  const layout = computeTriptychLayout(wordCard)
  expect(layout.wingWidth).toEqual({ left: 198, right: 198 })
  expect(layout.centerWidth).toBe(480)
  expect(layout.handles.left).toMatchObject({ kind: 'wing', value: 22, max: 22, disabled: false })

  // A drawn 22 stands for a kept 35, so a handle at its maximum, or pushed past it, leaves the
  // memory as it was.
  const kept = { wingPercents: { left: 35, right: 35 } }
  expect(triptychMemoryPatch(wordCard, 'left', 22)).toEqual(kept)
  expect(triptychMemoryPatch(wordCard, 'right', 99)).toEqual(kept)
  // Beside a wing kept at 35, a drawn 19 is stored as 19 * 35 / (44 - 19) = 26.6, which the budget
  // shrinks back to 19.
  const narrower = triptychMemoryPatch(wordCard, 'left', 19)
  const redrawn = computeTriptychLayout({ ...wordCard, memory: { ...wordCard.memory, ...narrower } })
  expect(redrawn.handles.left?.value).toBeCloseTo(19)
})

test('a single wing leaves the card in the middle until the details are shown', () => {
  const input = { ...wordCard, shown: { left: true, right: false } }
  const hidden = computeTriptychLayout({ ...input, revealed: false })
  // A third of the 888 px beside the gap is 296, so the centre starts at 308 and its middle lies
  // at 604, which is 154 px too far right.
  expect(hidden).toMatchObject({
    mode: 'single',
    centerLeft: expect.closeTo(308),
    centerOffsetX: expect.closeTo(-154),
  })
  expect(hidden.handles).toEqual({ left: undefined, right: undefined })
  expect(computeTriptychLayout(input)).toMatchObject({
    centerOffsetX: 0,
    handles: { left: { kind: 'single' } },
  })
  expect(triptychMemoryPatch(input, 'left', 90)).toEqual({ singlePercent: 45 })
})

// At 800 px a centre of 480 would leave the wings 296 px, less than 150 each, so it drops to 476.
// At 616 px a wing gets a quarter of the room instead: 592 / 4 = 148.
test.each([
  [800, 150, 476],
  [616, 148, 296],
  [488, 116, 232],
])(
  'wings in a canvas of %i px are %i px wide, and the centre gives way to them',
  (canvasWidth, wing, center) => {
    const { wingWidth, centerWidth, handles } = computeTriptychLayout({ ...wordCard, canvasWidth })
    expect(wingWidth).toEqual({ left: expect.closeTo(wing), right: expect.closeTo(wing) })
    expect(centerWidth).toBeCloseTo(center)
    expect(handles.left?.disabled).toBe(false)
    const single = { ...wordCard, canvasWidth, shown: { left: true, right: false } }
    expect(computeTriptychLayout(single).wingWidth.left).toBeGreaterThan(wing - 1)
  },
)

test.each([0, 10, 24])('a canvas of %i px has no room for wings, and no number is lost', (canvasWidth) => {
  const input = { ...wordCard, canvasWidth }
  const layout = computeTriptychLayout(input)
  expect(layout.wingWidth).toEqual({ left: 0, right: 0 })
  expect(layout.centerWidth).toBeGreaterThanOrEqual(0)
  expect(layout.handles.left?.disabled).toBe(canvasWidth > 0)
  // With a budget of 0 the drawn 0 has no finite size to go back to; the inverse gives infinity,
  // which the wing's range cuts to 35.
  const patch = triptychMemoryPatch(input, 'left', layout.handles.left?.value ?? 0)
  expect(patch.wingPercents?.left).toBe(35)
})

// The previous answer counts near the limit: 1056 stays narrow after narrow, while 1030 stays wide
// after wide.
test.each([
  [1023, null, workspaceNarrowBand, true],
  [1024, null, workspaceNarrowBand, false],
  [1056, true, workspaceNarrowBand, true],
  [1057, true, workspaceNarrowBand, false],
  [1030, false, workspaceNarrowBand, false],
  [1055, null, sidebarNarrowBand, true],
  [1088, true, sidebarNarrowBand, true],
])('%i px after %s in %o is narrow: %s', (width, wasNarrow, band, isNarrow) => {
  expect(isNarrowWidth(width, wasNarrow, band)).toBe(isNarrow)
})
