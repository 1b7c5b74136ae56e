/*
 * Checks in a real browser how wide a page becomes for the tables and skeletons inside it. A width
 * goes from TableBody through useTableWidthFit, which adds the padding around it, up the channel
 * to Page, whose main element takes the resulting style. The tests then read that element's width
 * and transition. Table also records its callback and transition time in module-level collections,
 * so that a test can report a width from outside React.
 */
import { AnimatePresence, motion } from 'motion/react'
import { StrictMode, useLayoutEffect, useRef } from 'react'
import { beforeEach, expect, it } from 'vitest'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { useTableWidthFit } from './use-table-width-fit'
import { useWidthFitChannel } from './use-width-fit-channel'
import { useWidthFitReport } from './use-width-fit-report'
import { WidthFitProvider } from './WidthFitProvider'
import type { WidthFitIntent } from './width-fit'

interface TableProps {
  readonly naturalWidth: number | 'fill'
  readonly fill?: boolean
}

const reports = new Map<string, (width: number | 'fill') => void>()
const transitions: (number | undefined)[] = []

/**
 * The layout effect has no dependency list, so every commit adds a transition time and the last
 * entry is the current one.
 */
function Table({ name = 'table', naturalWidth, fill = false }: TableProps & { readonly name?: string }) {
  const insetRef = useRef<HTMLDivElement>(null)
  const { onNaturalWidthChange, columnChangeTransitionMs } = useTableWidthFit({ fill, insetRef })
  useLayoutEffect(() => {
    reports.set(name, onNaturalWidthChange)
    transitions.push(columnChangeTransitionMs)
  })
  return (
    <div ref={insetRef} className="px-4">
      <TableBody width={naturalWidth} onNaturalWidthChange={onNaturalWidthChange} />
    </div>
  )
}

/**
 * Stands in for a table's content: it draws nothing and only reports, so the 32px of padding
 * around it is all that is added to the given width.
 */
function TableBody(props: { width: number | 'fill'; onNaturalWidthChange(width: number | 'fill'): void }) {
  const { width, onNaturalWidthChange } = props
  useLayoutEffect(() => onNaturalWidthChange(width), [width, onNaturalWidthChange])
  return null
}

/**
 * Reports straight to the page, with no padding added.
 */
function Skeleton({ intent }: { readonly intent: WidthFitIntent }) {
  const report = useWidthFitReport()
  useLayoutEffect(() => report(intent), [report, intent])
  return null
}

interface PageProps {
  readonly comfort?: number
  readonly max?: string
  readonly children: React.ReactNode
}

/**
 * The wrapper's fixed 1400px is what 100% means in the page's width, so results don't depend on
 * the browser window.
 */
function Page({ comfort = 0, max, children }: PageProps) {
  const fit = useWidthFitChannel(comfort, max)
  return (
    <div style={{ width: 1400 }}>
      <main style={fit.style} data-fitted={fit.fitted}>
        <WidthFitProvider fit={fit}>{children}</WidthFitProvider>
      </main>
    </div>
  )
}

const column = () => document.querySelector('main') ?? document.body
const width = () => column().getBoundingClientRect().width
const transition = () => column().style.transition
const nextFrame = () => new Promise(requestAnimationFrame)

// Emptied in place, since Table pushes into this same array.
beforeEach(() => {
  transitions.length = 0
})

/**
 * The least width of a page: 32rem at 16px plus a 24px inset on both sides, 560px.
 */
const floor = 32 * 16 + 2 * 24
// Fractions round up after the padding is added: 640.2 + 32 = 672.2 becomes 673. Comfort counts
// the page insets instead: 700 + 48 = 748, which beats 640 + 32 = 672.
it.each([
  ['a table that needs less than a page has', <Table key="" naturalWidth={300} />, {}, floor],
  ['a table and the padding around it', <Table key="" naturalWidth={640.2} />, {}, 641 + 32],
  ['what is comfortable beside the table', <Table key="" naturalWidth={640} />, { comfort: 700 }, 748],
  ['a table wider than the window', <Table key="" naturalWidth={2000} />, {}, 1400],
  ['a table wider than the page may be', <Table key="" naturalWidth={2000} />, { max: '60rem' }, 960],
  ['a table with definitions', <Table key="" naturalWidth="fill" />, {}, 1400],
  ['a table that shall fill the page', <Table key="" naturalWidth={300} fill />, { max: '60rem' }, 960],
  ['a skeleton before any table', <Skeleton key="" intent="pending" />, {}, floor],
])('is as wide as %s', (_, table, limits, expected) => {
  drawOnPage(
    <StrictMode>
      <Page {...limits}>{table}</Page>
    </StrictMode>,
  )
  expect(width()).toBe(expected)
})

it('glides to its next width, but not to its first', async () => {
  drawOnPage(
    <Page>
      <Table naturalWidth={800} />
    </Page>,
  )
  // The first width applies at once; the transition is switched on two frames after a table has
  // reported.
  expect([width(), transition(), transitions.at(-1)]).toEqual([832, 'none', 0])
  await expect.poll(transition).toContain('width')
  expect(transitions.at(-1)).toBe(200)

  drawOnPage(
    <Page>
      <Skeleton intent="pending" />
    </Page>,
  )
  await nextFrame()
  // A pending report keeps the width already applied, here 800 + 32.
  expect(width()).toBe(832)
})

it('follows the table that stays, not the one that fades out', async () => {
  // A new name is a new key, so AnimatePresence keeps the old table mounted for its 60-second exit
  // and both can report during the test.
  const draw = (name: string, naturalWidth: number) =>
    drawOnPage(
      <Page>
        <AnimatePresence>
          <motion.div key={name} exit={{ opacity: 0, transition: { duration: 60 } }}>
            <Table name={name} naturalWidth={naturalWidth} />
          </motion.div>
        </AnimatePresence>
      </Page>,
    )
  draw('words', 900)
  draw('roots', 700)
  expect(document.querySelectorAll('.px-4')).toHaveLength(2)
  // Reads the declared style, as the measured width may still be on its way: 700 + 32 = 732.
  expect(column().style.width).toContain('732px')
  // Would give 1032px if the leaving table still counted.
  reports.get('words')?.(1000)
  await nextFrame()
  expect(column().style.width).toContain('732px')
  reports.get('roots')?.(720)
  await expect.poll(() => column().style.width).toContain('752px')
})
