/*
 * Draws the notebook's collection in a real browser and checks sorting by the header, marking a
 * word as known, and which tiles are drawn anew. The collection is steered by its props, so the
 * tests play the parent: they catch a callback and, where needed, draw again with the new value.
 * Requests go to a fake host put in place of the global `desktop`, which is removed after each
 * test.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { fakeHost, refusal, success } from '@/ui/core/api/host.fixture'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import { DEFAULT_VOCABULARY_SORT, type VocabularySort } from '@/ui/vocabulary/notebook/vocabulary-sort'
import { sampleEntry } from '@/ui/word/notebook/entries.fixture'
import { VocabularyCollection, type VocabularyCollectionProps } from './VocabularyCollection'

beforeEach(async () => {
  await page.viewport(1000, 700)
  // A pointer left over an element by an earlier test would keep it hovered in the next one.
  await moveMouseAway()
})
afterEach(() => vi.unstubAllGlobals())

const nothing = () => {}
/**
 * The three entries cover the cases that the mark distinguishes: a word not yet known, a known one
 * and an affix.
 */
const props: VocabularyCollectionProps = {
  entries: [
    sampleEntry('keen'),
    sampleEntry('lucid', { is_mastered: true }),
    sampleEntry('re-', { target_type_id: 2, affix_type: 'prefix' }),
  ],
  displayMode: 'list',
  conceal: false,
  selectedIds: new Set(),
  onSelectedIdsChange: nothing,
  onToggleItem: nothing,
  onShowDetail: nothing,
  activeId: null,
  visibleColumns: ['phonetic', 'definition', 'missCount', 'status'],
  sort: DEFAULT_VOCABULARY_SORT,
  onSortChange: nothing,
  scrollToItemIndex: null,
  onScrollToItemSettled: nothing,
  followItemIndex: null,
  followRequestKey: 0,
  onFollowItemSettled: nothing,
  flashItemId: null,
  footer: null,
  viewportRef: nothing,
}
const client = new QueryClient()

/**
 * The changed props are spread last, so they win over the shared ones.
 */
function drawCollection(changed: Partial<VocabularyCollectionProps> = {}) {
  drawOnPage(
    <QueryClientProvider client={client}>
      <div style={{ height: 600 }}>
        <VocabularyCollection {...props} {...changed} />
      </div>
    </QueryClientProvider>,
  )
}

it('is sorted by its header from A to Z, from Z to A, and then with the newest first', async () => {
  const chosen: VocabularySort[] = []
  // The header only reports the sort it wants. Drawing again with that sort is what lets the next
  // click go on from it.
  const draw = (sort: VocabularySort) => {
    drawCollection({
      sort,
      onSortChange(next) {
        chosen.push(next)
        draw(next)
      },
    })
  }
  // Starting from a sort by another column makes the header report 'none', and the first click
  // then begins at A to Z instead of continuing a spelling sort.
  draw({ basis: 'unknown_count', direction: 'DESC' })
  const header = page.getByRole('columnheader', { name: '词条' })
  expect(header.element().ariaSort).toBe('none')
  for (let click = 0; click < 3; click++) await header.getByRole('button').click()
  expect(chosen).toEqual([
    { basis: 'spelling', direction: 'ASC' },
    { basis: 'spelling', direction: 'DESC' },
    { basis: 'created_at', direction: 'DESC' },
  ])
})

it.each(['list', 'grid'] as const)(
  'marks a word of the %s as known only once the server has it',
  async (displayMode) => {
    // The host reads this flag at each request, so setting it to false later lets the second
    // confirmation succeed without a new host.
    let isDown = true
    const host = fakeHost(() => (isDown ? refusal(503) : success({})))
    vi.stubGlobal('desktop', host)
    drawCollection({ displayMode })
    const mark = page.getByRole('button', { name: '标记 keen 为认识' })
    const question = page.getByRole('alertdialog', { name: '标记「keen」为认识？' })
    const confirm = question.getByRole('button', { name: '标记为认识' })
    await expect.element(page.getByRole('button', { name: 'lucid 已认识' })).toBeDisabled()
    await expect.element(page.getByRole('button', { name: '移除 re-' })).toBeInTheDocument()
    await expect.element(page.getByRole('button', { name: /re- 为认识/ })).not.toBeInTheDocument()

    // The question is opened from the keyboard with the focus on the mark, so that the last
    // expectation can check that the focus comes back there.
    mark.element().focus()
    await userEvent.keyboard('{Enter}')
    await confirm.click()
    // The refused request has to be over before the second try: the question stays open and its
    // button can be pressed again.
    await expect.poll(() => host.sent.length).toBe(1)
    await expect.element(confirm).toBeEnabled()
    isDown = false
    await confirm.click()
    await expect.element(question).not.toBeInTheDocument()
    await expect.element(mark).toHaveFocus()
  },
)

it('draws a tile anew only when something about it has changed', async () => {
  const drawn: string[] = []
  // The getter stands after the spread and replaces the plain pronunciation, so every reading of
  // it while a tile is drawn leaves the spelling in `drawn`.
  const watched = ['keen', 'lucid', 'candid'].map((spelling) => ({
    ...sampleEntry(spelling),
    get pronunciation() {
      drawn.push(spelling)
      return '/w/'
    },
  }))
  const onToggleItem = vi.fn()
  const drawSelected = (...spellings: string[]) => {
    // Emptied before each drawing, so that only the readings of the latest one count.
    drawn.length = 0
    const selectedIds = new Set(spellings.map((spelling) => sampleEntry(spelling).id))
    drawCollection({
      displayMode: 'grid',
      entries: [...watched, sampleEntry(`${drawn}`)],
      selectedIds,
      onToggleItem,
    })
  }
  drawSelected('keen')
  await page.getByRole('button', { name: '选择「lucid」整张卡' }).click()
  expect(onToggleItem).toHaveBeenCalledExactlyOnceWith('entry-lucid', true)
  // Of the watched tiles only lucid changes: keen stays selected, candid stays unselected, and the
  // entry objects and onToggleItem are the same as before.
  drawSelected('keen', 'lucid')
  // Compared as sets because one drawing may read the pronunciation more than once.
  expect(new Set(drawn)).toEqual(new Set(['lucid']))
})
