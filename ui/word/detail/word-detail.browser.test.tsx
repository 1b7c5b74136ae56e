/*
 * Draws the detail sections of a word in a real page and checks what a learner meets: stepping by
 * key, folding lists, retrying a failed load, and silence about what is absent. The tests go
 * through `draw`, which supplies the query client and popover controller around the sections, and
 * then act on the page as a user would. Some draw a second time with other props to compare. The
 * words come from the fixture, so the texts and their order asserted here must match the ones
 * there.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { createPopoverHandle } from '@/ui/kit/popups/popover-handle'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { type MarkupPopoverController, MarkupPopoverControllerContext } from '@/ui/word/links/markup-popover'
import { WordDetailSections, type WordDetailSectionsProps } from './WordDetailSections'
import { decideWord, sampleWord } from './word-details.fixture'

const handle = createPopoverHandle()
/**
 * One handle serves whatever layer asks, and a request to open is answered with false.
 */
const closedPopovers: MarkupPopoverController = { getHandle: () => handle, openFromTrigger: () => false }
const client = new QueryClient()

/**
 * The given props are spread last and so override the defaults. `onKeyDown` sits on a wrapper and
 * therefore sees just those keys that the sections let bubble.
 */
function draw(props: Partial<WordDetailSectionsProps> = {}, onKeyDown?: () => void) {
  drawOnPage(
    <QueryClientProvider client={client}>
      <MarkupPopoverControllerContext value={closedPopovers}>
        {/* biome-ignore lint/a11y/noStaticElementInteractions: stands for the screen around, which scrolls by key. */}
        <div onKeyDown={onKeyDown}>
          <WordDetailSections
            word={decideWord}
            markupLinks={[]}
            showEtymology
            scene="learning-reveal"
            {...props}
          />
        </div>
      </MarkupPopoverControllerContext>
    </QueryClientProvider>,
  )
}

const focusedText = () => document.activeElement?.textContent ?? ''

it('steps through the details by key, and keeps those keys from the screen around', async () => {
  const screenKeys = vi.fn()
  draw({}, screenKeys)
  // Keys go to the focused element, so the group must hold the focus before the first press.
  page.getByRole('group', { name: '单词详情内容' }).element().focus()
  const press = async (key: string) => {
    await userEvent.keyboard(key)
    return focusedText()
  }
  expect(await press('{ArrowDown}')).toContain('v. 决定')
  expect(await press('{ArrowDown}')).toContain('巧记')
  expect(await press('{ArrowUp}')).toContain('v. 决定')
  // At the first item ArrowUp stays put instead of wrapping round.
  expect(await press('{ArrowUp}')).toContain('v. 决定')
  // `determine` is listed twice because one more press at the last stop leaves the focus there.
  for (const title of [
    '巧记',
    '词根词缀积累',
    '词根词缀分析',
    '例句',
    'decide on',
    'determine',
    'determine',
  ]) {
    expect(await press(']')).toContain(title)
  }
  expect(await press('{ArrowDown}')).toContain('hesitate')
  // The list before, from its first item.
  expect(await press('[[')).toContain('decide on')
  expect(screenKeys).not.toHaveBeenCalled()
  // A key that the sections have no use for must still get through. This also proves that the spy
  // was attached, without which the check above would mean nothing.
  await userEvent.keyboard('{PageDown}')
  expect(screenKeys).toHaveBeenCalledOnce()
})

it('folds its lists, and unfolds them for the next word', async () => {
  draw()
  // The meaning of the first collocation stands for the whole list.
  const list = () => page.getByText('选定')
  await userEvent.click(page.getByRole('button', { name: '搭配' }))
  await expect.poll(() => list().elements()).toEqual([])
  // Nothing but the id differs from the word before, so it must be the change of id that unfolds
  // the list.
  draw({ word: { ...decideWord, id: 'another' } })
  await expect.element(list()).toBeVisible()
})

it('keeps the relatives when the collocations failed, and offers to try again', async () => {
  const onRetryCollocations = vi.fn()
  // An explicit undefined replaces the fixture's collocations, while its relations stay in place.
  draw({ word: { ...decideWord, collocations: undefined, collocations_error: true }, onRetryCollocations })
  await expect.element(page.getByText('加载失败', { exact: true })).toBeVisible()
  await expect.element(page.getByText('hesitate')).toBeVisible()
  await userEvent.click(page.getByRole('button', { name: '重试' }))
  expect(onRetryCollocations).toHaveBeenCalledOnce()
})

it('is silent about what a word lacks', () => {
  const [example] = decideWord.examples ?? []
  // The record does carry an etymology, an example and a sentence error, yet with the etymology
  // switched off the text expected below is the definition alone.
  const word = sampleWord('run', {
    definition_cn: 'v. 跑\nn. 跑步',
    etymology_markup: 'run',
    analysis_seen_marks: [{ root_id: 'a', root_spelling: '' }],
    examples: example && [{ ...example, difficulty_band: 'another' }],
    sentence_zone_status: 'error',
  })
  draw({ word, showEtymology: false })
  expect(page.getByRole('group').element().textContent).toBe('v. 跑\nn. 跑步')
  draw({ word })
  expect(document.body.textContent).not.toContain('中学过')
})
