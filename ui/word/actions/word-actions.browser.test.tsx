/*
 * Runs the bookmark toggle and the word action bar in a real browser. The notebook hook is
 * replaced by two mock functions, so each test decides what an addition or a removal answers, and
 * when. A small component joins the toggle hook to its button; the tests draw one word after
 * another through it and read the outcome from the button's pressed state. The last test draws the
 * bar itself at several widths and counts the labels that are left.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import type { RemoveRequest } from '@/ui/word/notebook/notebook-target'
import type { NotebookActions } from '@/ui/word/notebook/use-add-to-vocabulary'
import { AddToVocabularyButton } from './AddToVocabularyButton'
import { useVocabularyToggle } from './use-vocabulary-toggle'
import { WordActionBar } from './WordActionBar'

/**
 * Vitest moves the module mock below above the imports; vi.hoisted creates these functions just as
 * early, so the factory can refer to them.
 */
const notebook = vi.hoisted(() => ({
  addToVocabulary: vi.fn<NotebookActions['addToVocabulary']>(),
  removeFromVocabulary: vi.fn<NotebookActions['removeFromVocabulary']>(),
}))
vi.mock('@/ui/word/notebook/use-add-to-vocabulary', () => ({
  useAddToVocabulary: () => ({
    ...notebook,
    markRemovedFromVocabulary() {},
    isVocabularyPending: () => false,
  }),
}))
// Drops recorded calls and prepared answers, so that lastRemoval can't return a request from an
// earlier test.
beforeEach(() => vi.resetAllMocks())

interface BookmarkProps {
  readonly word: string
  readonly vocabularyId?: string | null
}

/**
 * The word serves as content id and label alike, so a removal request can be matched to the word
 * it came from.
 */
function Bookmark({ word, vocabularyId = null }: BookmarkProps) {
  const { isFavorite, toggle } = useVocabularyToggle({
    targetType: 'word',
    contentId: word,
    vocabularyId,
    label: word,
  })
  return <AddToVocabularyButton added={isFavorite} onToggle={toggle} />
}

const press = () => userEvent.click(page.getByRole('button'))
const expectAdded = (added: boolean) =>
  expect.element(page.getByRole('button')).toHaveAttribute('aria-pressed', String(added))
/**
 * Returns the whole request, callbacks included, so a test can call them itself; undefined before
 * the first removal.
 */
const lastRemoval = () => notebook.removeFromVocabulary.mock.lastCall?.[0]

it('still knows on coming back to a word what the notebook answered', async () => {
  notebook.addToVocabulary.mockResolvedValue({ success: true, data: { id: 'entry-1' } })
  notebook.removeFromVocabulary.mockResolvedValue({ success: true })
  drawOnPage(<Bookmark word="decide" />)
  await press()
  await expectAdded(true)
  drawOnPage(<Bookmark word="distance" />)
  await expectAdded(false)
  // The props still carry no id, so the filled state must come from the answer kept for this word.
  drawOnPage(<Bookmark word="decide" />)
  await expectAdded(true)
  await press()
  await expectAdded(false)
  expect(lastRemoval()).toMatchObject({ vocabularyId: 'entry-1', contentId: 'decide', label: 'decide' })

  // Plays the undo of the removal by hand. The entry comes back under a new id, and the next
  // removal has to name entry-2, not entry-1.
  lastRemoval()?.onUndoSuccess?.({ id: 'entry-2' })
  await expectAdded(true)
  await press()
  expect(lastRemoval()?.vocabularyId).toBe('entry-2')
  // The word was just removed under entry-2; a different id coming in through the props fills the
  // button again.
  drawOnPage(<Bookmark word="decide" vocabularyId="entry-3" />)
  await expectAdded(true)
})

it('empties at once, fills again when the removal fails, and leaves the next word alone', async () => {
  // Replaced once the removal starts. Until the test calls it the request stays pending, which
  // leaves time to look at the button before the failure.
  let fail = () => {}
  notebook.removeFromVocabulary.mockImplementation(
    (_request: RemoveRequest) =>
      new Promise((_resolve, reject) => {
        fail = () => reject(new Error('offline'))
      }),
  )
  drawOnPage(<Bookmark word="decide" vocabularyId="entry-1" />)
  await press()
  await expectAdded(false)
  drawOnPage(<Bookmark word="distance" />)
  // The failure arrives while another word is drawn: that one must stay empty, and "decide" must
  // be filled on return.
  fail()
  await expectAdded(false)
  drawOnPage(<Bookmark word="decide" vocabularyId="entry-1" />)
  await expectAdded(true)
})

it('drops labels step by step as the panel narrows, and shows them again when they fit', async () => {
  const none = () => {}
  const draw = (width: number, added = false) =>
    drawOnPage(
      <div style={{ width }}>
        <WordActionBar
          variant="side-panel"
          bookmark={{ added, onToggle: none }}
          mnemonic={{ marked: false, unavailable: false, pending: false, onToggle: none, onRetry: none }}
          trailing={<div style={{ width: 120 }}>深入学习</div>}
        />
      </div>,
    )
  const shown = () => [page.getByText('加入生词本'), page.getByText('巧记标记')].map((text) => text.length)
  draw(600)
  await expect.poll(shown).toEqual([1, 1])
  // The trailing block asks for 120 of these 200 pixels, which leaves 80 for both buttons and the
  // gaps: too little for their labels.
  draw(200)
  await expect.poll(shown).toEqual([0, 0])
  const end = () => page.getByText('深入学习').element().getBoundingClientRect().right
  // For a bar drawn from the window's left edge, 200 means that the trailing block ends flush with
  // the bar and doesn't spill out.
  expect(end()).toBe(200)
  // The added state brings another label at the same width; the button keeps its accessible name
  // though the text is gone.
  draw(200, true)
  await expect.element(page.getByRole('button', { name: '从生词本移除' })).toBeVisible()
  await expect.poll(shown).toEqual([0, 0])
  draw(600)
  await expect.poll(shown).toEqual([1, 1])
})
