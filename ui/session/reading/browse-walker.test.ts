/*
 * Checks the browse walker where writes are slow, fail or end too late. The tests hold the
 * promises of `onPassWord` and settle them by hand, so each can look at the walk both during a
 * write and after it. Notices go to a fake that keeps just the latest state.
 */
import { expect, test, vi } from 'vitest'
import { createBrowseWalker, HandledPassError, type WalkerSurroundings } from './browse-walker'

type Word = { readonly id: string }

let notice: 'failed' | null = null
const notices = {
  tellFailed() {
    notice = 'failed'
  },
  clear() {
    notice = null
  },
}

/**
 * Also resets the shared `notice`, so one test doesn't see what another left. Whatever a test
 * passes in overrides the three words and the start at 0.
 */
function walkerOver(surroundings: Partial<WalkerSurroundings<Word>>) {
  const words = ['a', 'b', 'c'].map((id) => ({ id }))
  notice = null
  return createBrowseWalker<Word>(() => ({ words, startIndex: 0, exit: () => {}, ...surroundings }), notices)
}

/** A write that ends when the test says so. */
function writes() {
  const asked: { readonly resolve: () => void; readonly reject: (error: Error) => void }[] = []
  const onPassWord = () => new Promise<void>((resolve, reject) => void asked.push({ resolve, reject }))
  return { asked, onPassWord }
}
/**
 * A timer fires after the promise callbacks already queued, so the walker has dealt with a settled
 * write by then.
 */
const soon = () => new Promise((resolve) => setTimeout(resolve))

test('the next word shows at once, and a word that could not be saved comes back', async () => {
  const { asked, onPassWord } = writes()
  const passed: string[] = []
  const walker = walkerOver({ onPassWord, onWordPassed: ({ id }) => passed.push(id) })
  walker.goNext()
  expect([walker.indexNow(), walker.store.getState().pendingThrough]).toEqual([1, 1])
  walker.goNext()
  walker.goPrev()
  // With the first write still open, the second `goNext` and the `goPrev` are both ignored: still
  // place 1, still one write.
  expect([walker.indexNow(), asked.length]).toEqual([1, 1])
  vi.spyOn(console, 'error').mockReturnValueOnce()
  asked[0]?.reject(new Error('503'))
  await soon()
  expect([walker.indexNow(), notice]).toEqual([0, 'failed'])

  walker.goNext()
  asked[1]?.resolve()
  await soon()
  expect([passed, notice]).toEqual([['a'], null])
  walker.goPrev()
  walker.goNext()
  // "a" was saved by the second write, so passing it again asks for no third.
  expect([walker.indexNow(), asked.length]).toEqual([1, 2])
})

// `goNext` from 1 already shows 2, so the case of 2 leads to the very place on screen. The walker
// must notice the move although the index is equal, or it would go back to 1.
test.each([0, 2])('whoever was led to place %i of the attempt stays there', async (place) => {
  const walker = walkerOver({
    startIndex: 1,
    confirmedPosition: 1,
    async onPassWord() {
      walker.moveTo(place)
      throw new HandledPassError('position-stale')
    },
  })
  walker.goNext()
  await soon()
  expect([walker.indexNow(), notice]).toEqual([place, null])
})

test('an end that fails can be tried again, one that has begun stops the rest', async () => {
  const { asked, onPassWord } = writes()
  const onComplete = vi.fn().mockRejectedValueOnce(new Error('not settled')).mockResolvedValue(undefined)
  const onStop = vi.fn()
  const walker = walkerOver({ startIndex: 2, onPassWord, onComplete, onStop })
  const first = walker.complete()
  asked[0]?.resolve()
  await first
  await walker.complete()
  await walker.complete()
  await walker.stop()
  // The second `complete` finds "c" written and only repeats the ending. The third, and the stop,
  // come after an ending that worked and do nothing.
  expect([asked.length, onComplete.mock.calls.length, onStop.mock.calls.length]).toEqual([1, 2, 0])
})

test('stopping waits for the word on its way, and counts it', async () => {
  const { asked, onPassWord } = writes()
  const onStop = vi.fn()
  const walker = walkerOver({ onPassWord, onStop })
  walker.goNext()
  const stopped = walker.stop()
  await soon()
  expect(onStop).not.toHaveBeenCalled()
  asked[0]?.resolve()
  await stopped
  // Passing the word at index 0 makes the count 1, and it is counted before the stop goes on.
  expect(onStop).toHaveBeenCalledWith(1)

  walker.restart()
  walker.goNext()
  // This restart begins a new walk while "a" is being written again, so the late failure belongs
  // to the old one and must not pull the learner back to 0.
  walker.restart(2)
  asked[1]?.reject(new Error('too late'))
  await soon()
  expect(walker.indexNow()).toBe(2)
})
