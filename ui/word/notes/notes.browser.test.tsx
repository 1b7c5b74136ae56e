/*
 * Drives the note components in a real browser against a fake host. A test sets up the server
 * first, then draws the words, because drawing starts the reads, and then acts by keyboard,
 * pointer and focus. Saves are checked on two sides: what the server was sent and what the learner
 * is told. The stored account, the concealed word and the stubbed host outlive a test, so they are
 * set anew before each one. The last test measures placement alone and needs no server.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { useRef } from 'react'
import { beforeEach, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { type FakeAnswer, fakeHost, later, refusal, success } from '@/ui/core/api/host.fixture'
import { registerQueryClient } from '@/ui/core/cache/query-client'
import { isOverlayOpen } from '@/ui/core/keys/overlays'
import { switchStorageAccount } from '@/ui/core/storage/account-scope'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { Toaster } from '@/ui/kit/toasts/Toaster'
import { useWordCapabilities } from '@/ui/word/keys/use-word-capabilities'
import { setConcealedNoteWordId } from './concealed-word'
import { NoteEntryButton } from './NoteEntryButton'
import { NoteHost } from './NoteHost'
import { NoteTitleMarkSlot } from './NoteTitleMark'
import { findNoteSurroundings, placeNote } from './note-placement'

interface WordProps {
  readonly id: string
}

/**
 * The id serves as the spelling too, so tests can find a word on the page by its id.
 */
function Word({ id }: WordProps) {
  const place = useRef<HTMLDivElement>(null)
  useWordCapabilities(place, {})
  return (
    <div ref={place} className="flex justify-between p-4">
      <NoteHost target={{ kind: 'word', wordId: id, wordSpelling: id }}>
        <h1 className="text-l1">
          <NoteTitleMarkSlot>{id}</NoteTitleMarkSlot>
        </h1>
        <NoteEntryButton />
      </NoteHost>
    </div>
  )
}

/** A server with notes; `answer` may say something else to a save. */
function serve(
  notes: Record<string, string> = {},
  answer?: (nth: number) => Promise<FakeAnswer | undefined> | undefined,
) {
  // Holds the text of each save that arrived, refused ones included, while the notes change only
  // when a save is accepted.
  const saves: string[] = []
  const host = fakeHost(async ({ endpoint, method, body }) => {
    if (method === 'GET') {
      // An id is one encoded path segment, so it has to be decoded before the lookup.
      const word_id = decodeURIComponent(endpoint.split('/').at(-1) ?? '')
      const note_content = notes[word_id] ?? null
      return success({
        has_note: note_content !== null,
        word_id,
        note_id: note_content && '1',
        note_content,
        updated_at: note_content && '2026-03-05T06:05:00Z',
      })
    }
    const { word_id, note_content } = JSON.parse(String(body))
    // Recorded before the answer is awaited, so a test can see a save that is still held open. The
    // count then starts at 1 for the first save.
    saves.push(note_content)
    // An answer that resolves to undefined only delays the save: the note is stored once it
    // resolves. Anything else is returned as it is, and nothing is stored.
    const other = await answer?.(saves.length)
    if (other) return other
    notes[word_id] = note_content
    return success({ has_note: note_content !== '', note_id: '1' })
  })
  vi.stubGlobal('desktop', host)
  return { notes, saves }
}

let accounts = 0
/**
 * The counter keeps accounts apart within a run, and the UUID keeps them apart from whatever an
 * earlier run left in storage.
 */
const nextAccount = () => `learner-${++accounts}-${crypto.randomUUID()}`

function draw(...ids: readonly string[]): void {
  // A new client means an empty cache, so each drawing reads its notes again. Without retries a
  // refused read fails at once instead of after the library's waits.
  const client = new QueryClient({ defaultOptions: { queries: { retry: false } } })
  // The writer of notes takes its client from this registration, not from the React context, and
  // throws when there is none.
  registerQueryClient(client)
  drawOnPage(
    <QueryClientProvider client={client}>
      {ids.map((id) => (
        <Word key={id} id={id} />
      ))}
      <input aria-label="elsewhere" />
      <Toaster />
    </QueryClientProvider>,
  )
}

beforeEach(async () => {
  await page.viewport(1024, 680)
  vi.unstubAllGlobals()
  setConcealedNoteWordId(null)
  switchStorageAccount(nextAccount())
})

const note = () => page.getByRole('dialog')
const field = () => page.getByRole('textbox', { name: '笔记内容' })

const save = () => userEvent.keyboard('{Control>}{Enter}{/Control}')
const openEditor = async () => {
  // The button's name changes with the state of the note, and the pattern matches the part that
  // the names share. With several words drawn, the last one is awaited.
  await expect.element(page.getByRole('button', { name: /笔记/ }).last()).toBeVisible()
  await userEvent.keyboard('{Control>}l{/Control}')
  await expect.element(field()).toHaveFocus()
}

it('sends the saves of one note one after the other, and keeps what is typed meanwhile', async () => {
  // Holds the first save open, so that typing and a second save can happen meanwhile.
  const first = later<undefined>()
  const server = serve({}, (nth) => (nth === 1 ? first.promise : undefined))
  draw('abandon')
  await openEditor()
  await userEvent.keyboard('one')
  await save()
  await expect.element(note()).toHaveTextContent('保存中…')
  await userEvent.keyboard(' two')
  await save()
  await userEvent.keyboard(' three')
  // The second save is already committed but not sent: mutations with the same scope id run one at
  // a time.
  expect(server.saves).toEqual(['one'])
  first.resolve(undefined)
  // The second save carries the text as it was when saved. ' three' came later, so it stays an
  // unsaved edit and is not overwritten by the confirmation.
  await expect.poll(() => server.notes).toEqual({ abandon: 'one two' })
  await expect.element(note()).toHaveTextContent('未保存的修改')
  await expect.element(field()).toHaveValue('one two three')
  await save()
  await expect.element(note()).toHaveTextContent('已保存')
  // An emptied field is a change like any other. Saving it sends an empty text, after which the
  // entry button offers to write a note again.
  await userEvent.fill(field(), '')
  await expect.element(note()).toHaveTextContent('保存后删除该笔记')
  await save()
  await expect.poll(() => server.saves.at(-1)).toBe('')
  await userEvent.keyboard('{Escape}')
  await expect.element(page.getByRole('button', { name: '写笔记' })).toBeVisible()
})

it('keeps a text that could not be saved, says so, and sends it when the note is next in view', async () => {
  // Two answers are held. A third save finds none in the array, so the server accepts it.
  const answers = [later<FakeAnswer>(), later<FakeAnswer>()]
  const server = serve({}, (nth) => answers[nth - 1]?.promise)
  draw('abandon')
  await openEditor()
  await userEvent.keyboard('mine')
  await save()
  answers[0]?.resolve(refusal(503))
  await expect.element(note()).toHaveTextContent('保存失败，内容仍在本机')
  await userEvent.click(page.getByRole('button', { name: '重试' }))
  // The editor closes while the retry is still under way, so the second refusal can no longer be
  // shown there and has to come as a toast.
  await userEvent.keyboard('{Escape}')
  answers[1]?.resolve(refusal(503))
  await expect.element(page.getByText('内容仍在本机，打开笔记可重试')).toBeVisible()
  await expect.element(page.getByRole('button', { name: '查看笔记（还没保存到服务器）' })).toBeVisible()
  expect(server.notes).toEqual({})

  draw('ability')
  draw('abandon')
  await expect.poll(() => server.notes).toEqual({ abandon: 'mine' })
  // The first save, the retry, and the one sent without a key press when the word is drawn again.
  expect(server.saves).toEqual(['mine', 'mine', 'mine'])
  await expect.element(page.getByRole('button', { name: '查看笔记', exact: true })).toBeVisible()
})

it('leaves the text of a learner who signs out during the save to that learner alone', async () => {
  // Kept in a variable because the test returns to this learner at the end.
  const learner = nextAccount()
  switchStorageAccount(learner)
  const answer = later<undefined>()
  const server = serve({}, (nth) => (nth === 1 ? answer.promise : undefined))
  draw('abandon')
  await openEditor()
  await userEvent.keyboard('mine')
  await save()
  await expect.poll(() => server.saves).toEqual(['mine'])

  // The request has already left, so the server still stores the text. Its success handler finds
  // another account and stops before it touches the cache or confirms the draft.
  switchStorageAccount(nextAccount())
  draw('abandon')
  answer.resolve(undefined)
  await userEvent.keyboard('{Escape}')
  await expect.poll(() => server.notes).toEqual({ abandon: 'mine' })
  // The other learner's note is read from the server anew, which has none here.
  delete server.notes.abandon
  // Drawing no word in between makes the next drawing mount the word afresh.
  draw()
  draw('abandon')
  await expect.element(page.getByRole('button', { name: '写笔记' })).toBeVisible()

  switchStorageAccount(learner)
  // The draft was never confirmed, so it is sent again once its learner is back, and the note
  // deleted above reappears.
  await expect.poll(() => server.notes).toEqual({ abandon: 'mine' })
})

it('finds what was typed right before the sudden end of the browser', async () => {
  const learner = nextAccount()
  switchStorageAccount(learner)
  serve()
  draw('abandon')
  // A copy from before the typing. Putting it back below drops whatever localStorage was given
  // since, as if it had never reached the disk, so the text has to be found elsewhere.
  const onDisk = Object.entries(localStorage)
  await openEditor()
  await userEvent.keyboard('just typed')
  localStorage.clear()
  for (const [key, value] of onDisk) localStorage.setItem(key, value)

  // Leaving the account and coming back stands for the new start, as the page itself is not loaded
  // again.
  switchStorageAccount(null)
  switchStorageAccount(learner)
  await expect.element(page.getByRole('button', { name: '继续编辑笔记（有未保存的修改）' })).toBeVisible()
  await openEditor()
  await expect.element(field()).toHaveValue('just typed')
})

it('follows the keyboard, the focus and its own button', async () => {
  serve({ abandon: 'a note' })
  const pageKeys = vi.fn()
  draw('abandon')
  const entry = page.getByRole('button', { name: '查看笔记' })
  await expect.element(entry).toBeVisible()
  // Sends a bare event because the test needs the repeat flag and has to know whether the page
  // took the key.
  const press = (key: string, repeat = false) => {
    const event = new KeyboardEvent('keydown', { key, repeat, bubbles: true, cancelable: true })
    document.body.dispatchEvent(event)
    return event.defaultPrevented
  }
  // The second press is the key being held down. It is taken as well, but must not act: a second
  // 'viewKey' would close the note that the first one pinned.
  expect([press('l'), press('l', true)]).toEqual([true, true])
  await expect.element(note()).toHaveTextContent('a note')
  // A note that is only read does not count as an overlay; the open editor, further down, does.
  expect(isOverlayOpen()).toBe(false)
  // Listens where the page's own keys arrive: an Escape that closes the note must not also do
  // something there.
  document.body.addEventListener('keydown', pageKeys)
  await userEvent.keyboard('{Escape}')
  await expect.element(note()).not.toBeInTheDocument()
  expect(pageKeys).not.toHaveBeenCalled()
  document.body.removeEventListener('keydown', pageKeys)

  await userEvent.click(entry)
  await expect.element(note()).toBeVisible()
  // The state rule leaves a pinned note open on 'button', so closing on the second click is
  // decided by the code that sends the events.
  await userEvent.click(entry)
  await expect.element(note()).not.toBeInTheDocument()

  await openEditor()
  expect(isOverlayOpen()).toBe(true)
  // In the field the letter is text, and no longer the key that toggles the note.
  await userEvent.keyboard(' l')
  await expect.element(field()).toHaveValue('a note l')
  // The window losing focus is not the learner leaving the note. Focus on another element of the
  // page is, and closes it.
  window.dispatchEvent(new FocusEvent('blur'))
  await expect.element(note()).toBeVisible()
  page.getByRole('textbox', { name: 'elsewhere' }).element().focus()
  await expect.element(note()).not.toBeInTheDocument()
})

it('leaves the keyboard to where it was before, and what is typed right after to the page', async () => {
  const { saves } = serve({ abandon: 'a note' })
  draw('abandon')
  const entry = page.getByRole('button', { name: '查看笔记' })
  await expect.element(entry).toBeVisible()
  // Gives Escape a place to return the focus to.
  entry.element().focus()
  await openEditor()
  await userEvent.keyboard('{Escape}')
  await expect.element(entry).toHaveFocus()
  await openEditor()
  // One run of keys with no waiting between them. 'xy' falls after the close and must not reach
  // the note, while '!' follows the reopening directly and must, hence 'a note!'.
  await userEvent.keyboard('{Escape}xy{Control>}l{/Control}!')
  await expect.element(field()).toHaveValue('a note!')
  await save()
  await expect.poll(() => saves).toEqual(['a note!'])
})

it('lets the focus in and out, and past it', async () => {
  serve({ abandon: 'a note' })
  draw('abandon')
  const entry = page.getByRole('button', { name: '查看笔记' })
  await userEvent.click(entry)
  // Goes from the entry button back into the note, and then from the note out to the button. The
  // note stays open for both.
  await userEvent.tab({ shift: true })
  await expect.element(page.getByRole('button', { name: '关闭笔记' })).toHaveFocus()
  page.getByRole('button', { name: '编辑' }).element().focus()
  await userEvent.tab()
  await expect.element(entry).toHaveFocus()
  await expect.element(note()).toBeVisible()

  // A focus stop ahead of the title. Focus there belongs neither to the note nor to its button, so
  // the note closes and tabbing on reaches the button.
  const earlier = document.createElement('button')
  document.querySelector('h1')?.before(earlier)
  earlier.focus()
  await userEvent.tab()
  await expect.element(note()).not.toBeInTheDocument()
  await userEvent.tab()
  await expect.element(entry).toHaveFocus()
  // Opened from the keyboard, the note takes the focus on its text, which is itself a button.
  await userEvent.keyboard('{Enter}')
  await expect.element(page.getByRole('button', { name: 'a note' })).toHaveFocus()
})

it('opens one note at a time under the pointer, and only hints at that of a word to recall', async () => {
  serve({ abandon: 'a note', ability: 'another' })
  setConcealedNoteWordId('ability')
  draw('abandon', 'ability', 'none')
  await expect.element(page.getByRole('img', { name: '有笔记' }).last()).toBeVisible()
  await userEvent.hover(page.getByText('abandon'))
  await expect.element(note()).toHaveTextContent('a note')
  await userEvent.hover(page.getByText('ability'))
  await expect.element(note()).toHaveTextContent('写过笔记，揭示后可看')
  // Moving from one word to the next must close the first note, not leave two dialogs.
  expect(note().elements()).toHaveLength(1)
  await userEvent.hover(page.getByText('none'))
  await expect.element(note()).not.toBeInTheDocument()
})

it('lets nobody write over a note that could not be read', async () => {
  // Read at each request, so the server can recover without another drawing.
  let isDown = true
  const host = fakeHost(() =>
    isDown
      ? refusal(503)
      : success({ has_note: true, note_id: '1', note_content: 'old', updated_at: '2026-03-05T06:05:00Z' }),
  )
  vi.stubGlobal('desktop', host)
  // The slash would split the path if the id were not encoded, which the last check looks at.
  draw('a/b')
  await expect.element(page.getByRole('button', { name: '查看笔记' })).toBeVisible()
  // The edit key pins the note instead of opening the editor, because a note that could not be
  // read cannot be edited.
  await userEvent.keyboard('{Control>}l{/Control}')
  await expect.element(note()).toHaveTextContent('为避免覆盖已有内容，编辑已暂停')
  isDown = false
  await userEvent.click(page.getByRole('button', { name: '重试' }))
  // Which is what the learner came for.
  await expect.element(field()).toHaveValue('old')
  // Compared as a set, since the number of reads does not matter. A save to another endpoint would
  // show up here.
  expect(new Set(host.sent.map(({ endpoint }) => endpoint))).toEqual(new Set(['/api/v1/user/notes/a%2Fb']))
})

it('opens beside the title, or below it where it would leave the window or cover the buttons of the card', () => {
  // Bare elements with the attributes and sizes that placement works from. The buttons start close
  // to the title of the card, just where a note beside it would go.
  drawOnPage(
    <>
      <div data-testid="learn-detail-canvas-layout" className="relative">
        <h1 className="w-fit">
          <span id="card">decide</span>
        </h1>
        <div id="buttons" data-slot="word-action-bar" className="absolute top-0 left-50">
          <button type="button" data-note-entry="1" />
        </div>
      </div>
      <span id="left">decide</span>
      <p className="text-end" id="edge">
        <span id="right">decide</span>
      </p>
      <div id="column" className="w-50" />
      <div id="note" className="h-40 w-96 min-w-64" />
    </>,
  )
  const element = (id: string) => document.getElementById(id) ?? document.body
  const sideOf = (id: string) =>
    placeNote(element(id), element('note'), findNoteSurroundings(element(id))).side
  // 'left' has room beside it, 'right' ends at the edge of the window, and 'card' has the buttons
  // in the way.
  expect([sideOf('left'), sideOf('right'), sideOf('card')]).toEqual(['right', 'bottom', 'bottom'])
  // At the far end of the card the buttons leave room, so the same title now gets its note beside
  // it.
  element('buttons').className = 'absolute top-0 end-0'
  expect(sideOf('card')).toBe('right')

  // The column is narrower than the note's minimum width, so the padding must not hold the note
  // inside it. In a window 1024 wide, left and right together may take at most 768.
  const inColumn = { header: null, avoid: null, container: element('column') }
  const { left = 0, right = 0 } = placeNote(element('left'), element('note'), inColumn).collisionPadding ?? {}
  expect(window.innerWidth - left - right).toBeGreaterThanOrEqual(256)
})
