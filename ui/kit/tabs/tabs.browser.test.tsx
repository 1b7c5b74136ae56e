/*
 * Draws the tabs, the hover plate and the overflow row in a real browser and checks measured
 * places, visible labels and focus. Several tests draw the same component again at another width
 * and count on its state living on between the draws. Layout and selection may settle a little
 * after a draw or a click, so such results are polled, while plain expectations mark what must
 * hold at once.
 */
import { type ReactNode, useState } from 'react'
import { createPortal } from 'react-dom'
import { expect, it } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { HoverPlateGroup } from './HoverPlateGroup'
import { hoverPlateItemProps } from './hover-plate-item'
import { OverflowTabs } from './OverflowTabs'
import { OverflowTabsList } from './OverflowTabsList'
import { OverflowTabsPanel } from './OverflowTabsPanel'
import { Tabs, TabsList, TabsTrigger } from './tabs'

/**
 * Doesn't wait: the element must already be drawn, and a miss fails with the selector in the
 * message.
 */
function find(selector: string): HTMLElement {
  const element = document.querySelector<HTMLElement>(selector)
  if (!element) throw new Error(`nothing matches ${selector}`)
  return element
}
function focusOn(element: Element) {
  if (element instanceof HTMLElement) element.focus()
}
/**
 * An exact match, so a name never finds a tab that merely contains it.
 */
const tab = (name: string) => page.getByRole('tab', { name, exact: true })

// The default mark covers the whole tab, the line only its label, so each variant is compared with
// a different element.
it.each([
  ['default', '[data-slot=tabs-trigger][data-active]'],
  ['line', '[data-active] [data-slot=tabs-trigger-label]'],
] as const)(
  'lays the mark of %s tabs on the selected one, inside a popup that is still growing',
  async (variant, marked) => {
    // At half scale a tab laid out 100px wide is drawn 50px wide. A mark that took the drawn 50 as
    // its own width would be drawn at 25, so this fails unless the scale is divided out.
    drawOnPage(
      <div style={{ scale: 0.5 }}>
        <Tabs defaultValue="释义">
          <TabsList variant={variant}>
            <TabsTrigger value="释义">释义</TabsTrigger>
            <TabsTrigger value="collocations">collocations</TabsTrigger>
          </TabsList>
        </Tabs>
      </div>,
    )
    const mark = find('[data-tabs-indicator]')
    const liesOnTab = () => {
      // The fallbacks 0 and 9 lie further apart than the tolerance of 1px, so a missing rectangle
      // fails the comparison instead of passing it.
      const [of, on] = [mark, find(marked)].map((element) => element.getBoundingClientRect())
      return (
        Math.abs((of?.left ?? 0) - (on?.left ?? 9)) < 1 && Math.abs((of?.width ?? 0) - (on?.width ?? 9)) < 1
      )
    }
    // Read without polling: the mark has to be in place and on from the first draw.
    expect([liesOnTab(), mark.dataset.state]).toEqual([true, 'on'])
    await tab('collocations').click()
    await expect.poll(liesOnTab).toBe(true)
  },
)

it('lets the hover plate glide from item to item, wait over gaps and spare the selected one', async () => {
  // The third button is the selected one. The others get undefined rather than false, because
  // React would write data-active="false", which the selector [data-active] still matches.
  drawOnPage(
    <HoverPlateGroup selectedSelector="[data-active]" className="flex w-fit flex-col gap-8">
      {['首页', '词书', '词根'].map((name, index) => (
        <button key={name} type="button" data-active={index === 2 || undefined} {...hoverPlateItemProps}>
          {name}
        </button>
      ))}
    </HoverPlateGroup>,
  )
  const plate = find('[data-hover-plate]')
  // Joins the place with either the motion or the word hidden. The first item gives "0px slide",
  // since a vertical part of zero is left out when the style is read back.
  const place = () =>
    `${plate.style.translate} ${plate.style.opacity === '0' ? 'hidden' : plate.dataset.motion}`
  const topOf = (name: string) =>
    [...document.querySelectorAll('button')].find(({ textContent }) => textContent === name)?.offsetTop ?? 0

  await userEvent.hover(page.getByText('首页'))
  expect(place()).toBe('0px slide')
  await userEvent.hover(page.getByText('词书'))
  expect(place()).toBe(`0px ${topOf('词书')}px slide`)
  // Ten pixels above the second button lies in the gap between the first two, over the group but
  // over no item.
  const gap = { x: 5, y: topOf('词书') - 10 }
  await userEvent.hover(find('[data-hover-plate-group]'), { position: gap })
  expect(place()).toBe(`0px ${topOf('词书')}px slide`)
  await userEvent.hover(page.getByText('词根'))
  // The plate still moves to the selected item, but unseen.
  expect(place()).toBe(`0px ${topOf('词根')}px hidden`)
})

it.each([
  ['lets the hover plate go over the popup of the selected item', true, '0'],
  ['keeps the hover plate over the popup of any other item', false, ''],
])('%s', async (_does, isSelected, opacity) => {
  // The popup hangs under the body in the document yet stays a React child of the group, so
  // React's pointer events from it still bubble to the group. The expanded button is the one the
  // popup belongs to.
  drawOnPage(
    <HoverPlateGroup selectedSelector="[data-active]">
      <button type="button" aria-expanded data-active={isSelected || undefined} {...hoverPlateItemProps}>
        日历
      </button>
      <button type="button" {...hoverPlateItemProps}>
        词根
      </button>
      {createPortal(<p style={{ marginTop: 100 }}>弹窗</p>, document.body)}
    </HoverPlateGroup>,
  )
  await userEvent.hover(page.getByText('词根'))
  // The plate must be showing first, or the hidden case below would prove nothing.
  expect(find('[data-hover-plate]').style.opacity).toBe('')
  await userEvent.hover(page.getByText('弹窗'))
  expect(find('[data-hover-plate]').style.opacity).toBe(opacity)
})

it('leaves every pill where it is when another is chosen', async () => {
  drawOnPage(
    <Tabs defaultValue="释义">
      <TabsList variant="pill">
        {['释义', 'collocations', 'roots'].map((name) => (
          <TabsTrigger key={name} value={name}>
            {name}
          </TabsTrigger>
        ))}
      </TabsList>
    </Tabs>,
  )
  // A font that arrives between the two measurements would change the label widths and shift the
  // pills.
  await document.fonts.ready
  const places = () =>
    page
      .getByRole('tab')
      .elements()
      .map((element) => element.getBoundingClientRect().left)
  const before = places()
  await tab('collocations').click()
  // Waits for the selection to land; measured earlier, unchanged places would say nothing.
  await expect.element(tab('collocations')).toHaveAttribute('data-active')
  expect(places()).toEqual(before)
})

/** Labels of one width, so that the fonts of this machine don't matter. */
const roots = ['bene', 'dict', 'spect', 'port'].map((value) => ({
  value,
  label: <b className="inline-block w-[50px]">{value}</b>,
}))

/**
 * The chosen value lives in this component, so a new width alone doesn't reset it.
 */
function RootTabs({ width, trailing }: { width: number; trailing?: ReactNode }) {
  const [value, setValue] = useState('bene')
  return (
    <OverflowTabs value={value} onValueChange={setValue} style={{ width }}>
      <OverflowTabsList aria-label="词根候选" moreLabel="更多候选" items={roots} trailing={trailing} />
      <OverflowTabsPanel>{`panel of ${value}`}</OverflowTabsPanel>
    </OverflowTabs>
  )
}
/**
 * One string holds both which tabs are shown and their order.
 */
const shownTabs = () =>
  page
    .getByRole('tab')
    .elements()
    .map((element) => element.textContent)
    .join(' ')
/**
 * The menu must have been opened before.
 */
const choose = async (name: string) => page.getByRole('menuitemradio', { name }).click()

it('keeps the selected tab in sight, whatever the width', async () => {
  drawOnPage(<RootTabs width={400} />)
  expect(shownTabs()).toBe('bene dict spect port')

  drawOnPage(<RootTabs width={256} />)
  await expect.poll(shownTabs).toBe('bene dict spect')
  await page.getByRole('button', { name: '更多候选' }).click()
  await choose('port')
  // The selected port no longer fits behind three leading tabs, so the plan keeps two, and port
  // stands joined to the more button while spect moves into the menu.
  await expect.poll(shownTabs).toBe('bene dict port')
  await expect.element(page.getByText('panel of port')).toBeVisible()

  drawOnPage(<RootTabs width={60} />)
  await expect.poll(shownTabs).toBe('port')
  // With a single tab left, pressing it opens the menu of all tabs.
  await tab('port').click()
  await choose('dict')
  await expect.poll(shownTabs).toBe('dict')
  await expect.element(page.getByText('panel of dict')).toBeVisible()
})

it('keeps a button at its end beside a single tab, and leaves none to the keyboard where even that has no room', async () => {
  const play = page.getByRole('button', { name: '播放' })
  const trailing = <button type="button">播放</button>
  // A trailing element with a button needs only the selected tab and its menu to fit beside it, so
  // it stays at 160px.
  drawOnPage(<RootTabs width={160} trailing={trailing} />)
  await play.click()
  await expect.element(play).toHaveFocus()

  drawOnPage(<RootTabs width={60} trailing={trailing} />)
  // Gone from the document rather than just out of sight, so the Tab key can't land on it.
  await expect.element(play).not.toBeInTheDocument()
})

it('hands the focus on when the focused tab loses its place', async () => {
  // The label comes first because the more button is named by its aria-label; tabs fall back to
  // their text.
  const focused = () =>
    document.activeElement?.getAttribute('aria-label') ?? document.activeElement?.textContent
  drawOnPage(<RootTabs width={400} />)
  focusOn(tab('port').element())
  drawOnPage(<RootTabs width={256} />)
  // Port has moved into the menu, so the more button stands for it.
  await expect.poll(focused).toBe('更多候选')
  drawOnPage(<RootTabs width={60} />)
  // Now the more button is gone too, and the focus passes to the one tab left, the selected bene.
  await expect.poll(focused).toBe('bene')
  drawOnPage(<RootTabs width={400} />)
  await expect.poll(shownTabs).toBe('bene dict spect port')
  expect(focused()).toBe('bene')

  focusOn(tab('port').element())
  // The tab blurs while still in the document, which clears the remembered focus, so the next
  // change of layout must not pull it back.
  if (document.activeElement instanceof HTMLElement) document.activeElement.blur()
  drawOnPage(<RootTabs width={60} />)
  await expect.poll(shownTabs).toBe('bene')
  expect(document.activeElement).toBe(document.body)
})
