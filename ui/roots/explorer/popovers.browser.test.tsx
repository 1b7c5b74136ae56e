import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { useImperativeHandle } from 'react'
import { beforeEach, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { APIError } from '@/shared/contracts/failures/api-error'
import { Popover } from '@/ui/kit/popups/popover'
import { createPopoverHandle } from '@/ui/kit/popups/popover-handle'
import { drawOnPage } from '@/ui/kit/theme/drawn-page.fixture'
import { moveMouseAway } from '@/ui/kit/theme/mouse-away.fixture'
import { showSceneNoticeOnce } from '@/ui/word/audio/scene-notices'
import type { WordAudioButtonProps } from '@/ui/word/audio/WordAudioButton'
import { sampleDeferral } from '@/ui/word/content/words.fixture'
import { ContentExplorerAdapterProvider, type ExploredContent } from '@/ui/word/links/content-explorer'
import { MarkupPopoverControllerContext } from '@/ui/word/links/markup-popover'
import { PresentationProvider, PresentationSlot } from '@/ui/word/playback/PresentationSlot'
import { reconcilePresentationGens } from '@/ui/word/playback/presentations'
import { exploredRoot, exploredWord, openedBy, sampleAdapter } from './explorer.fixture'
import { MarkupPopoverContent, type MarkupPopoverContentProps } from './MarkupPopoverContent'
import { popoverPadding } from './popup-drag'

/**
 * The vi.mock factories are moved above the imports, so what they use has to be hoisted as well.
 */
const speaker = vi.hoisted(() => ({ props: vi.fn(), play: vi.fn() }))
vi.mock('@/ui/word/audio/scene-notices', () => ({
  showSceneNoticeOnce: vi.fn(),
  notifyFallbackVoice: vi.fn(),
}))
// Records the props of each render and offers play through the ref, as the popover calls it. The
// button keeps a size, because the room left for title and phonetic is measured in these tests.
vi.mock('@/ui/word/audio/WordAudioButton', () => ({
  WordAudioButton({ ref, ...props }: WordAudioButtonProps) {
    speaker.props(props)
    useImperativeHandle(ref, () => ({ play: speaker.play }))
    return <button type="button" aria-label={props.ariaLabel} className="size-control-md" />
  },
}))
/**
 * Undefined until a button has been drawn, whatever the type says, so tests poll it before they
 * use its props.
 */
const lastSpeaker = (): WordAudioButtonProps => speaker.props.mock.lastCall?.[0]

const handle = createPopoverHandle()
let client: QueryClient
let adapter: ReturnType<typeof sampleAdapter>
const openFromTrigger = vi.fn(() => false)

/**
 * Makes a new adapter each time. Call it before open, and set the adapter's own renderers after
 * it, or they are lost. The spy still fetches the sample content, but counts the calls and can be
 * made to fail once.
 */
function know(contents: Readonly<Record<string, ExploredContent>>) {
  adapter = sampleAdapter(contents)
  vi.spyOn(adapter, 'fetchContent')
}

const anchorAt = (left: number, top: number) => ({
  getBoundingClientRect: () => new DOMRect(left, top, 10, 10),
})
/**
 * One object for all draws. A new anchor object counts as a new place even with the same numbers,
 * and would send a dragged popover back.
 */
const place = anchorAt(100, 100)

function open(targetId: string, props: Partial<MarkupPopoverContentProps> = {}) {
  drawOnPage(
    <QueryClientProvider client={client}>
      <MarkupPopoverControllerContext value={{ getHandle: () => handle, openFromTrigger }}>
        <ContentExplorerAdapterProvider value={adapter}>
          <PresentationProvider id="page">
            <PresentationSlot slot="primary">
              <Popover open>
                <MarkupPopoverContent
                  target={openedBy(targetId)}
                  layer="primary"
                  anchor={place}
                  positionAlign="start"
                  open
                  onOpenChange={() => {}}
                  onCloseAll={() => {}}
                  {...props}
                />
              </Popover>
            </PresentationSlot>
          </PresentationProvider>
        </ContentExplorerAdapterProvider>
      </MarkupPopoverControllerContext>
    </QueryClientProvider>,
  )
}

/**
 * Changes the presentation of the slot that open draws into, so it also reaches a popover that is
 * already on the page. The random key makes each call a new entry.
 */
const show = (reason: 'opened' | 'restored') =>
  reconcilePresentationGens(
    'page',
    [{ slot: 'primary', entryKey: `${reason} ${Math.random()}`, reason }],
    null,
  )

const popover = () => page.getByRole('dialog')

// Presentations live outside the component and would pass from one test to the next, as would the
// size of the window and a mouse left over a title. The new client keeps fetched contents from
// being found in the cache.
beforeEach(async () => {
  vi.clearAllMocks()
  client = new QueryClient()
  reconcilePresentationGens('page', [], null)
  await page.viewport(1024, 680)
  await moveMouseAway()
})

const sounding = { audio_url: 'sound.wav', pronunciation: '/saʊnd/' }
const long = 'pneumonoultramicroscopicsilicovolcanoconiosis'

it('reads a base like the word that it is learned by', async () => {
  const meta_word = {
    memory_markup: '',
    markup_links: [],
    definitions: 'v. 行动\nn. [[act|行为]]',
    ...sounding,
  }
  // The root's own meaning 做 must give way to the definitions of meta_word. Those come out as one
  // line, with the link [[act|行为]] reduced to its label.
  know({ act: exploredRoot('act', { root_type: 'base', meaning: '做', meta_word }) })
  open('act', { target: openedBy('act', 'base') })
  await expect.element(popover().getByText('v. 行动 n. 行为')).toBeVisible()
  await expect.element(popover().getByText('/saʊnd/')).toBeVisible()
  await expect.element(popover().getByText('词基')).toBeVisible()
  await userEvent.keyboard(' ')
  expect(speaker.play).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ start: 'manual' }))
})

it('plays by itself when it has just opened, not when the learner comes back to it', async () => {
  know({ one: exploredWord('one', sounding) })
  show('opened')
  open('one')
  await expect.poll(lastSpeaker).toMatchObject({ autoPlay: true, autoPlayIntent: { start: 'automatic' } })
  // No second open is needed: the drawn popover takes up the new reason, stays in the foreground
  // and drops its intent to play.
  show('restored')
  await expect.poll(lastSpeaker).toMatchObject({ autoPlay: false, autoPlayIntent: null, foreground: true })
})

// describeSubject tells the two apart: audioUrl is null for a word whose audio_url is empty, but
// undefined for a root without meta_word.
it('says that a word has no sound, but not of a root, which never has one', async () => {
  know({ 're-': exploredRoot('re-', { meaning: '再次' }), mute: exploredWord('mute') })
  show('opened')
  open('re-', { target: openedBy('re-', 'prefix') })
  await expect.element(popover().getByText('再次')).toBeVisible()
  // Means something only after the meaning is visible; before the content arrives, no notice could
  // be due anyway.
  expect(showSceneNoticeOnce).not.toHaveBeenCalled()
  open('mute')
  await expect
    .poll(() => vi.mocked(showSceneNoticeOnce).mock.calls)
    .toEqual([['markup-popover', 'missing-url']])
})

it('fetches a word anew and plays it when its sound fails, and says so when it fails again', async () => {
  know({ one: exploredWord('one', sounding), two: exploredWord('two', sounding) })
  show('opened')
  open('one')
  // Looks up the handler at the moment of the call, so that the second failure reaches the button
  // drawn after the refetch, not the first one.
  const fails = () => lastSpeaker().onPlaybackError?.()
  const fetches = () => vi.mocked(adapter.fetchContent).mock.calls.length
  await expect.poll(lastSpeaker).toBeDefined()
  const button = page.getByRole('button', { name: '播放one的发音' })
  const before = button.element()
  const firstIntent = lastSpeaker().autoPlayIntent
  fails()
  // Another element shows that the button was mounted anew. The first fetch and the one after the
  // failure make two.
  await expect.poll(() => button.element() === before).toBe(false)
  expect(fetches()).toBe(2)
  await expect.poll(() => lastSpeaker().autoPlayIntent).toMatchObject({ start: 'automatic' })
  // A new intent object, since the first has been used for the attempt that failed.
  expect(lastSpeaker().autoPlayIntent).not.toBe(firstIntent)
  expect(showSceneNoticeOnce).not.toHaveBeenCalled()
  fails()
  expect(showSceneNoticeOnce).toHaveBeenCalledExactlyOnceWith('markup-popover', 'autoplay-failed')

  open('two')
  await expect.poll(() => lastSpeaker().ariaLabel).toBe('播放two的发音')
  fails()
  // Opening two is the third fetch and its first failure causes the fourth. The failures of one
  // don't count against it, so the only notice is still the earlier one.
  await expect.poll(fetches).toBe(4)
  expect(showSceneNoticeOnce).toHaveBeenCalledOnce()
})

it.each([
  ['any failure', new Error('x'), '内容加载失败重试'],
  [
    'one that the learner can understand',
    new APIError('', 'SERVER_UNREACHABLE', 0),
    '内容加载失败，无法连接服务器重试',
  ],
  ['a refusal', new APIError('', 'BOOK_NOT_RELEASED', 403), '还没有上线重试'],
])('tells of %s and tries again', async (_, failure, text) => {
  know({ one: exploredWord('one', { definition_cn: '一' }) })
  // Only the first fetch fails. If the query tried again by itself, it would succeed and the
  // failure would never be shown.
  vi.mocked(adapter.fetchContent).mockRejectedValueOnce(failure)
  adapter.renderAccessBlocked = (error) =>
    error instanceof APIError && error.statusCode === 403 && '还没有上线'
  open('one')
  const body = popover().getByLabelText('详情内容', { exact: true })
  // The whole text of the body has to match, and the 重试 at its end is the label of the button.
  await expect.element(body).toHaveTextContent(new RegExp(`^${text}$`))
  await userEvent.click(body.getByRole('button', { name: '重试' }))
  await expect.element(body).toHaveTextContent('一')
})

it('asks for the sentences of a word only in a book, and says what is withheld', async () => {
  know({
    loose: exploredWord('loose', { content_book_id: null, content_deferral: sampleDeferral() }),
    bound: exploredWord('bound', { content_book_id: 'book' }),
  })
  adapter.renderQuotaBlocked = () => '新增内容暂限'
  open('bound')
  await expect.element(popover().getByText('两只小猫')).toBeVisible()
  open('loose')
  await expect.element(popover().getByText('新增内容暂限')).toBeVisible()
  await expect.element(popover().getByText('loose 的释义')).toBeVisible()
  // Comes last, when the definition is visible, so that the missing heading isn't just content
  // still on its way.
  await expect.element(popover().getByText('例句')).not.toBeInTheDocument()
})

it('hands on to its links where they are read', async () => {
  const markup_links = [{ target_identifier: 'two', target_type: 'word', target_id: '2' }]
  know({ one: exploredWord('one', { memory_markup: '[[two]]', markup_links, content_book_id: 'own' }) })
  const readWord = () => {}
  const markEntry = { context: { entry_context: 'root_page' } } as const
  // The scope differs from the word's own book, to show that the two aren't mixed up: the link's
  // source names "own", while "scope" is passed on as it came.
  const target = { ...openedBy('one'), exampleScopeBookId: 'scope', sessionWordRead: readWord, markEntry }
  open('one', { target, layer: 'secondary' })
  await userEvent.click(popover().getByRole('button', { name: 'two' }))
  const source = {
    source_type: 'word',
    source_id: 'one',
    source_field: 'memory_markup',
    source_context_book_id: 'own',
  }
  // The id 2 comes from markup_links, where the text [[two]] finds its target.
  const request = { targetId: '2', source, exampleScopeBookId: 'scope', sessionWordRead: readWord, markEntry }
  expect(openFromTrigger).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining(request),
    expect.anything(),
    'secondary',
    expect.anything(),
  )
})

it('shows both ends of a long way, and leads back', async () => {
  know({ e: exploredWord('e') })
  const navigate = vi.fn()
  const breadcrumb = [...'abcde'].map((title) => ({
    title,
    current: title === 'e',
    onNavigate: () => navigate(title),
  }))
  open('e', { breadcrumb })
  const way = popover().getByRole('navigation')
  await expect.element(way).toHaveTextContent(/^aMoree$/)
  // The locator has to match exactly one element, so the first step is the only button while the
  // way is shortened.
  await userEvent.click(way.getByRole('button'))
  expect(navigate).toHaveBeenCalledExactlyOnceWith('a')
  // Four steps still fit in full; five are cut to the first and the last.
  open('e', { breadcrumb: breadcrumb.slice(1) })
  await expect.element(way).toHaveTextContent(/^bcde$/)
})

it('gives a long title the room of its phonetic, for as long as it needs it', async () => {
  know({
    interpretation: exploredWord('interpretation', { ...sounding, pronunciation: '/ɪnˌtɜːprɪˈteɪʃən/' }),
  })
  open('interpretation')
  const phonetic = popover().getByText('/ɪnˌtɜːprɪˈteɪʃən/')
  await expect.element(phonetic).toBeVisible()
  await page.viewport(270, 680)
  await expect.element(phonetic).not.toBeInTheDocument()
  // The phonetic has to return, so the room must be measured again when the window grows, although
  // the phonetic itself is no longer there.
  await page.viewport(1024, 680)
  await expect.element(phonetic).toBeVisible()

  know({ [long]: exploredWord(long, sounding) })
  open(long)
  // Waits for the content, because until then the phonetic is empty and its absence would prove
  // nothing.
  await expect.element(popover().getByText(`${long} 的释义`)).toBeVisible()
  await expect.element(popover().getByText('/saʊnd/')).not.toBeInTheDocument()
  // The definition contains the word too; only the exact match is the title.
  await userEvent.hover(popover().getByText(long, { exact: true }))
  await expect.poll(() => document.querySelector('[data-slot=tooltip-content]')?.textContent).toBe(long)
})

it('is dragged by its head within the window, and goes back when its place changes', async () => {
  know({ one: exploredWord('one', sounding) })
  open('one')
  await expect.element(popover().getByText('one 的释义')).toBeVisible()
  const shown = popover().element()
  // While the popover is still opening, its corner would be measured in the middle of the
  // animation.
  await Promise.all(shown.getAnimations().map(({ finished }) => finished))
  const corner = () => {
    const { left, top } = shown.getBoundingClientRect()
    return [left, top]
  }
  const atPlace = corner()
  // The events are sent straight to the given element, so it alone decides whether a drag begins;
  // the coordinates serve only for the distance.
  const drag = (from: Element | null, x: number, y: number) => {
    const send = (type: string, clientX: number, clientY: number) =>
      from?.dispatchEvent(new PointerEvent(type, { bubbles: true, clientX, clientY }))
    send('pointerdown', 200, 120)
    send('pointermove', 200 + x, 120 + y)
    send('pointerup', 200 + x, 120 + y)
    // A move after the release must have no effect, or the popover would jump by (-200, -120) from
    // where the drag began.
    send('pointermove', 0, 0)
  }
  const head = document.querySelector('[data-markup-popover-header]')
  const [left = 0, top = 0] = atPlace

  drag(head, 30, 20)
  expect(corner()).toEqual([left + 30, top + 20])
  // Neither the close button, though it can be pressed, nor the body starts a drag, so the corner
  // stays where the head was dragged.
  drag(popover().getByRole('button', { name: '关闭详情' }).element(), 30, 20)
  drag(popover().getByLabelText('详情内容', { exact: true }).element(), 30, 20)
  expect(corner()).toEqual([left + 30, top + 20])
  // Far beyond the window on both sides, so the corner and then the opposite edges stop at the
  // padding.
  drag(head, -2000, -2000)
  expect(corner()).toEqual([popoverPadding.left, popoverPadding.top])
  drag(head, 2000, 2000)
  const { right, bottom } = shown.getBoundingClientRect()
  expect([right, bottom]).toEqual([innerWidth - popoverPadding.right, innerHeight - popoverPadding.bottom])

  // The anchor is fixed at 100, 100 and there is still room beside it, so after the resize the
  // popover stands exactly where it first stood.
  await page.viewport(1000, 680)
  await expect.poll(corner).toEqual(atPlace)
  drag(head, 30, 20)
  // The same numbers in a new object are enough to undo the drag. The corner is still read from
  // the first element, so the popover has to stay mounted through this draw.
  open('one', { anchor: anchorAt(100, 100) })
  await expect.poll(corner).toEqual(atPlace)
})
